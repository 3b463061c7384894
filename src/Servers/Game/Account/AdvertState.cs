using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>Adverts that a player has begun and watched. Each one that was announced pays once.</summary>
[ProtoContract]
[SavedAs("AdvertState")]
sealed class AdvertState
{
    [ProtoMember(1)]
    public List<int> Announced { get; } = [];

    [ProtoMember(2)]
    public List<Tally> Today { get; } = [];

    [ProtoMember(3)]
    public long Day { get; set; }

    /// <summary>What the level has cost that the player has just lost; 0 once it was won or a video has made up for it.</summary>
    [ProtoMember(4)]
    public int LostEnergy { get; set; }

    /// <summary>What a video adds to the level that the player has just won for the first time; null once it is paid.</summary>
    [ProtoMember(5)]
    public DDropInfo? ExtraLoot { get; set; }
}
