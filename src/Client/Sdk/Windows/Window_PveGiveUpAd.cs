/// <summary>Gives the energy of a lost level back for a video.</summary>
public class Window_PveGiveUpAd : AdvertWindow
{
    public sealed class Param
    {
        /// <summary>The level of the campaign that was lost.</summary>
        public int Id;
    }

    int level;
    Text energy = null!;

    // Giving up opens a notice, which must stay.
    public override bool IsAutoClose => false;

    protected override AdType Kind => AdType.Pve;

    public override void OnBack() => CloseAndRun(() => LevelExits.GiveUp(level));

    protected override void bindingData()
    {
        energy = Bind<Text>("content/num");
        BindButton("content/GameButton_Close", OnBack);
        BindWatchButton("content/GameButton_OK");
    }

    protected override void TakeData(object? data) => level = data is Param param ? param.Id : 0;

    protected override void initUI() => energy.SetI18N("tower_add_number_txt_001", ConfLevelInfo.Get(level)?.energy ?? 0);

    protected override void OnOpen()
    {
        base.OnOpen();
        Video.Follow(WhileOpen, OnBack);
    }

    protected override void OnClose()
    {
        base.OnClose();
        LogHub.Info("Window_PveGiveUpAd====OnClose");
    }
}
