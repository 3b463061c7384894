/// <summary>A mission's rewards before they are claimed. It stays until the server has said yes.</summary>
public class Window_MissionGetRewardScript : DialogWindow
{
    /// <summary>
    /// OK runs when the player confirms, and the window doesn't close itself afterwards.
    /// </summary>
    public readonly record struct Param(Action? OK, List<ReqBaseData> ReqBaseDatas);

    GameButton GameButton_OK = null!;

    Param param => DataAs<Param>();

    public static void Open(Param param) => WindowManager.ShowWindow(WindowType.Window_MissionGetReward, param);

    /// <summary>
    /// Going back claims the reward just as the OK button does. Only the close button leaves
    /// without claiming.
    /// </summary>
    public override void OnBack() => onhandleClickOK();

    /// <summary>Claims nothing, like the close button.</summary>
    public override void OnTapBeside() { }

    protected override void bindingData()
    {
        BindButton("Rect_Top/GameButton_Close", closeUI);
        GameButton_OK = BindButton("GameButton_OK", onhandleClickOK);
        GameButton_OK.SetMusicIndex(1);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.GuideTarget(GuideId.Guide_420004, GameButton_OK);
    }

    protected override void initUI() =>
        AwardForMission.ShowAll(Bind<Transform>("Rect_Rewards"), param.ReqBaseDatas, ItemBoxForMission.GetItemBoxForMission);

    protected override void OnClose()
    {
        base.OnClose();
        Dispose();
    }

    /// <summary>
    /// Only runs the callback. MissionModel.SCMissionComplete hides the window when the claim is
    /// granted, so after a refusal it stays open and the player can try again.
    /// </summary>
    void onhandleClickOK() => EventHelper.Instance.Do(param.OK);
}
