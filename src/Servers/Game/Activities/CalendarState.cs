using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>What a player has bought of this week's calendar.</summary>
[ProtoContract]
[SavedAs("CalendarBook")]
sealed class CalendarState
{
    [ProtoMember(1)]
    public int Round { get; set; }

    /// <summary>One entry for each purchase: the offer's key.</summary>
    [ProtoMember(2)]
    public List<int> Bought { get; } = [];

    /// <summary>The client has been told of this week's calendar.</summary>
    [ProtoMember(3)]
    public bool IsTold { get; set; }

    public int CountOf(ConfSell offer) => Bought.Count(key => key == offer.sn);
}
