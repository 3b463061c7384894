namespace Kettlehelm.Servers.Game;

/// <summary>What happens in a war, and in which order, however long nobody has looked.</summary>
static class WarCourse
{
    public static void CatchUp(World world, War? war, long now)
    {
        if (war == null)
            return;
        var round = war.Round;
        if (war.Stage == AllianceWarStage.BattleBefore && now >= round.Battle)
            BeginBattle(world, war);
        if (war.Stage != AllianceWarStage.BattleBegan)
            return;
        WardenFighters.CatchUp(world, war, now);
        EndWaits(world, war, Math.Min(now, round.Over));
        if (now < round.Over)
            return;
        war.Stage = AllianceWarStage.BattleEnd;
        foreach (var fighter in war.Fighters.Where(fighter => fighter.Attacker != 0))
            fighter.Free();
        war.Sides.ForEach(side => WarSpoils.Share(world, war, side));
    }

    /// <summary>The fallen stand up again, and attackers who were never heard of again let go.</summary>
    public static void EndWaits(World world, War war, long time)
    {
        foreach (var fighter in war.Fighters.Where(fighter => fighter.Status != WarStatus.Free && fighter.Until <= time))
        {
            var isRevived = fighter.Status == WarStatus.Down;
            if (isRevived)
                fighter.Heal();
            fighter.Free();
            WarNews.Tell(world, war, fighter, isRevived);
        }
    }

    /// <summary>Ends an attack: the wounds stay, and the attacker gets their points.</summary>
    public static void Strike(World world, War war, long attacker, WarFighter target, Func<DMatchHero, int> healthLeft, long time)
    {
        var log = new DWarLog
        {
            attackerId = attacker,
            defenderId = target.Id,
            point = target.Suffer(healthLeft, time),
            createTime = time,
        };
        war.Logs.Add(log);
        WarNews.Tell(world, war, target);
        WarNews.Tell(world, war, log);
    }

    /// <summary>The defenders are now those of the whole war, whatever becomes of the heroes at home.</summary>
    static void BeginBattle(World world, War war)
    {
        war.Stage = AllianceWarStage.BattleBegan;
        foreach (var fighter in war.Fighters.Where(fighter => !Population.Has(fighter.Id)))
            fighter.Post(WarPairing.DefendersOf(world.Player(fighter.Id)));
        war.Sides.ForEach(side => side.Weigh());
        WardenFighters.Plan(war);
    }
}
