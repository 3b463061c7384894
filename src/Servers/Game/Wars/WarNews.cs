/*
 * Turns the state of a war into messages for the clients. Show sends one player the whole picture,
 * chest included, while the two Tell methods pass on a single change, so callers alter the war
 * first and tell afterwards. Both ways build their content with the same Describe methods. Log
 * entries and point totals go to the Audience, a changed fighter to the alliances themselves, and
 * a quiet war passes on no changes at all.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>What the clients hear of a war.</summary>
static class WarNews
{
    /// <summary>Everything, as this member sees it.</summary>
    public static void Show(Player player, Alliance alliance, War? war)
    {
        var warrior = player.Get<WarriorState>();
        var now = player.World.Now;
        var round = WarRound.At(now);
        var gathersUntil = WarPairing.GathersUntil(alliance);
        // Gathering matters only if it outlasts the start of the preparation but leaves time to
        // declare. With Over at hour 48 the last declaration is at hour 42: an alliance founded at
        // hour 30 gathers until 31, one founded at 41.5 would be ready too late and sees a failed
        // matching instead.
        var isGathering = war == null && gathersUntil > Math.Max(now, round.Preparation) && gathersUntil < round.LastDeclaration;
        // The stage follows the clock, not war.Stage, which moves on only when somebody catches up
        // with the war. Gathering is tested first, or a missing war would already count as a
        // failure.
        var stage =
            isGathering ? AllianceWarStage.MatchBefore
            : war == null && now >= round.Preparation ? AllianceWarStage.MatchingFailure
            : round.StageAt(now);
        // EndOf has no case for MatchingFailure and falls through to End, so a failed matching
        // counts down to the end of the round.
        var all = new SCLeagueWarInit
        {
            joinWar = !warrior.StaysHome,
            warStatus = (int)stage,
            nextTime = isGathering ? gathersUntil : round.EndOf(stage),
        };
        (all.warChestAmount, all.warChestComplete, all.joinPoint) = ChestOf(player, alliance);
        if (war != null)
        {
            var own = war.Side(alliance.Id);
            // Built from the first side's id, whichever side is looking, so both get the same
            // value for the same war and round.
            all.battleUID = $"{war.Sides[0].Id}-{round.Number}";
            all.skillId = war.Skill;
            all.nextCoverTime = round.HalfTime;
            all.logs = [.. war.Logs];
            // Until the battle begins the enemy's description comes without its grids; a player's
            // own side is complete in every stage.
            all.warInfos = war.Sides.ConvertAll(side =>
                Describe(player.World, war, side, isSeen: side == own || stage != AllianceWarStage.BattleBefore)
            );
            // Find passes over fighters who have left, so they become spectators like those who
            // never took part.
            if (own.Find(player.Id) is { } fighter)
            {
                // Attacks that are left over count for nothing once the battle has ended.
                all.energy = stage == AllianceWarStage.BattleEnd ? 0 : war.EnergyOf(fighter, now);
                all.heroRecord = fighter.SpentHeroes;
            }
            else
                all.spectator = true;
            if (stage == AllianceWarStage.BattleEnd)
                all.winStatus = (int)war.OutcomeFor(own);
        }
        player.Send(all);
        // Open windows look again only after an update.
        if (player.IsListening)
            player.Send(new SCLeagueWarUpdate());
    }

    public static void ShowChest(Player player, Alliance alliance)
    {
        // Carries the chest alone and leaves warInfoChange unset, as neither points nor grids have
        // moved.
        var news = new SCLeagueWarUpdate();
        (news.warChestAmount, news.warChestComplete, news.joinPoint) = ChestOf(player, alliance);
        player.Send(news);
    }

    /// <summary>A fighter has changed. Before the battle only their own side may know.</summary>
    public static void Tell(World world, War war, WarFighter fighter, bool isRevived = false)
    {
        // Checked before anything is described, so a quiet war costs no work here.
        if (war.IsQuiet)
            return;
        var grid = Describe(world, war, fighter);
        grid.resurgenceMovie = isRevived;
        // From BattleBegan on both sides hear of it; a side whose alliance can't be found is
        // skipped.
        foreach (var side in war.Sides.Where(side => war.Stage != AllianceWarStage.BattleBefore || side.Fighters.Contains(fighter)))
            world.Alliance(side.Id)?.Send(new SCUpdateWarGrid { grids = { grid } });
    }

    /// <summary>An attack is over, and the points have moved.</summary>
    public static void Tell(World world, War war, DWarLog log)
    {
        if (war.IsQuiet)
            return;
        // Both totals go out together, although one blow raises only one of them.
        var points = war.Sides.ConvertAll(side => new DLeagueWarInfo { leagueId = side.Id, warPoint = war.PointsOf(side) });
        Send(world, war, new SCLeagueWarUpdate { warInfoChange = true, warInfos = points });
        // The log comes last: the update would end its explosion, and the attacker is back on the map only after the result.
        foreach (var member in Audience(world, war))
            member.SendAfterUpdates(new SCAddWarLog { addLogs = { log } });
    }

    public static void Send(World world, War war, msg_base message)
    {
        // Needs no check for a quiet war, because Audience is empty then.
        foreach (var member in Audience(world, war))
            member.Send(message);
    }

    /// <summary>The members of both sides who must hear of changes, spectators too.</summary>
    public static IEnumerable<Player> Audience(World world, War war) =>
        war.IsQuiet ? [] : war.Sides.SelectMany(side => world.Alliance(side.Id)?.Listeners ?? []);

    /// <summary>Both sides get everything again when their war is looked at next.</summary>
    public static void ShowAnew(World world, War war) => war.Sides.ForEach(side => world.Estate(side.Id).Get<WarState>().ShownUntil = 0);

    /// <summary>A full chest stays in sight until the player has opened it, though the alliance fills the next one already.</summary>
    static (int Amount, bool IsComplete, int Share) ChestOf(Player player, Alliance alliance)
    {
        var book = alliance.Get<WarState>();
        // The oldest unopened chest wins over the one being filled. With a full chest of 200 and a
        // stored 30 percent the player sees 200, complete, and 60 as their share; without one, the
        // alliance's current amount and their own points in it, or 0.
        return player.Get<WarriorState>().Chests is [var percent, ..]
            ? (WarSpoils.FullChest, true, WarSpoils.FullChest * percent / 100)
            : (book.Chest, false, book.Shares.GetValueOrDefault(player.Id));
    }

    /// <summary>
    /// The points are told even when isSeen is false; only the grids are held back.
    /// </summary>
    static DLeagueWarInfo Describe(World world, War war, WarSide side, bool isSeen) =>
        new()
        {
            leagueId = side.Id,
            name = side.Info.name,
            banner = side.Info.banner,
            bannerBackgroud = side.Info.bannerBackgroud,
            warPoint = war.PointsOf(side),
            gridChange = true,
            grids = isSeen ? side.Fighters.ConvertAll(fighter => Describe(world, war, fighter)) : [],
        };

    /// <summary>
    /// A fighter from Population counts as online only while they have a target. The health is
    /// given beside each hero as well as in it, and the time of standing up only for the fallen,
    /// since Until also serves the other holds.
    /// </summary>
    static DWarGrid Describe(World world, War war, WarFighter fighter) =>
        new()
        {
            humanId = fighter.Id,
            name = fighter.Member.name,
            imageId = fighter.Member.imageId,
            medal = fighter.Member.medal,
            rank = fighter.Member.rank,
            level = fighter.Member.level,
            joinTime = fighter.Member.joinTime,
            avatarInfo = fighter.Member.avatarInfo,
            online = Presence.IsOnline(world, fighter.Id) || Population.Has(fighter.Id) && war.TargetOf(fighter) != null,
            heroChange = true,
            heros = fighter.Heroes.ConvertAll(hero => new DWarGridHero { hero = hero, hp = hero.hp }),
            currentPoint = fighter.Points,
            bonusPoint = fighter.Bonus,
            status = (int)fighter.Status,
            resurgenceTime = fighter.Status == WarStatus.Down ? fighter.Until : 0,
            targetId = fighter.Attacker,
            energy = war.EnergyOf(fighter, world.Now),
            leaveLeague = fighter.HasLeft,
        };
}
