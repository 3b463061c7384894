/// <summary>A league's card. Only the player's own has its colours.</summary>
public class RaidRankItemScript : Component
{
    static readonly Color greyTop = Color.Parse("#F3EEFF");
    static readonly Color greyBottom = Color.Parse("#C9BFE6");

    /// <summary>All that shows. It can shrink without the row moving the cards together.</summary>
    public Transform Face = null!;
    public Image rank_icon = null!;
    public Image sign = null!;
    public Image top_bg = null!;
    public Text rank_name = null!;
    public Text num = null!;
    public GameButton tip_btn = null!;

    /// <summary>Leads to the ranking.</summary>
    public GameButton rank_btn = null!;

    public void Show(ConfRaidRank league, bool isOwn)
    {
        rank_icon.SetSprite(IconType.Raids, league.bg);
        sign.ShowSprite(IconType.Raids, league.sn > 1 ? league.icon : null);
        rank_icon.Material = sign.Material = top_bg.Material = isOwn ? null : AssetManager.Instance.GraySharedMaterial;
        rank_name.SetI18N(league.name);
        rank_name.TopColor = isOwn ? CommonUtil.GetColorFromHtml(league.nameColor1) : greyTop;
        rank_name.BottomColor = isOwn ? CommonUtil.GetColorFromHtml(league.nameColor2) : greyBottom;
        num.Content = $"{league.min}+";
        rank_btn.SceneObject.SetActive(isOwn);
    }

    protected override void OnCreate() => tip_btn.onEnableClick.Add(onHandleMedalTips);

    /// <summary>Every card tells of the player's own league.</summary>
    void onHandleMedalTips()
    {
        var own = TextOf(ConfRaidRank.Get(PlayerModel.Instance.MedalLevel)?.name);
        TipManager.ShowCommonTip(
            TextOf("ui_tips_title_RaidArena"),
            TextOf("ui_tips_content_RaidArena", own),
            tip_btn.Beside(new(0, -1.2f))
        );
    }
}
