/// <summary>
/// One of the player's teams: hero, troop and artifact of the positions 1 to 5, and the items taken along. It holds ids only;
/// an id may name something that the player no longer owns.
/// </summary>
public class TeamData(int teamId)
{
    public const int Positions = TeamSizes.Heroes;
    public const int ItemSlots = TeamSizes.Items;

    const int BeforeEventTeams = (int)TeamType.QuestChampionTeam - 1;

    public int teamId = teamId;
    public string teamName = "";
    public Dictionary<int, int> heroDict = [];
    public Dictionary<int, int> troopDict = [];
    public Dictionary<int, int> artifactDict = [];
    public List<int> itemList = [];

    /// <summary>The items as an editor has packed them by itself; null when it hasn't.</summary>
    public List<int>? filledItems;

    public TeamData(TeamData other)
        : this(other.teamId)
    {
        teamName = other.teamName;
        heroDict = new(other.heroDict);
        troopDict = new(other.troopDict);
        artifactDict = new(other.artifactDict);
        itemList = [.. other.itemList];
    }

    /// <summary>The name the player gave it, or one made of its number.</summary>
    public string TeamName
    {
        get => teamName.Length > 0 ? teamName : TextOf("UI_Window_EditTeamScript_03", Number);
        set => teamName = value;
    }

    int Number =>
        Kind switch
        {
            TeamKind.Normal or TeamKind.Race or TeamKind.War => teamId,
            TeamKind.Mine => EditTeamNewModel.MineTeamNumber(teamId),
            _ => teamId - BeforeEventTeams,
        };

    TeamKind Kind => TeamRules.KindOf(teamId);

    public IEnumerable<HeroData> Heroes => heroDict.Values.Select(static id => HeroModel.Instance.GetDataByKey(id)).OfType<HeroData>();

    public void SetTeamInfo(DTeam team)
    {
        Clear();
        foreach (var item in team.items)
        {
            heroDict[item.positionId] = item.heroId;
            troopDict[item.positionId] = item.troopId;
            artifactDict[item.positionId] = item.equipmentId;
        }
        itemList.AddRange(team.itemSns);
        teamName = Kind is TeamKind.Normal or TeamKind.Race or TeamKind.War ? team.teamName : "";
    }

    public DTeam SwitchProtoData()
    {
        var team = new DTeam { teamType = teamId, teamName = teamName };
        foreach (var (position, hero) in Placed())
        {
            var item = new DTeamItem
            {
                positionId = position,
                heroId = hero,
                troopId = OwnedTroopAt(position),
            };
            if (!ArtifactModel.Instance.IsArtifactSwitch)
                item.equipmentId = artifactDict.GetValueOrDefault(position);
            team.items.Add(item);
        }
        team.itemSns.AddRange(itemList);
        return team;
    }

    /// <summary>The form in which it attacks in an alliance war.</summary>
    public List<DWarBattleHero> SwitchWarBattleData()
    {
        var heroes = new List<DWarBattleHero>();
        foreach (var (position, id) in Placed())
        {
            var hero = new DWarBattleHero
            {
                position = position,
                id = id,
                troopId = OwnedTroopAt(position),
            };
            if (!ArtifactModel.Instance.IsArtifactSwitch)
                hero.equipmentId = artifactDict.GetValueOrDefault(position);
            heroes.Add(hero);
        }
        return heroes;
    }

    public HeroData? GetHeroData(int position) => HeroModel.Instance.GetDataByKey(heroDict.GetValueOrDefault(position));

    /// <summary>The troop at the position; a hero without one leads its element's basic troop.</summary>
    public TroopData? GetTroopData(int position)
    {
        if (TroopModel.Instance.GetDataByKey(troopDict.GetValueOrDefault(position)) is { } troop)
            return troop;
        if (GetHeroData(position) is not { } hero)
            return null;
        var basic = new TroopData();
        basic.InitDataByListID(hero.ConfHero.relation, 1);
        return basic;
    }

    public ArtifactData? GetArtifactData(int position) => ArtifactModel.Instance.GetArtifactData(artifactDict.GetValueOrDefault(position));

    public bool TeamHeroIsEmpty() => !Heroes.Any();

    public bool TeamHeroIsFull() => heroDict.Count >= Positions && Heroes.Count() == heroDict.Count;

    /// <summary>0 in a full team.</summary>
    public int FirstEmptyPosition => Enumerable.Range(1, Positions).FirstOrDefault(position => GetHeroData(position) == null);

    public void GetTeamCostAndPower(out int teamCost, out int teamPower)
    {
        teamCost = Heroes.Sum(static hero => hero.TeamCost);
        teamPower =
            Heroes.Sum(static hero => hero.FightNum)
            + troopDict.Values.Sum(static id => TroopModel.Instance.GetDataByKey(id)?.TeamPower ?? 0)
            + artifactDict.Values.Sum(static id => ArtifactModel.Instance.GetArtifactData(id)?.Power ?? 0);
    }

    /// <summary>Empties the places of what the player no longer owns.</summary>
    public void CheckTeamInvalidHeroAndTroop()
    {
        for (var position = 1; position <= Positions; position++)
        {
            if (heroDict.GetValueOrDefault(position) > 0 && GetHeroData(position) == null)
                heroDict[position] = troopDict[position] = 0;
            if (troopDict.TryGetValue(position, out var troop) && troop > 0 && TroopModel.Instance.GetDataByKey(troop) == null)
                troopDict[position] = 0;
            if (artifactDict.GetValueOrDefault(position) > 0 && GetArtifactData(position) == null)
                artifactDict[position] = 0;
        }
    }

    public bool IsContainHero(int heroId) => heroId >= 1 && heroDict.ContainsValue(heroId);

    /// <summary>Whether both would fight alike; the basic troops count as one.</summary>
    public bool Equals(TeamData other) => HasLineUpOf(other) && itemList.SequenceEqual(other.itemList);

    /// <summary>Whether both are the same but for their items.</summary>
    public bool HasLineUpOf(TeamData other) =>
        teamName == other.teamName
        && heroDict.Count == other.heroDict.Count
        && other.heroDict.All(place => heroDict.TryGetValue(place.Key, out var hero) && hero == place.Value)
        && other.troopDict.All(place => AreSame(troopDict.GetValueOrDefault(place.Key), place.Value, TroopRules.LastBasic))
        && other.artifactDict.All(place => AreSame(artifactDict.GetValueOrDefault(place.Key), place.Value, 0));

    /// <summary>The player has packed other items than the saved team takes along.</summary>
    public bool HasOwnItems(TeamData saved) => !itemList.SequenceEqual(saved.itemList) && filledItems?.SequenceEqual(itemList) != true;

    public void ClearItem() => itemList.Clear();

    public void Clear()
    {
        heroDict.Clear();
        troopDict.Clear();
        artifactDict.Clear();
        ClearItem();
    }

    static bool AreSame(int one, int other, int lastThatIsNone) => one == other || one <= lastThatIsNone && other <= lastThatIsNone;

    List<KeyValuePair<int, int>> Placed() => [.. heroDict.Where(static place => place is { Key: >= 1 and <= Positions, Value: >= 1 })];

    int OwnedTroopAt(int position) => troopDict.GetValueOrDefault(position) is > TroopRules.LastBasic and var troop ? troop : 0;
}
