/*
 * Checks which fighters selectTargets and selectFriends return for each kind of target, using the
 * five heroes prepared by Team. The positions found are joined into a string and matched against a
 * regular expression, so a dot or a class stands for a random pick. The number of draws is
 * compared too, because an extra draw would shift the later results of a battle with the same
 * seed.
 */
using static ImpactType;
using static SelectTargetType;

public sealed class TargetTests : ArenaTest
{
    [Theory]
    [InlineData(SELECT_ENEMY_ONE, 2, "2", 0)]
    [InlineData(SELECT_ENEMY_NEAR_HALF, 2, "213", 0)]
    [InlineData(SELECT_ENEMY_NEAR_ONE, 4, "43", 0)]
    [InlineData(SELECT_ENEMY_ALL, 2, "1234", 0)]
    [InlineData(SELECT_HP_HIGH, 0, "1", 0)]
    [InlineData(SELECT_HP_LOW, 0, "3", 0)]
    [InlineData(SELECT_HP_LOW, 2, "2", 0)]
    [InlineData(SELECT_POW_HIGH, 0, "4", 0)]
    [InlineData(SELECT_POW_LOW, 0, "1", 0)]
    [InlineData(SELECT_BLUE, 2, "3", 0)]
    [InlineData(SELECT_GOLD, 2, "", 0)]
    [InlineData(TWO_SIDE_HIT, 2, "14", 0)]
    [InlineData(STUNED_HIT, 0, "", 1)]
    [InlineData(SELECT_MINE_ALL, 2, "", 0)]
    [InlineData(RANDOM_HIT_ADDBUFF, 3, "3", 0)]
    [InlineData(RANDOM_HIT_ADDBUFF, 2, "24", 1)]
    [InlineData(RANDOM_HIT_HAVE_MINION, 3, "3", 0)]
    [InlineData(RANDOM_HIT_HAVE_MINION, 1, "1.", 3)]
    [InlineData(RANDOM_HIT, 2, "2...", 6)]
    [InlineData(RANDOM_OTHER_TARGET, 2, "[134]", 1)]
    [InlineData(RANDOM_SELECT_FIVE, 2, "2....", 4)]
    [InlineData(RANDOM_SELECT_FIVE, 0, ".....", 5)]
    public void Opponents_are_found_by_kind(int kind, int chosen, string positions, int draws)
    {
        // A chosen of 0 asks for index -1, which gives null: no target was picked. For the random
        // kinds data1 is a chance of 100% and data2 the 3 extra hits, so RANDOM_HIT gives "2" and
        // three more.
        var found = BattleUtils.selectTargets(Team(), Heroes.ElementAtOrDefault(chosen - 1), kind, Row(HURT, data1: 100, data2: 3));

        Assert.Matches($"^{positions}$", string.Concat(found.Select(static fighter => fighter.position)));
        Assert.Equal(draws, Draws.Length);
    }

    /// <summary>
    /// The caster is hero 4. ALL_FRIEND leaves him out, and SELECT_MINE_NEAR with onlyDead gives
    /// him and the dead 5 instead of the living 3.
    /// </summary>
    [Theory]
    [InlineData(SELECT_ENEMY_ONE, false, ".")]
    [InlineData(SELECT_MINE_ONE, false, "4")]
    [InlineData(MATCH3, false, "4")]
    [InlineData(SELECT_MINE_NEAR, false, "43")]
    [InlineData(SELECT_MINE_NEAR, true, "45")]
    [InlineData(SELECT_MINE_ALL, false, "1234")]
    [InlineData(SELECT_GREEN, false, "2")]
    [InlineData(ALL_FRIEND, false, "123")]
    [InlineData(HAVE_BUFF_GROUP139, false, "2")]
    [InlineData(LESS_50P_HP, false, "3")]
    [InlineData(SELECT_HP_LOW, false, "")]
    public void Friends_are_found_by_kind(int kind, bool onlyDead, string positions) =>
        Assert.Matches(
            $"^{positions}$",
            string.Concat(BattleUtils.selectFriends(Team(), Heroes[3], kind, onlyDead).Select(static h => h.position))
        );

    [Fact]
    public void Without_candidates_no_kind_finds_anybody_or_draws()
    {
        // The loop relies on RANDOM_SELECT_FIVE having the highest number; a kind numbered above
        // it would go untested.
        for (var kind = 0; kind <= RANDOM_SELECT_FIVE; kind++)
        {
            Assert.Empty(BattleUtils.selectTargets([], null, kind, Row(HURT, data1: 100)));
            Assert.Empty(BattleUtils.selectFriends([], null, kind, true));
        }
        Assert.Empty(Draws);
    }

    /// <summary>1 has a minion, 2 and 4 a buff, 3 little health, 4 power; 5 is dead.</summary>
    List<BattleHuman> Team()
    {
        Summon(Hero);
        Give(Heroes[1], Buff(ATK_BUFF, change: static row => row.buffGroup = 139));
        Give(Heroes[3], Buff(ATK_BUFF));
        // 500 is exactly half and 499 just below it, so LESS_50P_HP must find 3 but not 2.
        Heroes[1].hp = 500;
        Heroes[2].hp = 499;
        Heroes[3].power = 1;
        Heroes[4].hp = 0;
        return Model.getAliveHerosHuman();
    }
}
