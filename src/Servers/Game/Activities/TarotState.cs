using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>A player's cards and keys of one day.</summary>
[ProtoContract]
[SavedAs("TarotDay")]
sealed class TarotState
{
    [ProtoMember(1, IsRequired = true)]
    public DActivityTarot Cards { get; set; } = new();

    /// <summary>The rewards chosen last; on the next day they are marked already.</summary>
    [ProtoMember(2)]
    public List<int> LastChoice { get; set; } = [];

    /// <summary>When the next advert may be watched for a key.</summary>
    [ProtoMember(3)]
    public long NextAdvert { get; set; }

    public static TarotState Of(Player player)
    {
        var day = player.Get<TarotState>();
        if (day.Cards.dayEndTime <= player.World.Now)
            day.Cards = new DActivityTarot { dayEndTime = Time.NextMidnight(player.World.Now) };
        return day;
    }
}
