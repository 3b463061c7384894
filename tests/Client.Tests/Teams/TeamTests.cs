/*
 * Exercises EditTeamNewModel without any window, on small tables built in the constructor. The
 * model keeps saved teams, read through GetTeamData, and working copies, read through
 * GetEditTeamData. The setters write to a copy, IsEditTeam tells whether a copy counts as a
 * change, and SCTeamUpdate brings in the server's teams. Each test has its own model, but heroes,
 * troops, items and tables are shared, so the constructor sets them anew.
 */
using msg;

public class TeamTests : ClientTest
{
    readonly EditTeamNewModel teams = new();

    public TeamTests()
    {
        // The basic troops: numbers 1 to 5, one for each element. They are what a hero gets when
        // no owned troop is free.
        for (var element = 1; element <= 5; element++)
            ConfTroops.dic[element] = new ConfTroops
            {
                sn = element,
                relation = element,
                star = 1,
            };
        // At level 1 a team may cost 10, the limit behind the expected line-ups below.
        ConfHuman.dic[1] = new ConfHuman { teamCost = 10 };
        PlayerModel.Instance.Level = 1;
        Own(
            HeroModel.Instance,
            Hero(1, element: 1, power: 900, cost: 6),
            Hero(2, element: 1, power: 800, cost: 5),
            Hero(3, element: 2, power: 700, cost: 4)
        );
        Own(TroopModel.Instance, Troop(21, element: 1, star: 4), Troop(22, element: 1, star: 2), Troop(23, element: 2, star: 3));
        // There is no item 12, which a later test uses as one that the player does not own.
        ItemModel.Instance.Load([11, 13, 14], [Item(11, 3), Item(13, 2), Item(14, 1)]);
    }

    [Fact]
    public void A_hero_brings_the_best_free_troop_of_its_element()
    {
        // Hero 1 takes the best troop of element 1, 21. The star limit of 3 rules out anything
        // better than 22 for the second position. Both are then taken, so the third position falls
        // back to basic troop 1.
        teams.SetTeamHeroInfo(1, 1, 1, int.MaxValue);
        teams.SetTeamHeroInfo(1, 2, 2, troopLimitStar: 3);
        teams.SetTeamHeroInfo(1, 3, 2, int.MaxValue);
        Assert.Equal([21, 22, 1], teams.GetEditTeamData(1).troopDict.Values);
        teams.SetTeamHeroInfo(1, 1, 3, int.MaxValue);
        Assert.Equal(23, teams.GetEditTeamData(1).troopDict[1]);
        // Hero 0 empties the position, and the troop has to leave with the hero.
        teams.SetTeamHeroInfo(1, 1, 0, int.MaxValue);
        Assert.Equal((0, 0), (teams.GetEditTeamData(1).heroDict[1], teams.GetEditTeamData(1).troopDict[1]));
        // The saved team has stayed empty, since the setter touched only the working copy.
        Assert.Empty(teams.GetTeamData(1).heroDict);
    }

    [Fact]
    public void The_strongest_affordable_heroes_and_usable_items_fill_a_team()
    {
        // Heroes are tried by power: hero 1 costs 6, hero 2 would make it 11 and is passed over,
        // hero 3 brings it to exactly 10.
        Assert.Equal([1, 3, 0, 0, 0], teams.AutoFillHeroAndTroop(1).heroDict.Values);
        teams.OperatePosition = 2;
        // The hero in the position being edited is replaced, so his cost does not count: 6 + 4
        // fits the limit of 10 and 6 + 5 does not.
        Assert.False(teams.GetTeamCostIsExceed(1, 4));
        Assert.True(teams.GetTeamCostIsExceed(1, 5));
        // The team now costs 10 with only 8 allowed. A swap that keeps it at 10 is still accepted;
        // one that raises it to 11 is not.
        ConfHuman.dic[1].teamCost = 8;
        (teams.GetTeamData(1).heroDict[1], teams.GetTeamData(1).heroDict[2]) = (1, 3);
        Assert.False(teams.GetTeamCostIsExceed(1, 4));
        Assert.True(teams.GetTeamCostIsExceed(1, 5));

        teams.GetEditTeamData(1).itemList = [11, 12];
        // Item 11 is kept, 12 is not owned and drops out, and 13 and 14 fill up. With a limit of 2
        // below, 11 has to go because it has three stars.
        teams.FillItem(1, int.MaxValue);
        Assert.Equal([11, 13, 14], teams.GetEditTeamData(1).itemList);
        teams.FillItem(1, 2);
        Assert.Equal([13, 14], teams.GetEditTeamData(1).itemList);
    }

    /// <summary>
    /// Troops 1 to 5 equal no troop at all and are sent as 0, while troop 7 is a real difference
    /// and keeps its number.
    /// </summary>
    [Theory]
    [InlineData(2, 0, true)]
    [InlineData(7, 0, false)]
    [InlineData(7, 7, true)]
    public void Basic_troops_make_no_difference(int troop, int other, bool same)
    {
        Assert.Equal(same, Team(troop).Equals(Team(other)));
        Assert.Equal(troop > 5 ? troop : 0, Team(troop).SwitchProtoData().items.Single().troopId);
    }

    [Fact]
    public void The_servers_update_ends_all_working_copies()
    {
        teams.GetEditTeamData(1).heroDict[1] = 1;
        Assert.True(teams.IsEditTeam());
        // The ids are sent out of order on purpose: the lists read below must come out ascending.
        var sent = new SCTeamUpdate { mineTeams = { 303, 301 } };
        foreach (var id in new[] { 3, 1, 201 })
            sent.teams.Add(
                new DTeam
                {
                    teamType = id,
                    items =
                    {
                        new DTeamItem { positionId = 1, heroId = 2 },
                    },
                }
            );
        teams.SCTeamUpdate(sent);
        Assert.False(teams.IsEditTeam());
        // Team 201 is not a normal team and shows up only when isNormal is false.
        Assert.Equal([1, 3], teams.GetHeroInTeamList(2, isNormal: true));
        Assert.Equal([1, 3, 201], teams.GetHeroInTeamList(2, isNormal: false));
        // Hero 1 stood only in the working copy that the update discarded. A hero in no team gives
        // null, not an empty list.
        Assert.Null(teams.GetHeroInTeamList(1, isNormal: false));
        Assert.Equal([301, 303], teams.mineWarTeamList);
    }

    [Fact]
    public void Marks_follow_what_the_player_arranges_before_it_is_saved()
    {
        var saved = new DTeam
        {
            teamType = 1,
            items =
            {
                new DTeamItem { positionId = 1, heroId = 1 },
            },
        };
        teams.SCTeamUpdate(new SCTeamUpdate { teams = { saved } });
        teams.SetTeamHeroInfo(1, 1, 3, int.MaxValue);
        // No team is being operated on yet, so the marks still follow the saved team, where hero 1
        // stands.
        Assert.Equal([1], teams.MarksOfHero(1));
        teams.OperateTeamId = 1;
        // Once team 1 is being edited its working copy counts: hero 1 has left it and hero 3 has
        // taken his place.
        Assert.Empty(teams.MarksOfHero(1)!);
        Assert.Equal([1], teams.MarksOfHero(3));
    }

    [Fact]
    public void A_working_copy_outlives_what_changes_nothing_of_its_team()
    {
        var saved = new DTeam
        {
            teamType = 1,
            items =
            {
                new DTeamItem { positionId = 1, heroId = 2 },
            },
        };
        teams.SCTeamUpdate(new() { teams = { saved } });
        // Items that the model packs by itself must not count as a change, or the player would be
        // asked to save something he never did.
        teams.FillItem(1, int.MaxValue);
        Assert.False(teams.IsEditTeam());

        teams.SetTeamHeroInfo(1, 1, 1, int.MaxValue);
        // The update repeats team 1 as it was saved and brings news only of other teams, so the
        // copy with hero 1 has to survive.
        teams.SCTeamUpdate(
            new()
            {
                teams = { saved },
                buyTeams = [6],
                mineTeams = { 301 },
            }
        );
        Assert.Equal((true, 1), (teams.IsEditTeam(), teams.GetShowTeamData(1).heroDict[1]));
    }

    [Fact]
    public void Another_artifact_is_a_change_and_so_are_items_that_the_player_has_packed()
    {
        teams.GetTeamData(1).artifactDict[1] = 31;
        teams.SetTeamArtifactInfo(1, 1, 32);
        Assert.True(teams.IsEditTeam());
        // Drops the copy with the artifact, so the last check can only be met by the items.
        teams.DeleteEditTeamData();

        // Packing one item by hand is what makes the difference: after it, the same FillItem
        // leaves a change behind.
        teams.SetTeamItemInfo(1, new() { [0] = 13 });
        teams.FillItem(1, int.MaxValue);
        Assert.True(teams.IsEditTeam());
    }

    [Fact]
    public void The_wars_attack_team_is_filled_with_heroes_who_have_not_fought()
    {
        // Hero 1 is barred from attack team 202 only, so heroes 2 and 3 fill it for a cost of 9,
        // while 201 may still use him.
        teams.SetAllianceWarAtkTeamUsedHero([1]);
        Assert.Equal([2, 3, 0, 0, 0], teams.AutoFillHeroAndTroop(202).heroDict.Values);
        Assert.Equal(1, teams.AutoFillHeroAndTroop(201).heroDict[1]);
    }

    [Fact]
    public void Another_account_inherits_no_mine_teams()
    {
        teams.SCTeamUpdate(new() { mineTeams = { 301, 302 } });
        teams.Clear();
        // The second update names no mine teams, so any id found afterwards would be left over
        // from before Clear.
        teams.SCTeamUpdate(new());
        Assert.Empty(teams.mineWarTeamList);
    }

    [Fact]
    public void Closing_the_purchase_of_teams_takes_only_bought_ones()
    {
        var sent = new SCTeamUpdate { buyTeams = [6], mineTeams = { 301 } };
        // Each team carries one item, so an item count of 0 shows which team was wiped: only the
        // bought team 6, not the ones numbered above it.
        foreach (var id in new[] { 1, 6, 201, 301 })
            sent.teams.Add(new DTeam { teamType = id, itemSns = [11] });
        teams.SCTeamUpdate(sent);
        ApplicationModel.Instance.SetSwitch([new() { switchKey = SwitchConstants.BUY_TEAM_TEAM_CLOSE, switchValue = "1" }]);
        teams.RefreshTeamAddData();
        Assert.Equal([1, 2, 3, 4, 5], EditTeamNewModel.NormalTeamList);
        Assert.Equal([1, 0, 1, 1], new[] { 1, 6, 201, 301 }.Select(id => teams.GetTeamData(id).itemList.Count));
    }

    static TeamData Team(int troop) => new(1) { heroDict = { [1] = 1 }, troopDict = { [1] = troop } };

    static HeroData Hero(int id, int element, int power, int cost) =>
        new()
        {
            ID = id,
            FightNum = power,
            TeamCost = cost,
            ConfHero = new ConfHero { relation = element, star = 3 },
        };

    /// <summary>
    /// The table number is kept apart from the basic 1 to 5: troop 21 has number 31.
    /// </summary>
    static TroopData Troop(int id, int element, int star) =>
        new()
        {
            ID = id,
            Star = star,
            ConfTroops = new ConfTroops
            {
                sn = 10 + id,
                relation = element,
                star = star,
            },
        };

    static ItemData Item(int id, int star) =>
        new()
        {
            ID = id,
            Num = 1,
            ConfItem = new ConfItem
            {
                sn = id,
                type = 1,
                star = star,
            },
        };

    static void Own(HeroModel store, params HeroData[] heroes) => store.Load([.. heroes.Select(static hero => hero.ID)], heroes);

    static void Own(TroopModel store, params TroopData[] troops) => store.Load([.. troops.Select(static troop => troop.ID)], troops);
}
