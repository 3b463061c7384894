/// <summary>
/// The player's teams as the server has them, and beside them a working copy of each that an editor has touched. Only the servers
/// change the teams themselves; the working copy of a team that they change is over.
/// </summary>
public partial class EditTeamNewModel : Singleton<EditTeamNewModel>, IPlayerData
{
    const int INIT_TEAM_COUNT = TeamSizes.FreeTeams;

    static List<int> normalTeamList = FirstTeams;

    readonly Dictionary<int, TeamData> teamDict = [];
    readonly Dictionary<int, TeamData> editTeamDict = [];
    readonly Dictionary<int, List<int>> heroInTeamsDict = [];
    readonly Dictionary<int, List<int>> troopInTeamDict = [];
    readonly Dictionary<int, List<int>> artifactInTeamDict = [];
    readonly HashSet<int> teamsAskedAboutRoom = [];
    int defendTeamId;
    int lastPveAttackTeamId;
    int lastPvpAttackTeamId;
    int lastTitanAttackTeamId;

    /// <summary>The normal teams that the player can use, bought ones at the end.</summary>
    public static List<int> NormalTeamList => normalTeamList;

    public List<int> mineWarTeamList { get; private set; } = [];

    /// <summary>The team last brought to the centre of an editor's list.</summary>
    public int curMineWarSelectId { get; set; } = (int)TeamType.MineWarFirstTeam;

    // What the open picker chooses for; 0 for nothing.

    public int OperateTeamId { get; set; }

    public int OperatePosition { get; set; }

    public int OperateDataId { get; set; }

    /// <summary>The defence team chosen in the editor and not saved yet; below 1 for none.</summary>
    public int TempDefendTeamId { get; set; }

    /// <summary>Extra normal teams that were bought.</summary>
    public int BuyTeamCount { get; set; }

    // The first team stands in for one that was never chosen.

    public int DefendTeamId
    {
        get => Chosen(ref defendTeamId);
        set => defendTeamId = value;
    }

    public int LastPveAttackTeamId
    {
        get => Chosen(ref lastPveAttackTeamId);
        set => lastPveAttackTeamId = value;
    }

    public int LastPvpAttackTeamId
    {
        get => Chosen(ref lastPvpAttackTeamId);
        set => lastPvpAttackTeamId = value;
    }

    public int LastTitanAttackTeamId
    {
        get => Chosen(ref lastTitanAttackTeamId);
        set => lastTitanAttackTeamId = value;
    }

    static List<int> FirstTeams => [.. Enumerable.Range((int)TeamType.NormalTeam, INIT_TEAM_COUNT)];

    /// <summary>The team as the server has it; an empty one is made when there is none.</summary>
    public TeamData GetTeamData(int teamId)
    {
        if (!teamDict.TryGetValue(teamId, out var team))
            teamDict[teamId] = team = new TeamData(teamId);
        return team;
    }

    /// <summary>The team as the player should see it: the working copy if there is one.</summary>
    public TeamData GetShowTeamData(int teamId) => editTeamDict.GetValueOrDefault(teamId) ?? GetTeamData(teamId);

    /// <summary>The working copy, made on first use.</summary>
    public TeamData GetEditTeamData(int teamId)
    {
        if (!editTeamDict.TryGetValue(teamId, out var copy))
            editTeamDict[teamId] = copy = new TeamData(GetTeamData(teamId));
        return copy;
    }

    public bool IsBuyTeam(int teamId) => teamId > INIT_TEAM_COUNT && TeamRules.KindOf(teamId) == TeamKind.Normal;

    /// <summary>Cleans a team that nobody is editing of what the player no longer owns.</summary>
    public void CheckTeamInvalidHeroAndTroop(int teamId)
    {
        if (!editTeamDict.ContainsKey(teamId) && teamDict.TryGetValue(teamId, out var team))
            team.CheckTeamInvalidHeroAndTroop();
    }

    /// <summary>
    /// A working copy outlives an editor that was left sideways. Its heroes may have been used up since, and its team may be out on a
    /// mine, where nothing can be changed.
    /// </summary>
    public void TidyWorkingCopies()
    {
        foreach (var copy in editTeamDict.Values.ToList())
        {
            if (IsBusy(copy.teamId))
                editTeamDict.Remove(copy.teamId);
            copy.CheckTeamInvalidHeroAndTroop();
        }
    }

    /// <summary>The player has changed a team. Items that an editor has packed by itself don't count.</summary>
    public bool IsEditTeam() =>
        editTeamDict.Values.Any(copy =>
            !teamDict.TryGetValue(copy.teamId, out var team) || !copy.HasLineUpOf(team) || copy.HasOwnItems(team)
        );

    public void SetTeamName(int teamId, string teamName) => GetEditTeamData(teamId).TeamName = teamName;

    public void DeleteEditTeamData() => editTeamDict.Clear();

    public void CancelEditTeamOperate() => OperateTeamId = OperatePosition = OperateDataId = 0;

    /// <summary>Five entries, null where nobody stands.</summary>
    public List<HeroData?> GetTeamHeroList(int teamId) => Line(GetTeamData(teamId).GetHeroData);

    /// <summary>The team as it enters a battle that the player's own data begin.</summary>
    public IEnumerable<(int Slot, BattleSHero Hero)> Fighters(int teamId)
    {
        var troops = GetTeamTroopList(teamId);
        foreach (var (slot, hero) in GetTeamHeroList(teamId).Index())
        {
            if (hero != null)
                yield return (slot, BattleSHero.Of(hero.Dhero, troops[slot]?.ConfTroops.sn ?? 0, troops[slot]?.Level ?? 0));
        }
    }

    public List<TroopData?> GetTeamTroopList(int teamId) => Line(GetTeamData(teamId).GetTroopData);

    public List<ItemData?> GetTeamItemList(int teamId) =>
        GetTeamData(teamId).itemList.ConvertAll(static sn => ItemModel.Instance.GetDataByKey(sn));

    // The teams that something stands in, or null when it stands in none.

    public List<int>? GetHeroInTeamList(int heroId, bool isNormal) => TeamsOf(heroInTeamsDict, heroId, isNormal);

    public List<int>? GetTroopInTeamList(int troopId, bool isNormal) => TeamsOf(troopInTeamDict, troopId, isNormal);

    public List<int>? GetArtifactInTeamList(int artifactId, bool isNormal) => TeamsOf(artifactInTeamDict, artifactId, isNormal);

    // The same for a card's mark. While the player chooses for a team, the teams count as arranged now, saved or not.

    public List<int>? MarksOfHero(int heroId) => MarksOf(heroInTeamsDict, heroId, static team => team.heroDict);

    public List<int>? MarksOfTroop(int troopId) => MarksOf(troopInTeamDict, troopId, static team => team.troopDict);

    public List<int>? MarksOfArtifact(int artifactId) => MarksOf(artifactInTeamDict, artifactId, static team => team.artifactDict);

    /// <summary>Lists put first what stands in a team, by the lowest of them.</summary>
    public static int SortKey(List<int>? teams) => teams is [var first, ..] ? first : int.MaxValue;

    /// <summary>Notes anew what stands in which team.</summary>
    public void SetHeroAndTroopTeamInfo()
    {
        heroInTeamsDict.Clear();
        troopInTeamDict.Clear();
        artifactInTeamDict.Clear();
        foreach (var (id, team) in teamDict)
        {
            Note(heroInTeamsDict, team.heroDict, id);
            Note(troopInTeamDict, team.troopDict, id);
            Note(artifactInTeamDict, team.artifactDict, id);
        }
    }

    /// <summary>Forgets the teams; the next login brings them again.</summary>
    public new void Clear()
    {
        normalTeamList = FirstTeams;
        teamDict.Clear();
        editTeamDict.Clear();
        teamsAskedAboutRoom.Clear();
        mineWarTeamList = [];
        allianceWarHeroRecord = null;
        questChampionEventHeroRecord = null;
        SetHeroAndTroopTeamInfo();
    }

    static int Chosen(ref int teamId) => teamId > 0 ? teamId : teamId = (int)TeamType.NormalTeam;

    static List<T?> Line<T>(Func<int, T?> at) => [.. Enumerable.Range(1, TeamData.Positions).Select(at)];

    static void Note(Dictionary<int, List<int>> index, Dictionary<int, int> places, int teamId)
    {
        foreach (var id in places.Values.Where(static id => id >= 1))
        {
            if (!index.TryGetValue(id, out var teams))
                index[id] = teams = [];
            if (!teams.Contains(teamId))
                teams.Add(teamId);
        }
    }

    static List<int>? TeamsOf(Dictionary<int, List<int>> index, int id, bool isNormal) =>
        index.TryGetValue(id, out var teams) ? [.. teams.Where(team => !isNormal || normalTeamList.Contains(team)).Order()] : null;

    List<int>? MarksOf(Dictionary<int, List<int>> saved, int id, Func<TeamData, Dictionary<int, int>> places) =>
        OperateTeamId > 0
            ? [.. normalTeamList.Where(team => places(GetShowTeamData(team)).ContainsValue(id))]
            : TeamsOf(saved, id, isNormal: true);

    void IPlayerData.ClearData() => Clear();
}
