/// <summary>The player's own badge, level and experience. Its style is "profile-head".</summary>
public class ProfileHead : Component
{
    public Image Image_NowHeadBg = null!;
    public Image Image_NowHead = null!;
    public Image Image_NowHeadPin = null!;
    public Slider Slider_SliderExp = null!;
    public Text Text_Name = null!;
    public Text Text_Exp = null!;
    public Text Text_NeedExp = null!;
    public Text Text_Level = null!;

    /// <summary>
    /// The badge on display, worn or only tried on. Window_SetHeadScript builds each next try on it
    /// and sends it at the end.
    /// </summary>
    public AvatarChoice Look { get; private set; }

    public void ShowOwn()
    {
        var player = PlayerModel.Instance;
        Text_Name.ShowName(player.Name);
        Slider_SliderExp.Value = player.LevelShare;
        // Whole percent, rounded down: 50 of 120 gives 5000 / 120 = 41. 100L makes the product a
        // long, so a large Exp can't overflow, and the divisor of at least 1 covers a level
        // without a table row, where MaxExp is 0.
        Text_Exp.SetI18N(
            "shop_recharge_gems_more_001",
            player.IsAtTopLevel ? 100 : Math.Min(100, 100L * player.Exp / Math.Max(1, player.MaxExp))
        );
        Text_NeedExp.Content = player.IsAtTopLevel
            ? TextOf("UI_Window_HeroLevelUp_13")
            : TextOf("player_profile_panel_desc_002", Math.Max(0, player.MaxExp - player.Exp));
        Text_Level.SetI18N("player_profile_panel_desc_001", player.Level);
        // Also sets Look back to what the player wears, dropping any try.
        Show(AvatarChoice.Own);
    }

    public void Show(AvatarChoice look)
    {
        Look = look;
        Image_NowHead.Sprite = CommonUtil.GetPlayerIcon(look.SelctSn);
        CommonUtil.SetPlayerBg(Image_NowHeadBg, look.AvatarInfo);
        CommonUtil.SetPlayerPin(Image_NowHeadPin, look.AvatarInfo);
    }
}
