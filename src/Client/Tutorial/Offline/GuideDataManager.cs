using System.Globalization;

/// <summary>
/// The first tutorial is played without the server. This file puts the player's things as a step has them, and hands over at the end.
/// </summary>
public partial class GuideDataManager : Singleton<GuideDataManager>
{
    const int NamingStep = 9;
    const int LessonAreas = 3;
    const int SkillAfterAscension = 2;

    /// <summary>While this holds, a feature sends no request and builds the answer itself.</summary>
    public static bool IsUseLocalData => GuideManager.Instance.IsForceGuide;

    static PlayerModel Player => PlayerModel.Instance;

    static string NameKey => string.Create(CultureInfo.InvariantCulture, $"Name_{Player.ID}");

    static string AvatarKey => string.Create(CultureInfo.InvariantCulture, $"AvatarSn_{Player.ID}");

    /// <summary>Gives the player all that they have at that step.</summary>
    public void RecoverData(int id)
    {
        if (!IsUseLocalData || Player.finishOfflineGuide)
            return;
        if (ConfGuideClient.Get(id) == null)
            LogHub.Error($"guide config is null id={id}");
        else
            RecoverGuideData(id);
    }

    public static void RecoverGuideData(int nowId)
    {
        if (ConfGuidePlayerData.Get(nowId) is not { } row)
            return;
        for (var i = 0; i < row.getBuildingConfId.Length; i++)
        {
            var record = AddCommonBuildingData(
                row.getBuildingInstanceId[i],
                row.getBuildingConfId[i],
                row.getBuildingGrid[i],
                eBuildingState.Idle
            );
            var building = HomeModel.Instance.SetBuilding(record, row.getBuildingLevel[i]);
            if (row.getBuildingResource[i] >= 0)
                building.SetResource(row.getBuildingResource[i]);
            OpenWorkshop(record);
            NotificationManager.Instance.Notify(ApplicationCMD.SET_BUILDING, building);
        }
        if (ConfGuideClient.array.Exists(step => step.type == NamingStep && step.sn <= nowId))
        {
            GetSaveNameAndAvatar(out var name, out var avatarSn);
            SetNameAndAvatar(name, avatarSn);
        }
        SetZombie(row);
        if (row.showQipao == 0)
            SetBuildingRes(GuideId.Guide_Grid1004, 0);
        RecoverData(row);
    }

    /// <summary>The heroes, the team and the amounts of a row.</summary>
    public static void RecoverData(ConfGuidePlayerData? guidePlayerData)
    {
        if (guidePlayerData is not { } row)
            return;
        foreach (var (id, kind) in row.heroCodeId.Zip(row.getHero))
            AddHero(id, kind);
        if (row.heroGroup is [var newcomer, var place, ..])
            PutIntoTeam(newcomer, place);

        if (row.heroLevelUpNum > 0)
            ChangeHero(row.heroLevelUp, hero => hero.level = row.heroLevelUpNum);
        if (row.heroAdvanceNum > 0)
        {
            ChangeHero(row.heroAdvance, hero => Ascend(hero, row.heroAdvanceNum));
            SCMissionHandler.OnSCMissionUpdate(GetSCMissionUpdate(GuideId.Guide_MissionSn));
        }
        Array.ForEach(row.heroDeleteId, HeroModel.Instance.RemoveLocalityData);
        SCAccountHandler.OnSCHumanUpdate(GetSCHumanUpdate(row.sn));

        static void Ascend(DHero hero, int rank)
        {
            hero.rank = rank;
            hero.skillLevel = SkillAfterAscension;
            hero.level = 1;
            hero.exp = 0;
        }
    }

    /// <summary>Marks the levels as passed that the tutorial has behind it.</summary>
    public static void RecoverMapLevelGuideData()
    {
        foreach (var row in ConfGuidePlayerData.array.Where(static row => row.sn <= GuideManager.Instance.Id && row.missionId > 0))
        {
            if (GuideOfflineManager.Instance.GetSCBattleResult(row.missionId) is { } result)
                SCBattleHandler.SetBattleResultData(result);
        }
    }

    public static void SetZombie(ConfGuidePlayerData guidePlayerData)
    {
        for (var area = 0; area < guidePlayerData.passZombieArea; area++)
            GuideManager.SetZombieState(area, false);
        for (var area = 1; area >= guidePlayerData.passZombieArea; area--)
            GuideManager.SetZombieState(area, true);
    }

    public static void SetBuildingRes(int gridId, int resAmount) => HomeModel.Instance.GetBuildingByGId(gridId)?.SetResource(resAmount);

    /// <summary>Every row names the heroes of the rows before it again: one who is there stays as he is.</summary>
    public static void AddHero(int instanceId, int sn) => HeroModel.Instance.AddLocalityData(CreateDHero(instanceId, sn));

    public static void PutIntoTeam(int heroId, int position)
    {
        var teams = EditTeamNewModel.Instance;
        teams.GetTeamData((int)TeamType.NormalTeam).heroDict[position] = heroId;
        teams.SetHeroAndTroopTeamInfo();
    }

    /// <summary>What the player chose in the tutorial; else what they have.</summary>
    public static void GetSaveNameAndAvatar(out string name, out int avatarSn)
    {
        name = SettingsStore.GetText(NameKey) is { Length: > 0 } saved ? saved : Player.Name ?? "";
        avatarSn = SettingsStore.GetInt(AvatarKey) is > 0 and var face ? face : Player.ImageId;
    }

    /// <summary>Only this device knows them until the tutorial ends.</summary>
    public static void SetNameAndAvatar(string name, int avatarSn)
    {
        Player.SetUserName(name);
        Player.SetUserImage(avatarSn);
        SettingsStore.SetText(NameKey, name);
        SettingsStore.SetInt(AvatarKey, avatarSn);
    }

    /// <summary>Asks the server to take over.</summary>
    public void OnCompleteForceGuide()
    {
        if (Player.finishOfflineGuide)
            return;
        GuideOfflineManager.Instance.OnGuideComplete();
        for (var area = 0; area < LessonAreas; area++)
            HomeGridMonsterModel.Instance.SetAreaZombie(area, false);
        NotificationManager.Instance.Notify(ApplicationCMD.FORCE_GUIDE_COMPLETE);
        SDKManager.Instance?.SendSDKTrackGameEvent("custom_loss", "story_launch_end", "1");
    }

    /// <summary>For the patch: the server's answer to the completion.</summary>
    public void OnSCCompleteGuide(object obj) { }

    /// <summary>Whoever shows the hero keeps the old record, as with the server's updates.</summary>
    static void ChangeHero(int id, Action<DHero> change)
    {
        if (HeroModel.Instance[id] is not { } before)
            return;
        var record = CopyOf(before.Dhero);
        change(record);
        var after = new HeroData();
        after.InitData(record);
        HeroModel.Instance.UpdateData(id, after);
    }
}
