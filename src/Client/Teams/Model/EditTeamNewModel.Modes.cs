// What the alliance war, the champions' event and the mine war ask of their teams. Only saved teams count, unless it says otherwise.
public partial class EditTeamNewModel
{
    const int BeforeMineTeams = (int)TeamType.MineWarFirstTeam - 1;

    List<int>? allianceWarHeroRecord;
    List<int>? questChampionEventHeroRecord;

    /// <summary>The lowest level of the artifact furnace that allows so many teams.</summary>
    public Dictionary<int, int> MineWarTeamCountToArtifactFurnaceLevel =>
        ConfBuilding
            .array.Where(static row => row.buildingClass == (int)eBuildingType.ArtifactFurnace)
            .GroupBy(static row => row.maxMinWarParty, static row => row.level)
            .ToDictionary(static levels => levels.Key, static levels => levels.Min());

    public string GetAllianceWarTeamName(TeamType teamType) =>
        teamType switch
        {
            TeamType.AllianceBattleDefTeam => TextOf("alliance_war_def_team_title_001"),
            TeamType.AllianceBattleAtkTeam => TextOf("alliance_war_atk_team_title_001"),
            _ => "",
        };

    /// <param name="checkAllianceWarStage">The defence counts only while the war's battles run.</param>
    public bool IsInAllianceWarDefTeam(int heroId, bool checkAllianceWarStage) => Defends(heroInTeamsDict, heroId, checkAllianceWarStage);

    /// <inheritdoc cref="IsInAllianceWarDefTeam"/>
    public bool IsTroopInAllianceWarDefTeam(int troopId, bool checkAllianceWarStage) =>
        Defends(troopInTeamDict, troopId, checkAllianceWarStage);

    /// <inheritdoc cref="IsInAllianceWarDefTeam"/>
    public bool IsArtifactInAllianceWarDefTeam(int artifactId, bool checkAllianceWarStage) =>
        Defends(artifactInTeamDict, artifactId, checkAllianceWarStage);

    /// <param name="heroRecord">The heroes who have had their one attack in this war.</param>
    public void SetAllianceWarAtkTeamUsedHero(List<int>? heroRecord) => allianceWarHeroRecord = heroRecord;

    public bool IsAllianceWarAtkTeamUsed(int heroId) => allianceWarHeroRecord?.Contains(heroId) == true;

    /// <param name="heroRecord">The heroes who have had their one fight in the champions' event.</param>
    public void SetQuestChampionEventTeamUsedHero(List<int>? heroRecord) => questChampionEventHeroRecord = heroRecord;

    public bool IsQuestChampionEventTeamUsed(int heroId) => questChampionEventHeroRecord?.Contains(heroId) == true;

    /// <summary>The hero stands in another team of the mine war, as the editor shows it.</summary>
    public bool IsMineWarOtherTeamUsed(int editteamId, int heroId, out int usedTeamId)
    {
        usedTeamId = mineWarTeamList.Find(team => team != editteamId && GetShowTeamData(team).IsContainHero(heroId));
        return usedTeamId != 0;
    }

    /// <summary>The first of the mine war's teams among these is out on a mine.</summary>
    public bool IsInMineWarTeam(List<int>? teamList) => teamList != null && IsBusy(mineWarTeamList.Find(teamList.Contains));

    public bool IsHeroInMineWarTeam(int heroId) => IsInMineWarTeam(heroInTeamsDict.GetValueOrDefault(heroId));

    public bool IsTroopInMineWarTeam(int troopId) => IsInMineWarTeam(troopInTeamDict.GetValueOrDefault(troopId));

    public bool IsArtifactInMineWarTeam(int artifactId) => IsInMineWarTeam(artifactInTeamDict.GetValueOrDefault(artifactId));

    /// <summary>The first that is at home, else the first of all; 0 without any.</summary>
    public int GetOptimalMineWarTeamId() => mineWarTeamList.OrderBy(IsBusy).FirstOrDefault();

    /// <summary>The level of the artifact furnace that opens the team; 0 when none does.</summary>
    public int GetUnlockMineWarTeamOfBuildLevel(int teamId) =>
        MineWarTeamCountToArtifactFurnaceLevel.GetValueOrDefault(MineTeamNumber(teamId));

    /// <summary>As the player counts them.</summary>
    public static int MineTeamNumber(int teamId) => teamId - BeforeMineTeams;

    /// <summary>The team is out on a mine.</summary>
    public static bool IsBusy(int teamId) => MineBattleModel.Instance.GetDMineTeamInfo(teamId)?.status == MineRules.Working;

    static bool Defends(Dictionary<int, List<int>> index, int id, bool onlyInBattle) =>
        (!onlyInBattle || AllianceModel.Instance.WarStage == AllianceWarStage.BattleBegan)
        && index.GetValueOrDefault(id)?.Contains((int)TeamType.AllianceBattleDefTeam) == true;
}
