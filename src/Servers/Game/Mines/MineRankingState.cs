using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>The ore that each player has got out of the mines this week.</summary>
[ProtoContract]
[SavedAs("MineBoard")]
sealed class MineRankingState
{
    [ProtoMember(1)]
    int Week { get; set; }

    [ProtoMember(2)]
    public Dictionary<long, int> Ore { get; } = [];

    public static MineRankingState Of(World world)
    {
        var board = world.Common.Get<MineRankingState>();
        var week = Season.At(world.Now, Time.Week).Number;
        if (board.Week != week)
            board.Ore.Clear();
        board.Week = week;
        return board;
    }
}
