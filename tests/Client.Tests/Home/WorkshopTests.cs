/*
 * Checks the prices and countdowns of the forges and the choice of heroes for errands. The forge
 * tests feed server answers to CraftModel and move the server clock with LoadServerTime, so time
 * left follows from the two together. Answers that also raise a message leave it in the error
 * list, which the test has to take. The errand tests work on heroes made by Hero.
 */
using msg;
using static DispatchConditionType;

public sealed class WorkshopTests : RosterTest
{
    /// <summary>
    /// In seconds, while LoadServerTime takes milliseconds; hence the factor 1000L, which also
    /// keeps the product out of int range.
    /// </summary>
    const int Now = 1_700_000_000;

    static CraftModel Forges => CraftModel.Instance;

    /// <summary>
    /// The full price is scaled by the time left and rounded up: 3 * 5 * 9 / 12 = 11.25 costs 12,
    /// and 10 * 45 / 60 = 7.5 costs 8. Time below zero costs nothing.
    /// </summary>
    [Theory]
    [InlineData(3, 5, 9, 12, 12)]
    [InlineData(1, 10, 45, 60, 8)]
    [InlineData(1, 10, -3, 60, 0)]
    public void A_finish_costs_the_share_of_the_time_left(int units, int price, int left, int all, int gems) =>
        Assert.Equal(gems, WorkshopModel.GetBuildingSkipCost(units, price, left, all));

    [Fact]
    public void A_research_is_nobody_elses_until_it_is_taken_and_then_counts_in_every_forge_and_leaves_their_countdowns_alone()
    {
        PlayerInfoModel.Instance.LoadServerTime(Now * 1000L);
        Forges.SCBuildingCraft(
            new()
            {
                building = new() { buildingId = 1 },
                researchId = 2,
            }
        );
        Forges.SCBuildingCraft(
            new()
            {
                building = new() { buildingId = 2 },
                buildId = 1,
                leftTime = 100_000,
            }
        );
        // A minute passes for both forges, so the second has 100,000 - 60,000 = 40,000
        // milliseconds left. Taking the research from the first must not start that countdown
        // again.
        PlayerInfoModel.Instance.LoadServerTime((Now + 60) * 1000L);
        Assert.True(Forges.IsResearching(2));

        Forges.SCCraftDrawResearchItem(new() { success = true, craftSn = 2 });

        Assert.Contains("1703", Assert.Single(TakeErrors()));
        Assert.False(Forges.IsResearching(2) || Forges.IsWorking(1));
        Assert.True(Forges.IsResearchComplete(2, 2));
        Assert.Equal(40_000, Forges.GetBuildingRemianTime(2));
    }

    [Fact]
    public void A_unit_whose_time_is_over_counts_and_costs_nothing_until_the_server_calls_it_finished()
    {
        var formula = Forges.Formula(1)!;
        PlayerInfoModel.Instance.LoadServerTime(Now * 1000L);
        // UnitSeconds * 3000 milliseconds is time for exactly three units.
        Forges.SCBuildingCraft(
            new()
            {
                building = new() { buildingId = 1 },
                unlockIds = [formula.Sn],
                buildId = formula.Sn,
                leftTime = formula.UnitSeconds * 3000L,
            }
        );
        PlayerInfoModel.Instance.LoadServerTime((Now + formula.UnitSeconds) * 1000L);
        var row = new CraftData();
        row.SetCraftData(Forges.GetBuildingCraft(1)!, 1, formula);
        // One unit's time is over but the server hasn't reported it: it still counts among the 3,
        // while only 2 are paid for.
        Assert.Equal((3, formula.UnitSkipCost * 2), (row.Units, row.SkipCost));
        Assert.Equal(row.SkipCost, Forges.GetBuildingSkipCost(1));

        Forges.SCCraftAddItem(new() { buildingId = 1, itemCount = 1 });

        // The row wasn't set again, so it has to follow the forge's data by itself.
        Assert.Equal((2, formula.UnitSkipCost * 2), (row.Units, row.SkipCost));
        PlayerInfoModel.Instance.LoadServerTime((Now + formula.UnitSeconds * 2) * 1000L);
        Forges.SetCraftDrawItem(new() { buildingId = 1, num = 1 });
        Assert.Contains("1705", Assert.Single(TakeErrors()));
        row.SetCraftData(Forges.GetBuildingCraft(1)!, 1, formula);
        Assert.Equal((2, formula.UnitSkipCost), (row.Units, row.SkipCost));
    }

    /// <summary>
    /// The step is the index of the highest threshold reached: 200 reaches index 1, 900 stays at
    /// the last index 2, and 99, below them all, still gives 0.
    /// </summary>
    [Theory]
    [InlineData(99, 0)]
    [InlineData(200, 1)]
    [InlineData(900, 2)]
    public void Stronger_heroes_bring_more_home_from_an_errand(int power, int step) =>
        Assert.Equal(step, ErrandRules.Step(new() { power = [100, 200, 300] }, power));

    [Fact]
    public void The_automatic_choice_gives_each_condition_of_a_type_a_hero_of_its_own()
    {
        var red = Hero(star: 5, relation: 1);
        var green = Hero(star: 3, relation: 2);
        var blue = Hero(star: 2, relation: 3);

        Assert.Equal([red], Choose(1, (Relation, 1), (Star, 4)));
        // One hero may meet conditions of different types, but two Star conditions need two
        // heroes, and there is one place.
        Assert.Empty(Choose(1, (Star, 5), (Star, 3)));
        Assert.Equal([red, green], Choose(2, (Star, 3), (Star, 5)));
        // Blue meets the condition and red fills the free place.
        Assert.Equal([red, blue], Choose(2, (Relation, 3)));
        Assert.Empty(Choose(4));

        // Red is now away on another errand, so the choice for three stars falls on green.
        DispatchModel.Instance.InitTaskList(
            new()
            {
                doingTaskInfo =
                [
                    new()
                    {
                        taskSn = ConfDispatchTask.array[0].sn,
                        itemSn = [1],
                        itemCnt = [1],
                        heroId = [red.ID],
                    },
                ],
            }
        );
        Assert.Equal([green], Choose(1, (Star, 3)));

        static List<HeroData> Choose(int places, params (DispatchConditionType Type, int Value)[] asked)
        {
            var task = new DispatchTask(new() { heronum = places });
            task.InitCondition([.. asked.Select(one => (int)one.Type)], [.. asked.Select(one => one.Value)]);
            // GetHeroGroup takes no task; it reads the one set here.
            DispatchModel.Instance.UIModel.CurrentTask = task;
            return DispatchModel.Instance.GetHeroGroup();
        }
    }
}
