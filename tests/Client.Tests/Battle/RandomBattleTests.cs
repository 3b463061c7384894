/// <summary>
/// Checks that battle randomness can be repeated and followed: RandomBattle must draw the same
/// sequence as an XRandom with the same seed, and log draws that carry a reason. The text built for
/// such a draw is checked as well.
/// </summary>
public class RandomBattleTests : ClientTest
{
    [Fact]
    public void Draws_are_counted_and_logged_with_their_reason()
    {
        BattleServerModel.Clear();
        RandomBattle.InitRandomSeed(-5);
        var same = new XRandom(-5);

        RandomBattle.GetRandomValue(10, BattleRandomType.INIT_JEWEL, 0, 0);
        RandomBattle.GetRandomValue(3, 7);
        RandomBattle.GetRandomValueRun(10);
        var last = RandomBattle.GetRandomValue(1000, BattleRandomType.RANDOM_COMBO);

        // Each entry holds the reason, the seed and the count of draws. The two middle draws have
        // no reason and leave no entry.
        Assert.Equal(
            [
                [1, -5, 1],
                [19, -5, 3],
            ],
            BattleServerModel.Instance.battleResultLogList.Select(log => log.@params)
        );
        // All three earlier draws must be repeated, logged or not, to reach the same place; the
        // range 3 to 7 corresponds to nextInt(4).
        _ = (same.nextInt(10), same.nextInt(4), same.nextInt(10));
        Assert.Equal(same.nextInt(1000), last);
    }

    [Fact]
    public void The_text_of_a_draw_names_the_values_it_has()
    {
        var reason = new BattleRandomClass(3, "target", "targetType", "allTargetSize", "isTargetNull");

        // Names are paired with values by position, and a name without a value is left out.
        Assert.Equal("3:target [targetType=5 ,allTargetSize=3]", reason.builtStr([5, 3]));
        Assert.Equal("", reason.builtStr([]));
    }
}
