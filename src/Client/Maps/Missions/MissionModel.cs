/*
 * Keeps the player's missions by MissionSn and the task boxes by their type, and recounts the task
 * red dot whenever either is loaded or updated. SCMissionHandler passes the server's messages in:
 * SetMissions loads the list, and UpdateMissions changes it and raises MissionModelUpdate, on
 * which the open window reads Sorted again. Later changes to boxes are announced by a notification
 * instead. A claim starts in CSMissionComplete, which remembers the number that SCMissionComplete
 * reports when the answer arrives.
 */
using Orvex.Net;

/// <summary>The player's missions, in the order of their arrival, and the boxes that tasks open.</summary>
public class MissionModel : DataDictionary<int, MissionData>, IPlayerData
{
    /// <summary>
    /// Read reports the first event for missions that arrive claimable, and SCMissionComplete the
    /// second once a reward has been granted.
    /// </summary>
    const int CompletedEvent = 60200;
    const int CollectedEvent = 60201;

    public static readonly MissionModel Instance = new();

    /// <summary>By the place in which a box stands.</summary>
    public readonly Dictionary<int, DBoxMission> boxMissonDic = [];

    /// <summary>The mission that was claimed last.</summary>
    int sn;

    /// <summary>
    /// Raised at the end of UpdateMissions, when list and red dot are up to date. SetMissions
    /// doesn't raise it.
    /// </summary>
    public event Action? MissionModelUpdate;

    /// <summary>How often a wait for a box can still be cut short.</summary>
    public int RefreshAmount { get; private set; }

    public long NextAddTime { get; private set; }

    public bool IsInitBoxMisson { get; private set; }

    /// <summary>As the list shows them: the road first, then what a guide points at, the rare ones, and what can be claimed.</summary>
    public List<MissionData> Sorted =>
        [
            .. (IsInit ? GetAllValues() : [])
                .OrderByDescending(static mission =>
                    (
                        mission.IsLevel,
                        IsTaught(mission),
                        mission.ConfTask.taskConditon == (int)Deed.HardLevelPassed,
                        mission.ConfTask.isFixed == MissionKind.Side,
                        mission.IsCanGet
                    )
                )
                .ThenBy(static mission => mission.ConfTask.taskGroup),
        ];

    /// <summary>
    /// Keys and values come from the same filtered list, so they stay paired by position.
    /// </summary>
    public void SetMissions(List<DMission> records)
    {
        var missions = Read(records);
        Load([.. missions.Select(static mission => mission.MissionSn)], [.. missions]);
        CountClaimable();
    }

    /// <summary>
    /// Additions go first, then deletions, then changes, so a mission named in both add and del is
    /// gone afterwards. An added mission that is already held is updated instead.
    /// </summary>
    public void UpdateMissions(SCMissionUpdate message)
    {
        foreach (var mission in Read(message.add))
            _ = ContainsKey(mission.MissionSn) ? UpdateData(mission.MissionSn, mission) : Add(mission.MissionSn, mission);
        // Numbers that aren't held are skipped. The loop runs over the message's list, so removing
        // entries here doesn't disturb it.
        foreach (var gone in message.del.Where(ContainsKey))
            Remove(gone);
        foreach (var mission in Read(message.mod))
            UpdateData(mission.MissionSn, mission);
        CountClaimable();
        EventHelper.Instance.Do(MissionModelUpdate);
    }

    public void CSMissionComplete(int missionSn)
    {
        sn = missionSn;
        Net.Send(new CSMissionComplete { missionSn = missionSn }, true);
    }

    public void SCMissionComplete(SCMissionComplete message)
    {
        WindowManager.HideWindow(WindowType.Window_MissionGetReward);
        Dialogs.Toast("mail_main_panel_desc_004");
        // With local data the claim doesn't pass through CSMissionComplete, so sn isn't set for it
        // and the number is taken from the message.
        DataCollectionManager.Instance.TaskDataCollection(CollectedEvent, $"{(GuideDataManager.IsUseLocalData ? message.missionSn : sn)}");
        if (GuideManager.Instance.IsGuide)
            GuideManager.Instance.Next();
    }

    public void InitBoxMission(SCBoxMissionInit message)
    {
        boxMissonDic.Clear();
        RefreshAmount = message.refreshAmount;
        NextAddTime = message.nextAddTime;
        message.missions.ForEach(box => boxMissonDic[box.type] = box);
        CountClaimable();
        IsInitBoxMisson = true;
    }

    /// <summary>
    /// There is no list of removals: a new box replaces the one of the same type. Additions come
    /// after changes and win if both name one type.
    /// </summary>
    public void UpdateBoxMission(SCBoxMissionUpdate message)
    {
        RefreshAmount = message.refreshAmount;
        NextAddTime = message.nextAddTime;
        SetBoxes([.. message.mod, .. message.add]);
    }

    /// <summary>
    /// The two checks are independent, so a box that comes with a refusal is still taken over.
    /// </summary>
    public void UpdateBoxMissionNow(SCBoxMissionRefreshNow message)
    {
        if (!message.result)
            Dialogs.Refused();
        if (message.mission is { } box)
            SetBoxes([box]);
    }

    public void ClearData()
    {
        Clear();
        boxMissonDic.Clear();
    }

    /// <summary>Its task is done, and the player can open it.</summary>
    public static bool IsFull(DBoxMission box) => box.CDTime == 0 && box.progress >= ConfBoxTask.Get(box.missionSn)?.targetNum;

    /// <summary>
    /// False for all missions while no guide runs, so it then has no effect on the order of the
    /// list.
    /// </summary>
    static bool IsTaught(MissionData mission) => GuideManager.Instance.IsGuide && mission.MissionSn == GuideId.Guide_MissionSn;

    /// <summary>
    /// Level missions are left out even when their level is passed, so they neither add to the red
    /// dot nor get reported as completed.
    /// </summary>
    static bool IsClaimable(MissionData mission) => mission is { IsLevel: false, IsCanGet: true };

    /// <summary>Those that the table knows. It reports the ones that are done.</summary>
    static List<MissionData> Read(List<DMission> records)
    {
        // InitMissionData gives null for a mission without a table row, and OfType drops those
        // nulls.
        List<MissionData> missions = [.. records.Select(MissionData.InitMissionData).OfType<MissionData>()];
        foreach (var mission in missions.Where(IsClaimable))
            DataCollectionManager.Instance.TaskDataCollection(CompletedEvent, $"{mission.MissionSn}");
        return missions;
    }

    /// <summary>
    /// Two claimable missions and one full box give 3. A box without a table row isn't counted,
    /// because comparing its progress with null is false.
    /// </summary>
    void CountClaimable() =>
        RedDotManager.Instance.SetPoint(RedDotType.Task, GetAllValues().Count(IsClaimable) + boxMissonDic.Values.Count(IsFull));

    void SetBoxes(List<DBoxMission> boxes)
    {
        boxes.ForEach(box => boxMissonDic[box.type] = box);
        CountClaimable();
        NotificationManager.Instance.Notify(ApplicationCMD.MISSION_BOX_UPDATE);
    }
}
