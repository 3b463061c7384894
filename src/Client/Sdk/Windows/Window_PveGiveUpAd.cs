/// <summary>Gives the energy of a lost level back for a video.</summary>
public partial class Window_PveGiveUpAd : AdvertWindow
{
    int level;
    Text energy = null!;

    protected override AdType Kind => AdType.Pve;

    protected override void bindingData()
    {
        energy = Bind<Text>("content/num");
        BindButton("content/GameButton_Close", GiveUp);
        BindWatchButton("content/GameButton_OK");
    }

    protected override void TakeData(object? data) => level = data is Param param ? param.Id : 0;

    protected override void initUI() => energy.SetI18N("tower_add_number_txt_001", ConfLevelInfo.Get(level)?.energy ?? 0);

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Add(ApplicationCMD.START_PLAY_REWARD_VIDEO, Play);
        WhileOpen.Add(ApplicationCMD.START_GET_REWARD_VIDEO, Claim);
        WhileOpen.Add(ApplicationCMD.GET_AD_REWARD_SUCCESS, LeaveWithReward);
    }

    protected override void OnClose()
    {
        base.OnClose();
        LogHub.Info("Window_PveGiveUpAd====OnClose");
    }

    void Play()
    {
        if (AdNetManager.Instance.CurrentAdType == Kind)
            AdManager.Play(Kind);
    }

    void Claim(object? closed)
    {
        if (SettingsStore.GetInt(AdNetManager.TypeSetting) != (int)Kind)
            return;
        LogHub.Info("AdPlayFinish============Window_PveGiveUpAdScript");
        AdNetManager.Instance.GetAdReward();
    }

    void LeaveWithReward(object? type)
    {
        if (type is (int)AdType.Pve)
            GiveUp();
    }

    /// <summary>Back to the map, with a word on how to get stronger.</summary>
    void GiveUp()
    {
        closeUI();
        WindowManager.HideWindow(WindowType.Window_BattleResult);
        JumpManager.Instance.JumpMapChapter(ConfLevelInfo.Get(level)?.chapter ?? 1);
        Dialogs.Ask(
            "defeated_panel_title_001",
            TextOf("defeated_panel_desc_001"),
            "UI_Window_HeroListScript_07",
            static () => WindowManager.ShowWindow(WindowType.WINDOW_HEROLIST, windowLevel: 2),
            "defeated_panel_btn_001",
            static () => WindowManager.ShowWindow(WindowType.Window_Summon)
        );
    }
}
