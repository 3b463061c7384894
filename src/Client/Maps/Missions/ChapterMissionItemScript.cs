/// <summary>A task of the story: it leads to where it is done, and then gives its reward.</summary>
public class ChapterMissionItemScript : Component
{
    public Image imageIcon = null!;
    public Text taskDesc = null!;
    public Text textProgress = null!;
    public Image slider = null!;
    public GameButton gameButtonGo = null!;
    public GameButton gameButtonGetAward = null!;
    public Transform rectReward = null!;
    public SceneObject completeObj = null!;

    /// <summary>
    /// The buttons are wired once in OnCreate and read this number when tapped, so InitUI can give
    /// the cell another task without wiring them again.
    /// </summary>
    int taskSn;

    public static ChapterMissionItemScript GetChapterMissionItem(Transform list) =>
        UITemplate.Add<ChapterMissionItemScript>(GameUINames.ChapterMissionItem, list);

    public void InitUI(DChapterTaskInfo task)
    {
        taskSn = task.sn;
        // One of the three states shows at a time: with neither flag the way to the task, with
        // canAward alone the claim button, and with isAward the done mark, whatever canAward says.
        gameButtonGo.SceneObject.SetActive(task is { canAward: false, isAward: false });
        gameButtonGetAward.SceneObject.SetActive(task is { canAward: true, isAward: false });
        completeObj.SetActive(task.isAward);
        var row = FindRow();
        // Runs before the check for a missing row, so that a reused cell hides the rewards of its
        // former task: an empty list switches all cells off.
        AwardForMission.ShowAll(rectReward, row == null ? [] : DropHelper.GetReqBaseDatas(row.dropId));
        if (row == null)
            return;
        imageIcon.SetSprite(IconType.MissionIcon, row.icon);
        taskDesc.SetI18N(row.description);
        textProgress.Content = $"{task.currentValue}/{row.objectiveValue}";
        // The cast keeps the fraction: 3 of 4 gives 0.75, where whole numbers would give 0.
        slider.FillAmount = task.currentValue / (float)row.objectiveValue;
    }

    protected override void OnCreate()
    {
        gameButtonGo.onEnableClick.Add(Go);
        gameButtonGetAward.onEnableClick.Add(() => ChapterMissionModel.Instance.CSChapterTaskAward(taskSn));
    }

    /// <summary>
    /// A missing row is logged here, so callers only have to cope with null.
    /// </summary>
    ConfChapterTask? FindRow()
    {
        var row = ConfChapterTask.Get(taskSn);
        if (row == null)
            LogHub.Error($"_confChapterTask is null:{taskSn}");
        return row;
    }

    /// <summary>
    /// The row is looked up at the tap, and the jump takes its target and guide from the table
    /// alone, not from the progress made.
    /// </summary>
    void Go()
    {
        if (FindRow() is { } row)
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
