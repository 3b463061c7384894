/*
 * Settles a finished war for one side at a time. Share rolls each player's reward and stores it as
 * a result, which TakeReward hands over later, and then lets FillChest credit the attackers. When
 * the chest is full, FillChest turns the points in the alliance's book into a percentage per
 * player, and OpenChest draws rewards by that percentage. WarCourse calls Share after the war has
 * reached BattleEnd, a stage that keeps it from being settled twice.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>What a war brings: a reward for everybody who has attacked, and points for the alliance's chest.</summary>
static class WarSpoils
{
    /// <summary>A chest gives its drop once for each such part of it, begun, that the player has fought for.</summary>
    const int PercentPerDraw = 25;

    /// <summary>
    /// War score for each point that goes into the chest. WarPairing reads that score to admit an
    /// alliance to war and to find enemies near it.
    /// </summary>
    const int ScorePerChestPoint = 10;

    public static int FullChest => ConfConstants.Int("ALLIANCE_WAR_CHEST_MAX_NUMBER");

    public static void Share(World world, War war, WarSide side)
    {
        if (world.Alliance(side.Id) is not { } alliance)
            return;
        var outcome = war.OutcomeFor(side);
        var drop = For(outcome, ConfConstants.Ints("ALLIANCE_WAR_DROPS"));
        // Who has left gets no reward, and their attacks don't count for the chest either.
        var fighters = side.Fighters.FindAll(fighter => !fighter.HasLeft);
        foreach (var fighter in fighters.Where(fighter => !Population.Has(fighter.Id)))
        {
            var player = world.Player(fighter.Id);
            // Hands over a result still waiting from an earlier war, which the next assignment
            // would overwrite.
            TakeReward(player);
            // The drop is rolled now but granted only by TakeReward, so players who are away lose
            // nothing. Without an attack the result still tells how the war ended, with no drop.
            var result = player.Get<WarriorState>().Result = new SCLeagueWarReward
            {
                winStatus = (int)outcome,
                dropInfo = fighter.Attacks > 0 ? Rewards.Roll(drop) : null,
                infos = { Describe(war, side), Describe(war, war.Against(side)) },
            };
            world.Listener(player.Id)?.Send(result);
        }
        // Fighters from Population count here, so their attacks alone can bring the alliance its
        // points, though they get no share themselves.
        var active = fighters.FindAll(fighter => fighter.Attacks > 0);
        if (active.Count == 0)
            return;
        FillChest(alliance, active, For(outcome, ConfConstants.Ints("ALLIANCE_WAR_CHEST_ADD_NUMBER")));
        if (war.PointsOf(side) > 0)
            AllianceChat.Praise(alliance, "WarAttacker", side.Fighters.Select(fighter => (fighter.Member.name, war.PointsOf(fighter))));
    }

    /// <summary>Gives the player what their last war has brought; false when nothing waits for them.</summary>
    public static bool TakeReward(Player player)
    {
        var warrior = player.Get<WarriorState>();
        if (warrior.Result is not { } result)
            return false;
        // Cleared before the grant, so that a second call finds nothing to give.
        warrior.Result = null;
        if (result.dropInfo != null)
            Rewards.GrantOrSend(player, result.dropInfo, RewardSource.AllianceWar);
        // True even for a result without a drop, since it has been used up all the same.
        return true;
    }

    public static SCObtainChestReward OpenChest(Player player)
    {
        var chests = player.Get<WarriorState>().Chests;
        if (chests is not [var share, ..])
            return new SCObtainChestReward { result = false };
        chests.RemoveAt(0);
        var reward = new DDropInfo();
        // A share of 60 draws at 0, 25 and 50, so three times; 25 draws once, and 0 not at all.
        for (var part = 0; part < share; part += PercentPerDraw)
            reward.Join(Rewards.Roll(ConfConstants.Int("ALLIANCE_WAR_CHEST_DROP")));
        Rewards.Grant(player, reward, RewardSource.AllianceWar);
        return new SCObtainChestReward
        {
            result = true,
            dropInfo = reward,
            joinPercent = share,
        };
    }

    static void FillChest(Alliance alliance, List<WarFighter> fighters, int points)
    {
        var book = alliance.Get<WarState>();
        // The points depend on the outcome, not on the number of attackers, and each attacker is
        // credited with all of them. With 50 points and three attackers the chest grows by 50 and
        // every one of the three shares by 50.
        book.Chest += points;
        foreach (var fighter in fighters.Where(fighter => !Population.Has(fighter.Id)))
            book.Shares[fighter.Id] = book.Shares.GetValueOrDefault(fighter.Id) + points;
        alliance.Record.Settings.warScore += ScorePerChestPoint * points;
        alliance.Tell(new DLeagueUpdateInfo());
        if (book.Chest < FullChest)
            return;
        // Divides by what the chest really holds, which may be more than a full one: 70 points out
        // of 210 give 33 percent, rounded down.
        foreach (var (player, share) in book.Shares)
            alliance.World.Player(player).Get<WarriorState>().Chests.Add(100 * share / book.Chest);
        // Only after the percentages are stored may the book be emptied. Points beyond a full
        // chest aren't carried over.
        book.Shares.Clear();
        book.Chest = 0;
    }

    /// <summary>A side with its best attacker.</summary>
    static DLeagueWarRewardInfo Describe(War war, WarSide side)
    {
        // The energy is taken at the end of the battle, so it doesn't matter how late the war is
        // settled.
        var info = new DLeagueWarRewardInfo
        {
            leagueId = side.Id,
            name = side.Info.name,
            banner = side.Info.banner,
            bannerBackgroud = side.Info.bannerBackgroud,
            point = war.PointsOf(side),
            energy = side.Fighters.Sum(fighter => war.EnergyOf(fighter, war.Round.Over)),
        };
        // A side without points names no best attacker. Among equals the first in the list is
        // taken, and those who have left are considered too.
        if (info.point > 0 && side.Fighters.MaxBy(war.PointsOf) is { Member: var member } best)
        {
            info.humanId = member.humanId;
            info.humanName = member.name;
            info.humanPoint = war.PointsOf(best);
            info.imageId = member.imageId;
            info.avatarInfo = member.avatarInfo;
            info.medal = member.medal;
            info.level = member.level;
        }
        return info;
    }

    /// <param name="values">For a victory, a draw and a defeat.</param>
    static int For(WarOutcome outcome, int[] values) =>
        values[
            outcome == WarOutcome.Victory ? 0
            : outcome == WarOutcome.Draw ? 1
            : 2
        ];
}
