/*
 * Runs the quest levels that open to a player one day after another from the day of their
 * account's creation. Enter lists the levels while the event lasts, Start checks a request and
 * begins the battle, and Settle pays a win and records the pass in BeginnerState. That record is
 * what later lists and checks read, so a level pays once.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>The event of a player's first days: its levels open day by day, counted from the day on which they came.</summary>
sealed class BeginnerQuests : EventMode
{
    public BeginnerQuests() => On<CSBeginnerQuestBattle>((player, request) => player.Send(Start(player, request)));

    public override int[] Types => [BattleType.NEWBIE_BATTLE];

    public override bool CanBreakOff(Player player, BattleState battle) => true;

    public override void Enter(Player player)
    {
        // Reckoned from the player's own creation time, so each player has their own end.
        var end = EndFor(player);
        if (player.World.Now >= end)
            return;
        var levels = ConfActiveInfo
            .array.FindAll(level => level.activeType == EventRules.BeginnerLevels)
            .ConvertAll(level => Describe(player, level));
        // Once every level is passed, the client hears nothing of the event.
        if (levels.Exists(level => !level.pass))
            player.Send(new SCBeginnerQuestInit { infos = levels, finishTime = end });
    }

    public override void Settle(Player player, BattleState battle, DBattleResult result, SCBattleResult answer)
    {
        // A defeat changes nothing, so the level can be tried again. The end isn't checked here: a
        // battle begun in time still counts.
        if (!result.isWin || ConfActiveInfo.Get(battle.Level) is not { } level)
            return;
        Reward(player, battle, answer, RewardSource.Event);
        // Must come before the update below, since Describe reads the pass from this progress.
        player.Get<BeginnerState>().Progress.Pass(level.sn);
        player.Send(new SCBeginnerQuestUpdate { infos = { Describe(player, level) } });
    }

    SCBeginnerQuestBattle Start(Player player, CSBeginnerQuestBattle request)
    {
        if (player.World.Now >= EndFor(player))
            return new() { result = false, errorCode = EventRefusal.Over };
        // The pattern also turns away levels of other events, whose numbers a client could send
        // just as well.
        if (ConfActiveInfo.Get(request.sn) is not { activeType: EventRules.BeginnerLevels } level || !MayFight(player, level))
            return new() { result = false, errorCode = EventRefusal.NotAllowed };
        return Begin<SCBeginnerQuestBattle>(
            player,
            BattleType.NEWBIE_BATTLE,
            level,
            request.teamId,
            ConfConstants.Int("NEWQUEST_QUEST_ID")
        );
    }

    static bool MayFight(Player player, ConfActiveInfo level)
    {
        var progress = player.Get<BeginnerState>().Progress;
        // A passed level is closed for good, and a reached one still waits for its day.
        return progress.HasReached(level) && !progress.Passed.Contains(level.sn) && player.World.Now >= Morning(player, level.openDay);
    }

    static DBeginnerQuestInfo Describe(Player player, ConfActiveInfo level) =>
        new()
        {
            sn = level.sn,
            activeTime = Morning(player, level.openDay),
            pass = player.Get<BeginnerState>().Progress.Passed.Contains(level.sn),
        };

    /// <summary>
    /// The end is the morning of the first day that no longer counts. Day 1 begins at the midnight
    /// after creation, so a value of 7 would leave days 0 to 6.
    /// </summary>
    static long EndFor(Player player) => Morning(player, ConfConstants.Int("NEWQUEST_DAYS"));

    /// <summary>When that day of the player begins; they came on day 0.</summary>
    static long Morning(Player player, int day) => Time.NextMidnight(player.Human.timeCreate) + (day - 1) * Time.Day;
}
