namespace Kettlehelm.Servers.Game;

/// <summary>
/// Finds an alliance its enemy among those that have none yet: other players of about its size and score or, else, the wardens
/// who can field the most even team.
/// </summary>
static class WarPairing
{
    public const int DefenceTeam = (int)TeamType.AllianceBattleDefTeam;
    const int Neighbours = 30;
    const int FewestWardens = 3;

    /// <summary>The smaller side has at least this part of the larger one's fighters.</summary>
    const double FairSize = 0.8;

    /// <summary>Wardens who match this much worse than the best may be drawn all the same, so that the enemy changes.</summary>
    const double Variety = 0.15;

    /// <summary>Null when nobody of the alliance goes to war, or nobody against it.</summary>
    public static War? Declare(Alliance alliance, long now)
    {
        var world = alliance.World;
        var round = WarRound.At(now);
        if (Muster(alliance, round) is not { } own || FindEnemy(world, own, round) is not { } enemy)
            return null;
        var war = new War
        {
            Sides = { own, enemy },
            Declared = now,
            Stage = AllianceWarStage.BattleBefore,
            Skill = Dice.Pick(ConfAllianceWarSkill.array, _ => 1)?.sn ?? 0,
        };
        alliance.Get<WarGroundState>().War = war;
        foreach (var side in war.Sides)
        {
            // As among players, there is one who hasn't filled their defence.
            var careless = side.Fighters.Where(fighter => Population.Has(fighter.Id)).MinBy(fighter => fighter.Member.level);
            careless?.Heroes.RemoveAll(hero => hero.position == WardenTeams.Places);
            side.Weigh();
            Enlist(world.Alliance(side.Id)!, side, alliance.Id, round);
        }
        return war;
    }

    /// <summary>A new alliance waits for its friends before its first war: who joins during one only watches.</summary>
    public static long GathersUntil(Alliance alliance) => alliance.Record.Settings.createTime + Time.Hour;

    /// <summary>Whoever has chosen no defenders for the war is defended by those of the arena.</summary>
    public static List<DMatchHero> DefendersOf(Player player) =>
        Teams.Show(player, DefenceTeam) is [_, ..] chosen ? chosen : Teams.Show(player, player.Human.defendTeamId);

    static void Enlist(Alliance alliance, WarSide side, long host, WarRound round)
    {
        alliance.UpdateMembers();
        var book = alliance.Get<WarState>();
        book.Host = host;
        book.Round = round.Number;
        book.ShownUntil = 0;
        foreach (var player in alliance.Players)
        {
            var warrior = player.Get<WarriorState>();
            if (side.Find(player.Id) != null)
                warrior.Round = round.Number;
            else if (warrior is { StaysHome: true, IsReminded: false })
            {
                warrior.IsReminded = true;
                Alliances.Notify(player, AllianceNotice.LeftOutOfWar);
            }
        }
    }

    static WarSide? FindEnemy(World world, WarSide own, WarRound round)
    {
        var near = world.Database.Read(
            "SELECT id FROM alliance WHERE id != $0 ORDER BY ABS(score - $1) LIMIT $2",
            static row => row.GetInt64(0),
            own.Id,
            own.Info.totalMedals + own.Info.titanScore + own.Info.warScore,
            Neighbours
        );
        var wardens = new List<WarSide>();
        foreach (var other in near.Select(world.Alliance).OfType<Alliance>().Where(other => other.Get<WarState>().Round != round.Number))
        {
            // Its last war may still wait for its end.
            WarCourse.CatchUp(world, other.Get<WarState>().LastWar(world), world.Now);
            if (Muster(other, round) is not { Fighters.Count: var size } side)
                continue;
            if (!other.Players.Any())
                wardens.Add(LineUp(side, own));
            else if (Math.Min(size, own.Fighters.Count) >= FairSize * Math.Max(size, own.Fighters.Count))
                return side;
        }
        return wardens.MinBy(side => Mismatch(side, own) + Variety * Dice.Source.NextDouble());
    }

    /// <summary>For each of their enemies the wardens field the one who is most like them; the others stay home.</summary>
    static WarSide LineUp(WarSide wardens, WarSide against)
    {
        var side = new WarSide { Info = wardens.Info };
        for (var i = 0; i < Math.Max(FewestWardens, against.Fighters.Count); i++)
        {
            var power = PowerOf(against.Fighters[i % against.Fighters.Count]);
            if (wardens.Fighters.Except(side.Fighters).MinBy(warden => Math.Abs(PowerOf(warden) - power)) is { } match)
                side.Fighters.Add(match);
        }
        return side;
    }

    static double Mismatch(WarSide side, WarSide own) =>
        Math.Abs(Math.Log(side.Fighters.Average(PowerOf) / own.Fighters.Average(PowerOf)))
        + 3.0 * Math.Max(0, own.Fighters.Count - side.Fighters.Count) / own.Fighters.Count;

    static double PowerOf(WarFighter fighter) => Math.Max(1, HeroPower.Of(fighter.Heroes));

    static WarSide? Muster(Alliance alliance, WarRound round)
    {
        var side = new WarSide { Info = alliance.Record.Describe(alliance.Id) };
        if (
            !side.Info.warOpen
            || side.Info.warScore < ConfConstants.Int("ALLIANCE_WAR_NEED_WAR_SCORE")
            || alliance.World.Now < GathersUntil(alliance)
        )
            return null;
        foreach (var member in alliance.Record.Members)
        {
            var player = alliance.World.Player(member.humanId);
            if (!IsWilling(player, round))
                continue;
            var fighter = new WarFighter { Member = member };
            fighter.Post(DefendersOf(player));
            if (fighter.Heroes.Count > 0)
                side.Fighters.Add(fighter);
        }
        return side.Fighters.Count > 0 ? side : null;
    }

    static bool IsWilling(Player player, WarRound round) =>
        (player.Warden?.Level ?? player.Human.level) >= ConfConstants.Int("ALLIANCE_WAR_NEED_HUMAN_LEVEL")
        && (player.Warden != null || player.Get<WarriorState>() is { StaysHome: false } warrior && warrior.Round != round.Number);
}
