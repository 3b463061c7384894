// What the steps do in the server's place.
public partial class GuideDataManager
{
    /// <summary>
    /// Stores the building as under construction before its job starts and success is reported,
    /// both of which refer to it by instanceId. The workshop reply comes last and fills its own
    /// idle record, so this one keeps the Construct state.
    /// </summary>
    public static void CreateBuilding(int confID, int gridID, int instanceId)
    {
        var record = AddCommonBuildingData(instanceId, confID, gridID, eBuildingState.Construct);
        HomeModel.Instance.SetBuilding(record).SetResource(0);
        StartJob(confID, instanceId, eBuildingState.Construct);
        SCBuildingHandler.OnSCBuyBuildingSuccess(instanceId);
        OpenWorkshop(record);
    }

    /// <summary>
    /// Starts only the timer and the sound. The level itself rises in OnBuidlingUpgrade.
    /// </summary>
    public static void UpgradeBuilding(int confId, int buildingId)
    {
        StartJob(confId, buildingId, eBuildingState.Upgrade);
        SoundManager.Instance.PlaySound(SoundType.MUSIC_Construction_Loop);
    }

    /// <summary>Brings a building to its next level.</summary>
    /// <returns>The row of that level; null when the player has no such building.</returns>
    public static ConfBuilding? OnBuidlingUpgrade(int buildingId, eBuildingState state)
    {
        // The pattern asks for a building and for its table row; lacking either, nothing changes.
        if (HomeModel.Instance.GetBuildingByBId(buildingId) is not { config: { } row } building)
            return null;
        // Levels of one building are neighbouring rows, so row 101 becomes row 102. The same
        // building object is refilled, and the level and config read below are those after the
        // change.
        building.SetBuilding(AddCommonBuildingData(buildingId, row.sn + 1, building.gridId, state));
        NotificationManager.Instance.Notify(ApplicationCMD.SET_BUILDING, building);
        if (building.buildingType == eBuildingType.Stronghold)
            HomeGridLockModel.Instance.SetUnlockArea(building.level);
        return building.config;
    }

    /// <summary>
    /// The entry from GetQueue is changed in place, so a new job replaces the previous one.
    /// </summary>
    public static void UpdateFreeQueue(int queueId, int buildingId, eBuildingState state, int endTime, int lifeTime)
    {
        var builder = BuildQueueModel.Instance.GetQueue(eBuildQueueType.Free);
        builder.queueId = queueId;
        builder.buildingId = buildingId;
        builder.queueState = state;
        builder.endTime = endTime;
        builder.lifeTime = lifeTime;
    }

    /// <summary>The training is over at once, and the hero is presented.</summary>
    /// <param name="heroId">A row of the hero table.</param>
    public void OnTrainFree(int buildingId, int heroId)
    {
        TrainModel.Instance.SCTrainAddHero(GetSCTrainAddHero(buildingId, heroId));
        var timer = GetSCBuildingTimer(buildingId, LessonRules.FirstFormula);
        // The reply carries the formula's full time; zero makes it a finished training, between
        // adding the hero and drawing him.
        timer.leftTime = 0;
        SCBuildingHandler.SCBuildingTimerSucceed(timer);
        TrainModel.Instance.SCTrainDrawHero(GetSCTrainDrawHero(buildingId, heroId));
    }

    public static void UpgradeRank(int heroSn)
    {
        // Works on a copy because the reply builder changes the record it gets: a hero of rank 2,
        // level 10 is reported as rank 3, level 1, without touching the record in the model. An
        // unknown hero is passed over.
        if (HeroModel.Instance.GetGuideHero(heroSn) is { } hero)
            SCHeroHandler.SCHeroUpgradeRankSucceed(GuideOfflineManager.GetSCHeroUpgradeRank(CopyOf(hero.Dhero)));
    }

    /// <summary>Shows the victory in a level of the campaign.</summary>
    public static void LevelEnd(int levelid, int dropId) =>
        Window_BattleResultScript.Open(
            new()
            {
                MissonID = levelid,
                IsWin = true,
                DDropInfo = DropHelper.GetDDropInfo(dropId),
                IsShowEffect = true,
            }
        );

    public void onEditTeamBeforeBattle(int sn) =>
        WindowManager.ShowWindow(
            WindowType.Window_EditTeam,
            new Window_EditTeam.Param(
                OpenEditTeamType.FromBattleBefore,
                sn,
                EditTeamNewModel.Instance.LastPveAttackTeamId,
                isFillItem: true
            )
        );

    internal static void StartJob(int confId, int buildingId, eBuildingState state)
    {
        // With a timestamp of 1000 and an upgradeTime of 30 the job ends at 1030. The row of
        // confId must exist.
        var end = PlayerInfoModel.Instance.CurrentTimestamp + ConfBuilding.Get(confId)!.upgradeTime;
        UpdateFreeQueue(BuilderId.Free, buildingId, state, end, 0);
        // Reads the entry back after it was filled; the other way round the building would get the
        // previous job's times.
        HomeModel.Instance.SetBuildingTime(BuildQueueModel.Instance.GetQueue(eBuildQueueType.Free));
    }

    /// <summary>A forge or a training yard knows its first formula from the start.</summary>
    static void OpenWorkshop(DCommonBuilding site)
    {
        var (id, plot, row) = (site.buildingId, site.id, site.confId);
        switch ((eBuildingType)ConfBuilding.Get(row)!.buildingClass)
        {
            case eBuildingType.Forge:
                CraftModel.Instance.SCBuildingCraft(GuideOfflineManager.GetSCBuildingCraft(id, plot, row, eBuildingState.Idle));
                break;
            case eBuildingType.TrainingCamp:
                TrainModel.Instance.SCBuildingTrain(GuideOfflineManager.GetSCBuildingTrain(id, plot, row, eBuildingState.Idle));
                break;
        }
    }
}
