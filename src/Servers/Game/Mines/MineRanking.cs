namespace Kettlehelm.Servers.Game;

/// <summary>Who has got the most ore out of the mines this week.</summary>
sealed class MineRanking : Domain
{
    public MineRanking() => On<CSMineRanking>((player, _) => List(player));

    /// <summary>The window shows the player's own ore as it was told before it opened.</summary>
    public override void Enter(Player player)
    {
        if (player.Get<MineState>().OpenLevel > 0)
            TellOwn(player);
    }

    public static void Count(Player player, int ore)
    {
        if (ore <= 0)
            return;
        var dug = MineRankingState.Of(player.World).Ore;
        dug[player.Id] = dug.GetValueOrDefault(player.Id) + ore;
        // The window shows the player's own rank, too, as it was told before it opened.
        List(player);
    }

    static void TellOwn(Player player) =>
        player.Send(new SCMyMineRankingCollect { collectAmount = MineRankingState.Of(player.World).Ore.GetValueOrDefault(player.Id) });

    static void List(Player player)
    {
        var world = player.World;
        var week = Season.At(world.Now, Time.Week);
        var ranking = Bans.Ranked(world, MineRankingState.Of(world).Ore, dug => dug.Key)
            .Select(dug => (Id: dug.Key, Ore: dug.Value))
            .Concat(WardenMiners.Yield(world, week))
            .OrderByDescending(line => line.Ore)
            .ToList();
        TellOwn(player);
        player.Send(
            new SCMineRanking
            {
                myrank = ranking.FindIndex(line => line.Id == player.Id) + 1,
                rankings =
                [
                    .. ranking
                        .Take(Rankings.Shown)
                        .Select((line, i) => Rankings.Line<DRankingInfo>(world.Player(line.Id), line.Ore, i + 1)),
                ],
                nextRefreshTime = week.End,
            }
        );
    }
}
