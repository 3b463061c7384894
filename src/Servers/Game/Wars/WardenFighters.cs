namespace Kettlehelm.Servers.Game;

/// <summary>
/// How the wardens of both sides attack in a war: each locks a target, fights for a minute or two and reports, some times in the
/// course of the battle.
/// </summary>
static class WardenFighters
{
    /// <summary>Against as many enemies as they are. A player who makes all six of theirs tips the scales.</summary>
    const int UsualAttacks = 4;

    /// <summary>What has happened longer ago isn't played on the map; the members get the whole war anew instead.</summary>
    const long News = 30 * Time.Second;

    const long LastCall = 10 * Time.Minute;

    /// <summary>While a member is on line, an attack that is planned within this time is made now, for them to see.</summary>
    const long MostHaste = 8 * Time.Hour;

    // Against an equal: the chance to fell them, and else what each defender loses, in percent.
    const int ChanceToFell = 35;
    const int LightestBlow = 15;
    const int HardestBlow = 90;

    /// <summary>The larger side attacks no more often than the smaller one.</summary>
    public static void Plan(War war)
    {
        foreach (var side in war.Sides)
        {
            var share = Math.Min(1, (double)war.Against(side).Fighters.Count / side.Fighters.Count);
            foreach (var warden in side.Fighters.Where(fighter => Presence.IsActive(fighter.Id)))
            {
                warden.PlannedAttacks = Math.Max(1, (int)Math.Round(UsualAttacks * share));
                PlanNext(war, warden, after: 0);
            }
        }
    }

    /// <summary>Makes the moves whose time has come, in their order.</summary>
    public static void CatchUp(World world, War war, long now)
    {
        var until = Math.Min(now, war.Round.Over);
        while (
            war.Fighters.Where(fighter => fighter.NextMove > 0).MinBy(fighter => fighter.NextMove) is { } warden && warden.NextMove <= until
        )
        {
            war.IsQuiet = warden.NextMove < now - News;
            if (war.IsQuiet)
                WarNews.ShowAnew(world, war);
            WarCourse.EndWaits(world, war, warden.NextMove);
            Move(world, war, warden, warden.NextMove);
        }
        war.IsQuiet = false;
        if (now >= war.NextShow && WarNews.Audience(world, war).Any(member => member.Session!.Line != null))
            Hasten(war, now);
    }

    static void Hasten(War war, long now)
    {
        war.NextShow = now + Dice.Between(2, 4) * Time.Minute;
        var ready = war.Fighters.Where(warden =>
            warden.NextMove > 0 && warden.NextMove < now + MostHaste && war.TargetOf(warden) == null && war.EnergyOf(warden, now) > 0
        );
        if (ready.MinBy(warden => warden.NextMove) is { } first)
            first.NextMove = Math.Min(first.NextMove, now + Dice.Between(5, 30) * Time.Second);
    }

    static void Move(World world, War war, WarFighter warden, long time)
    {
        switch (war.TargetOf(warden))
        {
            case null when warden.HasLeft:
                warden.NextMove = 0;
                break;
            case null when ChooseTarget(war, warden) is { } target:
                Hold(target, WarStatus.Locked, Dice.Between(10, 25));
                break;
            case null:
                warden.NextMove = time + Time.Hour;
                break;
            case { Status: WarStatus.Locked } target:
                warden.Attacks++;
                WarNews.Tell(world, war, warden);
                Hold(target, WarStatus.InBattle, Dice.Between(60, 120));
                WarNews.Send(world, war, new SCAttackTargetMovie { attackerId = warden.Id, defenderId = target.Id });
                break;
            case var target:
                WarCourse.Strike(world, war, warden.Id, target, Wounds(warden, target), time);
                PlanNext(war, warden, time);
                break;
        }

        void Hold(WarFighter target, WarStatus status, int seconds)
        {
            warden.NextMove = time + seconds * Time.Second;
            target.Hold(status, warden.Id, warden.NextMove + Time.Minute);
            WarNews.Tell(world, war, target);
        }
    }

    /// <summary>They leave the last enemy who stands to the players of their own side.</summary>
    static WarFighter? ChooseTarget(War war, WarFighter warden)
    {
        var own = war.Sides.Find(side => side.Fighters.Contains(warden))!;
        var free = war.Against(own).Fighters.FindAll(enemy => enemy.Status == WarStatus.Free);
        var isAwaited = own.Fighters.Exists(friend => !Population.Has(friend.Id) && war.EnergyOf(friend, warden.NextMove) > 0);
        return free.Count == 1 && isAwaited ? null : Dice.Pick(free, _ => 1);
    }

    static Func<DMatchHero, int> Wounds(WarFighter warden, WarFighter target)
    {
        var edge = Math.Clamp(Math.Sqrt((double)HeroPower.Of(warden.Heroes) / Math.Max(1, HeroPower.Of(target.Heroes))), 0.7, 1.4);
        return Dice.Percent(ChanceToFell * edge)
            ? _ => 0
            : hero => hero.hp - (int)(edge * HeroRules.Health(hero) * Dice.Between(LightestBlow, HardestBlow) / 100);
    }

    /// <summary>Each attack falls somewhere into its own part of the battle.</summary>
    static void PlanNext(War war, WarFighter warden, long after)
    {
        var round = war.Round;
        var start = Math.Max(war.Declared, round.Battle);
        var part = (round.Over - LastCall - start) / warden.PlannedAttacks;
        var time = Math.Max(after + Time.Minute, start + (long)(part * (warden.Attacks + Dice.Source.NextDouble())));
        warden.NextMove =
            warden.Attacks >= warden.PlannedAttacks ? 0
            : war.EnergyOf(warden, time) > 0 ? time
            : Math.Max(time, round.HalfTime);
    }
}
