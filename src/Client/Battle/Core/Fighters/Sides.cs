/// <summary>The two sides of the current battle, for rules that are the same for both.</summary>
public static class Sides
{
    /// <summary>The living and the dead, in the side's order.</summary>
    public static IEnumerable<BattleHuman> All(bool enemies) => CurrentBattle.Driver.Side(enemies);

    /// <summary>A new list of those who have hit points.</summary>
    public static List<BattleHuman> Living(bool enemies) => [.. All(enemies).Where(static fighter => fighter.getHp() > 0)];

    /// <summary>For a death outside the rounds' own attacks: if it has emptied a side, the battle must go on from here.</summary>
    public static void EndGameFun()
    {
        if (CurrentBattle.Driver.battleInfo is { } model && (model.IsRoundOver() || !model.IsHaveAliveHero()))
            CurrentBattle.Driver.endRound();
    }
}
