/// <summary>What would have helped a beaten player most.</summary>
/// <param name="Partner">The hero of whom the advice speaks, if it does.</param>
/// <param name="Colour">The colour that was missing, or 0.</param>
public sealed record DefeatReason([TextKey] string Advice, string? Partner = null, int Colour = 0)
{
    /// <summary>
    /// That of the last defeat. It is found as soon as the battle ends, while it still stands and the board may still play by itself.
    /// </summary>
    public static DefeatReason Last { get; private set; } = new("defeat_advice_grow");

    static BattleManager Battle => BattleManager.Instance;

    /// <summary>How often a hero has cast in the whole battle.</summary>
    static int Casts =>
        BattleServerModel.Instance.dBattleResult?.waves.Sum(static wave =>
            wave.events.Count(static input => input.eventType == BattleEventType.Skill_New)
        )
        ?? 0;

    public static void Find()
    {
        var heroes = Battle.battleInfo!.heros.OfType<BattleHeroData>().ToList();
        // Only a clock ends a battle from outside that nobody has fled from.
        if (Battle.Interruption != null)
            Last = new("defeat_advice_time");
        else if (heroes.Find(static hero => hero.confHero.IsExpCard) is { } partner)
            Last = new("defeat_advice_partner", partner.confHero.name);
        else if (EditTeamNewModel.Instance.HasRoom(BattleServerModel.Instance.curBattleTeamId))
            Last = new("defeat_advice_room");
        else if (!Match3Manager.isAutoBattle && heroes.Count(static hero => hero.isFullPower()) > Casts)
            Last = new("defeat_advice_skills");
        else if (MissingColour(heroes) is > 0 and var colour)
            Last = new("defeat_advice_colour", Colour: colour);
        else
            Last = new("defeat_advice_grow");
    }

    /// <summary>The colour that beats most of the enemies left, if no hero has it; else 0.</summary>
    static int MissingColour(List<BattleHeroData> heroes)
    {
        var foes = Battle.aliveEnemys.CountBy(static foe => foe.relation).ToList();
        if (foes.Count == 0)
            return 0;
        var theirs = foes.MaxBy(static colour => colour.Value).Key;
        var strong = ConfRelation.array.FirstOrDefault(row => row.relationData.ElementAtOrDefault(theirs - 1) > 0)?.sn ?? 0;
        return heroes.Exists(hero => hero.relation == strong) ? 0 : strong;
    }
}
