/// <summary>Gives a team the energy of a lost attack back for a video. Every way out of it leads to the list of mines.</summary>
public class Window_MineWarRecoverEnergy : AdvertWindow
{
    protected override AdType Kind => AdType.MineWar;

    public override void OnBack() => OnCloseClick();

    protected override void bindingData()
    {
        BindButton("content/GameButton_Close", OnCloseClick);
        BindWatchButton("content/GameButton_OK");
    }

    protected override void initUI() => Bind<Text>("content/num").SetI18N("tower_add_number_txt_001", 1);

    protected override void OnOpen()
    {
        base.OnOpen();
        Video.Follow(WhileOpen, OnCloseClick);
        WhileOpen.Add(ApplicationCMD.MINE_WAR_RECOVER_ENERGY_AD, OnCloseClick);
    }

    protected override void OnClose()
    {
        base.OnClose();
        LogHub.Info("Window_MineWarRecoverEnergy====OnClose");
    }

    void OnCloseClick() => CloseAndRun(Window_MineBattleResultScript.LeaveToList);
}
