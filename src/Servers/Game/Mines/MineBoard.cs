using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>The ore that each player has got out of the mines this week.</summary>
[ProtoContract]
sealed class MineBoard
{
    [ProtoMember(1)]
    int Week { get; set; }

    [ProtoMember(2)]
    public Dictionary<long, int> Ore { get; } = [];

    public static MineBoard Of(World world)
    {
        var board = world.Common.Get<MineBoard>();
        var week = Season.At(world.Now, Time.Week).Number;
        if (board.Week != week)
            board.Ore.Clear();
        board.Week = week;
        return board;
    }
}
