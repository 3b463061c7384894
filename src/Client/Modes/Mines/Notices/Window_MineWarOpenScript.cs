/// <summary>The banner that tells of an activity of the mine war, once.</summary>
public class Window_MineWarOpenScript : QuestBannerWindow
{
    protected override void initUI()
    {
        if (MineBattleModel.Instance.mineActivity == null)
            return;
        // Runs before the row is looked up, so the showing is noted even when Row is null and the
        // rest of the banner is left unfilled. A mine war without an activity notes nothing.
        MineActivity.NoteBannerShown();
        if (MineActivity.Row is not { } row)
            return;
        Bind<Text>("Text_BannerOpen").SetI18N(row.bannerTitle);
        Bind<Image>("Title").Color = CommonUtil.GetColorFromHtml(row.bannerColor);
        Bind<Text>("Title/Text").SetI18N(row.bannerTxt);
        Bind<Text>("Desc/Text").SetI18N(row.bannerDesc);
        Bind<Image>("Image_Gate").SetSprite(IconType.MineBattle, row.bgImage);
    }
}
