/// <summary>A mission in the list. A main mission leads to the map, any other to its reward.</summary>
public class MissionItemScript : Component
{
    /// <summary>
    /// Missions of this task group show no fraction such as 3/10, only a fixed text, or nothing
    /// once the reward can be claimed. The bar still follows their progress.
    /// </summary>
    const int UncountedGroup = 5;

    /// <summary>Tells with <see cref="Text_TaskTitle"/> what kind of mission it is.</summary>
    public Image Image_TaskGround = null!;
    public Image Image_Task = null!;
    public Text Text_TaskTitle = null!;
    public Text Text_TaskName = null!;
    public Text Text_TaskDesc = null!;
    public Text Text_ProgressTitle = null!;
    public Text Text_Progress = null!;
    public Image Image_Progress = null!;
    public Transform Rect_Reward = null!;
    public GameButton GameButton_Go = null!;
    public GameButton GameButton_GetAward = null!;

    /// <summary>
    /// Rewards of the mission shown now. InitUI replaces the list, and the claim button reads its
    /// length to decide whether the reward is claimed at once or shown in the window first.
    /// </summary>
    List<ReqBaseData> datas = [];

    public MissionData MissionData { get; private set; } = null!;

    static GuideManager Guide => GuideManager.Instance;

    public static MissionItemScript GetMissionItem(Transform list) => UITemplate.Add<MissionItemScript>(GameUINames.MissionItem, list);

    /// <summary>
    /// Takes back the buttons that InitUI hands to the guide. Window_MissionScript runs this when
    /// it closes, so an id added in InitUI has to be listed here as well, or the guide would keep a
    /// button of a closed list.
    /// </summary>
    public static void WithdrawGuideTargets() =>
        Array.ForEach([GuideId.Guide_170002, GuideId.Guide_420003, GuideId.Guide_420005], Guide.Remove);

    public void InitUI(MissionData mission)
    {
        // Has to be set before SetProgress runs, which takes the mission from this property and
        // not from a parameter.
        MissionData = mission;
        var row = mission.ConfTask;
        GameButton_Go.SceneObject.SetActive(mission.IsMain);
        // An unfinished mission that isn't a main one shows neither button, since Go is for main
        // missions only.
        GameButton_GetAward.SceneObject.SetActive(mission is { IsMain: false, IsCanGet: true });
        Image_TaskGround.SetSprite(IconType.MissionIcon, row.iconBg);
        Image_Task.SetSprite(IconType.MissionIcon, row.taskGroupIcon);
        Text_TaskTitle.SetI18N(row.taskTitle);
        Text_TaskName.SetI18N(row.taskName);
        Text_TaskDesc.SetI18N(row.taskDesc, row.targetNum);
        // For a main mission taskPara1 names a level, and the target is that level's stage, or 0
        // if the table has no such level.
        SetProgress(mission.IsMain ? ConfLevelInfo.Get(row.taskPara1)?.stage ?? 0 : row.targetNum);
        datas = mission.IsMain ? [] : DropHelper.GetReqBaseDatas(row.dropID);
        AwardForMission.ShowAll(Rect_Reward, datas);
        if (mission.IsMain)
        {
            Guide.Add(GuideId.Guide_170002, GameButton_Go.Transform);
            Guide.Add(GuideId.Guide_420005, GameButton_Go.Transform);
        }
        else if (mission.MissionSn == LessonRules.AscensionMission)
            Guide.Add(GuideId.Guide_420003, GameButton_GetAward.Transform);
    }

    protected override void OnCreate()
    {
        GameButton_Go.onEnableClick.Add(onHandleClickGo);
        GameButton_GetAward.onEnableClick.Add(onHandleClickGetAward);
    }

    /// <summary>
    /// With the guide's local data nothing is sent. The answer and the list update are built on the
    /// client and run through the same model methods as the server's, first the completion, then
    /// the update.
    /// </summary>
    static void getAward(int missionSn)
    {
        if (!GuideDataManager.IsUseLocalData)
        {
            MissionModel.Instance.CSMissionComplete(missionSn);
            return;
        }
        MissionModel.Instance.SCMissionComplete(GuideOfflineManager.GetSCMissionComplete(missionSn));
        SCMissionHandler.OnSCMissionUpdate(GuideOfflineManager.GetCompleteSCMissionUpdate(missionSn));
    }

    /// <summary>
    /// With progress 3 and target 10 this shows "3/10" and a bar filled to 0.3. A claimable mission
    /// gets a full bar and no title. A main mission doesn't count as done here, even when its level
    /// is passed.
    /// </summary>
    void SetProgress(int target)
    {
        var isDone = MissionData is { IsMain: false, IsCanGet: true };
        Text_ProgressTitle.Content = isDone ? "" : TextOf("mission_list_desc_001");
        Text_Progress.Content =
            MissionData.ConfTask.taskGroup != UncountedGroup
                ? $"{NumHelper.ToNumberString(MissionData.Progress)}/{NumHelper.ToNumberString(target)}"
            : isDone ? ""
            : TextOf("mission_list_desc_003");
        // A target of 0 is raised to 1 to avoid dividing by zero, and the cast keeps 3 of 10 from
        // becoming 0 in whole numbers.
        Image_Progress.FillAmount = isDone ? 1 : MissionData.Progress / (float)Math.Max(1, target);
    }

    void onHandleClickGo()
    {
        // During a guide the click only moves the guide on, and the jump below is left out.
        if (Guide.IsGuide)
        {
            Guide.Next();
            return;
        }
        // An empty taskPara3 yields 0 instead of an exception, and a season without a case of its
        // own opens the first map.
        var map = (Season)MissionData.ConfTask.taskPara3.FirstOrDefault() switch
        {
            Season.S3 => eJumpType.MapS3Chapter,
            Season.S2 => eJumpType.MapS2Chapter,
            _ => eJumpType.MapS1Chapter,
        };
        var maps = WorldMapModel.Instance;
        // One that isn't open yet shows on the whole map, and says when it opens.
        var chapter = maps.GetChapterInfo(maps.GetLevelInfo(MissionData.ConfTask.taskPara1)?.ChapterId ?? 0);
        JumpManager.Instance.Jump(map, chapter?.Id ?? 0, true);
        // The flag is false both for a chapter that can't be entered and for one that wasn't
        // found.
        NotificationManager.Instance.Notify(ApplicationCMD.MainUiUpdate, chapter is { CanEnter: true });
    }

    void onHandleClickGetAward()
    {
        // This row may show another mission by the time the player says yes.
        var missionSn = MissionData.MissionSn;
        // A few gems needn't be looked at first.
        if (datas.Count == 1 && !Guide.IsGuide)
            getAward(missionSn);
        else
            Window_MissionGetRewardScript.Open(new(() => getAward(missionSn), datas));
        if (Guide.IsGuide)
            Guide.Next();
    }
}
