/// <summary>The banner that tells of an activity of the mine war, once.</summary>
public class Window_MineWarOpenScript : DialogWindow
{
    protected override void bindingData()
    {
        BindButton("GameButton_Close", closeUI);
        BindButton("GameButton_Go", OnGoClick);
    }

    protected override void initUI()
    {
        if (MineBattleModel.Instance.mineActivity == null)
            return;
        MineActivity.NoteBannerShown();
        if (MineActivity.Row is not { } row)
            return;
        Bind<Text>("Text_BannerOpen").SetI18N(row.bannerTitle);
        Bind<Image>("Title").Color = CommonUtil.GetColorFromHtml(row.bannerColor);
        Bind<Text>("Title/Text").SetI18N(row.bannerTxt);
        Bind<Text>("Desc/Text").SetI18N(row.bannerDesc);
        Bind<Image>("Image_Gate").SetSprite(IconType.MineBattle, row.bgImage);
    }

    protected override void OnClose()
    {
        base.OnClose();
        Dispose();
    }

    void OnGoClick()
    {
        closeUI();
        NotificationManager.Instance.Notify(ApplicationCMD.JUMP_QUEST_MASK);
        JumpManager.Instance.EnterQuestScreen(true, 0, 0, false);
    }
}
