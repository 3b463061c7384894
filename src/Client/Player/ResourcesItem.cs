using System.Globalization;

/// <summary>A counter of gems, food or iron in a window's top bar. A tap explains the resource.</summary>
public class ResourcesItem : Component
{
    public enum ResourceType
    {
        Gem = 0,
        Food = 1,
        Iron = 2,
    }

    // The template sets these.
    public ResourceType Type;
    public Image? imgIcon;
    public Slider? slider;
    public Text txtValue = null!;
    public GameButton? btnBuy;

    GameButton? _gameButton;

    /// <summary>The window to come back to from the shop; 0 for none.</summary>
    public int HostWindowId { get; set; }

    /// <summary>Runs when the shop closes, instead of coming back to the window.</summary>
    public Action? OnShopClose { get; set; }

    public void UpdateValue()
    {
        var (_, _, amount, limit) = Read();
        if (slider != null)
            slider.Value = (float)((double)amount / limit);
        txtValue.Content = amount.ToString(CultureInfo.InvariantCulture);
    }

    protected override void OnStart()
    {
        _gameButton = GetComponent<GameButton>();
        if (_gameButton != null)
            _gameButton.onEnableClick.Add(Explain);
        else
            LogHub.Warning("没有找到gamebutton组建，将不会响应点击,显示tips");
        btnBuy?.onEnableClick.Add(Buy);
        NotificationManager.Instance.Add(ApplicationCMD.REFRESH_TOKEN, UpdateValue);
    }

    protected override void OnDestroy() => NotificationManager.Instance.Remove(ApplicationCMD.REFRESH_TOKEN, UpdateValue);

    void Explain()
    {
        UpdateValue();
        var (title, info, _, limit) = Read();
        var texts = LanguageManager.Instance;
        TipManager.ShowCommonTip(
            texts.GetLanguageText(title),
            texts.GetLanguageText(info, limit),
            new(Transform.Position.X - 0.4f, Transform.Position.Y - 0.7f)
        );
    }

    void Buy() =>
        WindowManager.ShowWindow(
            WindowType.Window_Shop,
            new Window_ShopScript.Param
            {
                OpenShopType = OpenShopType.Gems,
                CloseCallBack = () =>
                {
                    if (OnShopClose != null)
                        OnShopClose();
                    else if (HostWindowId != 0)
                        WindowManager.ShowWindow(HostWindowId);
                },
            }
        );

    (string Title, string Info, long Amount, long Limit) Read()
    {
        var player = PlayerModel.Instance;
        return Type switch
        {
            ResourceType.Food => ("ui_tips_title_Food", "ui_tips_content_Food", player.Food, player.Max_Food),
            ResourceType.Iron => ("ui_tips_title_Iron", "ui_tips_content_Iron", player.Mineral, player.Max_Mineral),
            _ => ("ui_tips_title_Gems", "ui_tips_content_Gems", player.Gem, long.MaxValue),
        };
    }
}
