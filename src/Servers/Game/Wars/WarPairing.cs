using Kettlehelm.Servers.Tables;

namespace Kettlehelm.Servers.Game;

/// <summary>Finds an alliance its enemy: one of about its size and score that has none yet, or else one that is made up.</summary>
static class WarPairing
{
    const int DefenceTeam = 201;
    const int Neighbours = 12;

    /// <summary>The smaller side has at least this part of the larger one's fighters.</summary>
    const double FairSize = 0.8;

    /// <summary>Null when nobody of the alliance goes to war.</summary>
    public static War? Declare(Alliance alliance, long now)
    {
        var world = alliance.World;
        var round = WarRound.At(now);
        if (Muster(alliance, round) is not { } own)
            return null;
        var war = new War
        {
            Sides = { own, FindEnemy(world, own, round) ?? WarRivals.MakeUp(world, own) },
            Declared = now,
            Stage = WarStage.Preparation,
            Skill = Dice.Pick(ConfAllianceWarSkill.array, _ => 1)?.sn ?? 0,
        };
        alliance.Get<WarGround>().War = war;
        foreach (var side in war.Sides)
        {
            side.Weigh();
            if (world.Alliance(side.Id)?.Get<WarBook>() is not { } book)
                continue;
            book.Host = alliance.Id;
            book.Round = round.Number;
            book.ShownUntil = 0;
            side.Fighters.ForEach(fighter => world.Player(fighter.Id).Get<Warrior>().Round = round.Number);
        }
        return war;
    }

    /// <summary>Whoever has chosen no defenders for the war is defended by those of the arena.</summary>
    public static List<DMatchHero> DefendersOf(Player player) =>
        Teams.Show(player, DefenceTeam) is [_, ..] chosen ? chosen : Teams.Show(player, player.Human.defendTeamId);

    static WarSide? FindEnemy(World world, WarSide own, WarRound round)
    {
        var near = world.Database.Read(
            "SELECT id FROM alliance WHERE id != $0 ORDER BY ABS(score - $1) LIMIT $2",
            static row => row.GetInt64(0),
            own.Id,
            own.Info.totalMedals + own.Info.titanScore + own.Info.warScore,
            Neighbours
        );
        foreach (var other in near.Select(world.Alliance).OfType<Alliance>().Where(other => other.Get<WarBook>().Round != round.Number))
        {
            // Its last war may still wait for its end.
            WarCourse.CatchUp(world, other.Get<WarBook>().LastWar(world), world.Now);
            if (
                Muster(other, round) is { Fighters.Count: var size } side
                && Math.Min(size, own.Fighters.Count) >= FairSize * Math.Max(size, own.Fighters.Count)
            )
                return side;
        }
        return null;
    }

    static WarSide? Muster(Alliance alliance, WarRound round)
    {
        var side = new WarSide { Info = alliance.Record.Describe(alliance.Id) };
        if (!side.Info.warOpen || side.Info.warScore < Constants.Number("ALLIANCE_WAR_NEED_WAR_SCORE", 0))
            return null;
        foreach (var member in alliance.Record.Members)
        {
            var player = alliance.World.Player(member.humanId);
            if (
                player.Human.level < Constants.Number("ALLIANCE_WAR_NEED_HUMAN_LEVEL", 1)
                || player.Get<Warrior>() is var warrior && (warrior.StaysHome || warrior.Round == round.Number)
            )
                continue;
            Alliances.Describe(player, member);
            var fighter = new WarFighter { Member = member };
            fighter.Post(DefendersOf(player));
            if (fighter.Heroes.Count > 0)
                side.Fighters.Add(fighter);
        }
        return side.Fighters.Count > 0 ? side : null;
    }
}
