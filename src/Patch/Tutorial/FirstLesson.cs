namespace Hot_Project;

/// <summary>
/// What only the forced tutorial has: checkpoints, and rows that say what the player owns. The server knows nothing of it until the end.
/// </summary>
static class FirstLesson
{
    const int Newcomer = 3401;

    static GuideManager Manager => GuideManager.Instance;

    static int LastStep => ConfGuideClient.array.Find(static step => step.type == (int)StepKind.Completion)!.sn;

    /// <summary>Begins, or goes on at the last checkpoint.</summary>
    public static void Resume()
    {
        GuideId.Guide_Hero0 = FeatureGuides.Pim;
        var reached = GuideProgress.Checkpoint;
        var checkpoint = CheckpointFrom(reached);
        if (reached == 0)
        {
            SDKManager.Instance?.SubmitData(SDKConstants.EVENT_USERGUIDE_START, "", "", "", "");
            // Servers that were set up anew give the same id to another player.
            JumpManager.Instance.SaveSeason(1);
        }
        Manager.Id = checkpoint;
        GuideOfflineManager.RecoverInitGuideData(checkpoint);
        if (SettingsStore.GetInt($"GuideJumpOver_{PlayerModel.Instance.ID}") == 1)
            checkpoint = LastStep;
        Restore(checkpoint);
    }

    public static void SkipToTheEnd()
    {
        Restore(LastStep);
        if (GuideOfflineManager.Instance.battleResultList != null)
            GuideDataManager.RecoverMapLevelGuideData();
    }

    /// <summary>A step is stuck. A new login is the one way to take back all that has happened since the checkpoint.</summary>
    public static void BackToCheckpoint() => NetConnectManager.Instance.ReConnectServer();

    /// <summary>Books what the player has at a step that begins.</summary>
    public static void Reach(ConfGuideClient step)
    {
        // The hero picker puts the newcomer first; the hero list, Pim.
        GuideId.Guide_Hero2 = step.sn is >= GuideId.Guide_290001 and <= GuideId.Guide_290006 ? Newcomer : FeatureGuides.Pim;
        LessonBattle.Follow(step);
        if (ConfGuidePlayerData.Get(step.sn) is { } row)
            Book(row);
        if (step.signId1 <= GuideProgress.Checkpoint)
            return;
        Manager.SendGuideInfoToServer(step.signId1);
        Manager.SendGuideEvent(step.signId1, before: true);
    }

    /// <summary>The server has taken over.</summary>
    public static void Celebrate()
    {
        if (SettingsStore.GetInt($"GuideJumpOver_{PlayerModel.Instance.ID}") == 0)
            SDKManager.Instance?.SubmitData(SDKConstants.EVENT_USERGUIDE_COMPLETE, "", "", "", "");
        ShowHomeAnew();
        ChapterMissionModel.ShowPendingLevelUp();
    }

    /// <summary>Who left at one that a shorter lesson no longer has goes on at the next, and is given what lies between.</summary>
    static int CheckpointFrom(int reached) =>
        ConfGuideClient
            .array.Select(static step => step.signId1)
            .Where(checkpoint => checkpoint > 0 && checkpoint >= reached)
            .DefaultIfEmpty(LastStep)
            .Min();

    static bool IsCheckpoint(int id) => id > 0 && ConfGuideClient.array.Exists(step => step.signId1 == id);

    static void Book(ConfGuidePlayerData row)
    {
        if (IsCheckpoint(row.sn) || row.sn == LastStep)
            GuideDataManager.Instance.RecoverData(row.sn);
        else
        {
            // A building that has just been paid for is still a site.
            GuideDataManager.RecoverData(row);
            foreach (var (plot, amount) in row.getBuildingGrid.Zip(row.getBuildingResource).Where(static store => store.Second >= 0))
                GuideDataManager.SetBuildingRes(plot, amount);
        }
        // The first of them is in the team already.
        foreach (var place in row.heroGroup.Chunk(2).Skip(1))
            GuideDataManager.PutIntoTeam(place[0], place[1]);
        FollowRoad(row.sn);
        LessonDeeds.Show(row);
    }

    static void Restore(int checkpoint)
    {
        Guide.Drop();
        Manager.Id = checkpoint;
        ShowHomeAnew();
        Guide.Start(checkpoint);
    }

    /// <summary>The home base looks at the tutorial only when it opens: for its bus, its walkers and its buttons.</summary>
    static void ShowHomeAnew()
    {
        WindowManager.HideAllWindow();
        ScreenManager.HideAllScreen();
        JumpManager.Instance.EnterHomeScreen(isMask: false, isHideAllWindow: true);
    }

    /// <summary>Keeps the main mission up with the levels that were won without the server.</summary>
    static void FollowRoad(int step)
    {
        var won = ConfGuidePlayerData
            .array.Where(row => row.sn <= step && row.missionId > 0)
            .Select(static row => row.missionId)
            .ToHashSet();
        if (won.Count == 0 || Array.Find(MissionModel.Instance.GetAllValues(), static mission => mission.IsMain) is not { } main)
            return;
        var next = ConfTask.array.Where(task => task.taskGroup == main.ConfTask.taskGroup && !won.Contains(task.taskPara1));
        var due = new DMission { missionSn = next.MinBy(static task => task.taskGroupSort)!.sn, progress = won.Count };
        SCMissionHandler.OnSCMissionUpdate(
            new SCMissionUpdate { add = [due], del = due.missionSn == main.MissionSn ? [] : [main.MissionSn] }
        );
    }
}
