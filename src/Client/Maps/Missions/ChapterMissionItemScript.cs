/// <summary>A task of the story: it leads to where it is done, and then gives its reward.</summary>
public class ChapterMissionItemScript : Follower
{
    public Image imageIcon = null!;
    public Text taskDesc = null!;
    public Text textProgress = null!;
    public Image slider = null!;
    public GameButton gameButtonGo = null!;
    public GameButton gameButtonGetAward = null!;
    public Transform rectReward = null!;
    public SceneObject completeObj = null!;

    readonly SlideGuard guard = new();
    int taskSn;

    public static ChapterMissionItemScript GetChapterMissionItem(Transform list) =>
        UITemplate.Add<ChapterMissionItemScript>(GameUINames.ChapterMissionItem, list);

    public void InitUI(DChapterTaskInfo task)
    {
        taskSn = task.sn;
        gameButtonGo.SceneObject.SetActive(task is { canAward: false, isAward: false });
        gameButtonGetAward.SceneObject.SetActive(task is { canAward: true, isAward: false });
        completeObj.SetActive(task.isAward);
        var row = FindRow();
        AwardForMission.ShowAll(rectReward, row == null ? [] : DropHelper.GetReqBaseDatas(row.dropId));
        if (row == null)
            return;
        imageIcon.SetSprite(IconType.MissionIcon, row.icon);
        taskDesc.SetI18N(row.description);
        textProgress.Content = $"{task.currentValue}/{row.objectiveValue}";
        slider.FillAmount = task.currentValue / (float)row.objectiveValue;
    }

    protected override void OnCreate()
    {
        gameButtonGo.onEnableClick.Add(Go);
        gameButtonGetAward.onEnableClick.Add(() => ChapterMissionModel.Instance.CSChapterTaskAward(taskSn));
    }

    protected override void Follow(Subscriptions whileShown) => whileShown.Add(ApplicationCMD.OnChapterMission, guard.NoteSlide);

    ConfChapterTask? FindRow()
    {
        var row = ConfChapterTask.Get(taskSn);
        if (row == null)
            LogHub.Error($"_confChapterTask is null:{taskSn}");
        return row;
    }

    void Go()
    {
        if (!guard.IsUnseen && FindRow() is { } row)
            GotoUtil.GotoWindow(
                WindowType.Window_ChapterMission,
                (eTurnToType)row.turnToType,
                row.turnTo,
                row.triggerGuide,
                row.objectiveValue,
                row.objectiveParam2
            );
    }
}
