/// <summary>The two sides of the current battle, for rules that are the same for both.</summary>
public static class Sides
{
    /// <summary>The living and the dead, in the side's order.</summary>
    public static IEnumerable<BattleHuman> All(bool enemies) =>
        enemies ? CurrentBattle.Model.getAllEnemies() : CurrentBattle.Model.GetAllHerosData().OfType<BattleHuman>();

    /// <summary>A new list of those who have hit points.</summary>
    public static List<BattleHuman> Living(bool enemies) =>
        enemies ? CurrentBattle.Model.getAliveEnemiesHuman() : CurrentBattle.Model.getAliveHerosHuman();

    /// <summary>For a death outside the rounds' own attacks: if it has emptied a side, the battle must go on from here.</summary>
    public static void EndGameFun()
    {
        if (CurrentBattle.Driver.battleInfo is { } model && (model.IsRoundOver() || !model.IsHaveAliveHero()))
            CurrentBattle.Driver.endRound();
    }
}
