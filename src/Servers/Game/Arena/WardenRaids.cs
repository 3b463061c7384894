using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>Once a player's watchtower stands, wardens of equal strength raid them a few times a day, and every other one wins.</summary>
sealed class WardenRaids : Domain
{
    const int ShortestPause = 4 * 60;
    const int LongestPause = 10 * 60;

    /// <summary>Who has been away for longer finds no more raids than these days have brought.</summary>
    const long LongestCatchUp = 2 * Time.Day;

    /// <summary>They take this part of what a player would, as they come so often.</summary>
    const int Modesty = 4;

    public static void KeepAway(Player player) => player.Get<WardenRaidState>().Next = long.MaxValue;

    public static void RaidNow(Player player, bool isWon)
    {
        Raid(player, player.World.Now, isWon);
        player.Get<WardenRaidState>().Next = player.World.Now + Pause();
    }

    public override void Enter(Player player) => Tick(player);

    public override void Tick(Player player)
    {
        var plan = player.Get<WardenRaidState>();
        var now = player.World.Now;
        if (plan.Next == 0)
        {
            if (player.Get<HomeState>().RowsOf(eBuildingType.Watchtower).Any(row => row.level > 0))
                plan.Next = now + Pause();
            return;
        }
        for (plan.Next = Math.Max(plan.Next, now - LongestCatchUp); plan.Next <= now; plan.Next += Pause())
            Raid(player, plan.Next, isWon: Dice.Percent(50));
    }

    static long Pause() => Dice.Between(ShortestPause, LongestPause) * Time.Minute;

    static void Raid(Player player, long time, bool isWon)
    {
        if (Dice.Pick(Opponents.EqualsOf(player), warden => Presence.IsActive(warden.Id) ? 1 : 0) is not { } raider)
            return;
        var attacker = player.World.Player(raider.Id);
        var terms = Opponents.Show(attacker, player);
        var loot = isWon ? new DDropInfo { food = terms.foodReward / Modesty, iron = terms.ironReward / Modesty } : new DDropInfo();
        new ArenaFight(attacker, terms, IsRevenge: false, isWon, loot, time).SettleDefender();
    }

    [ProtoContract]
    [SavedAs("RaidPlan")]
    sealed class WardenRaidState
    {
        /// <summary>When the next raid comes; 0 while there is no watchtower.</summary>
        [ProtoMember(1)]
        public long Next { get; set; }
    }
}
