using System.Globalization;

/// <summary>A counter of a resource or an energy in a window's top bar. It fills itself; a tap explains what it counts.</summary>
public class ResourcesItem : Follower
{
    public enum ResourceType
    {
        Gem = 0,
        Food = 1,
        Iron = 2,
        Ore,
        Recruits,
        WorldEnergy,
        RaidEnergy,
        TitanEnergy,
        TowerEnergy,
    }

    const long LongestAmount = 99_999_999;

    // The template sets these.
    public ResourceType Type;
    public Image? imgIcon;
    public Slider? slider;
    public Text txtValue = null!;
    public GameButton? btnBuy;

    GameButton? _gameButton;
    (long Amount, long Limit)? shown;
    long? landed;

    /// <summary>The window to come back to from the shop; 0 for none.</summary>
    public int HostWindowId { get; set; }

    /// <summary>Runs when the shop closes, instead of coming back to the window.</summary>
    public Action? OnShopClose { get; set; }

    /// <summary>Shows this amount, and what lands on it until the last flying icon is there; null shows what the player has.</summary>
    public void ShowInstead(long? amount)
    {
        landed = amount;
        UpdateValue();
    }

    public void Land(int amount, bool isLast)
    {
        landed = isLast ? null : landed + amount;
        UpdateValue();
    }

    public void UpdateValue()
    {
        var amount = landed ?? PlayerModel.Instance.AmountOf(Type);
        var limit = PlayerModel.Instance.LimitOf(Type);
        if (shown == (amount, limit))
            return;
        shown = (amount, limit);
        if (slider != null)
            slider.Value = (float)((double)amount / Math.Max(limit, 1));
        txtValue.Content =
            Type >= ResourceType.WorldEnergy ? $"{amount}/{limit}"
            : amount > LongestAmount ? NumHelper.ToNumberString(amount)
            : amount.ToString(CultureInfo.InvariantCulture);
    }

    protected override void Follow(Subscriptions whileShown)
    {
        whileShown.Add(ApplicationCMD.REFRESH_TOKEN, UpdateValue);
        // Energies come back, and stores grow, without that event.
        whileShown.CountDown(UpdateValue);
    }

    protected override void OnStart()
    {
        _gameButton = GetComponent<GameButton>();
        if (_gameButton != null)
            _gameButton.onEnableClick.Add(Explain);
        else
            LogHub.Warning("没有找到gamebutton组建，将不会响应点击,显示tips");
        btnBuy.IfAlive()?.onEnableClick.Add(() => Window_ShopScript.Open(OpenShopType.Gems, ComeBack));
    }

    void Explain()
    {
        UpdateValue();
        var limit = PlayerModel.Instance.LimitOf(Type);
        var (title, info) = Type switch
        {
            ResourceType.Food => (TextOf("ui_tips_title_Food"), TextOf("ui_tips_content_Food", limit)),
            ResourceType.Iron => (TextOf("ui_tips_title_Iron"), TextOf("ui_tips_content_Iron", limit)),
            ResourceType.Ore => (TextOf("ui_tips_title_Ores"), TextOf("ui_tips_content_tips_ore")),
            ResourceType.Recruits => (TextOf("ui_tips_title_Recruits"), TextOf("ui_tips_content_Recruits", limit)),
            ResourceType.WorldEnergy => (TextOf("ui_tips_title_WorldEnergy"), TextOf("ui_tips_content_WorldEnergy")),
            ResourceType.RaidEnergy => (TextOf("ui_tips_title_RaidEnergy"), TextOf("ui_tips_content_RaidEnergy")),
            ResourceType.TitanEnergy => (TextOf("ui_tips_title_TitanEnergy"), TextOf("ui_tips_content_TitanEnergy")),
            ResourceType.TowerEnergy => (TextOf("ui_tips_title_Lamps"), TextOf("ui_tips_content_Lamps")),
            _ => (TextOf("ui_tips_title_Gems"), TextOf("ui_tips_content_Gems")),
        };
        TipManager.ShowCommonTip(title, info, this.Beside(new(-0.4f, -0.7f)));
    }

    void ComeBack()
    {
        if (OnShopClose != null)
            OnShopClose();
        else if (HostWindowId != 0)
            WindowManager.ShowWindow(HostWindowId);
    }
}
