using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>The blessings that a player has chosen on his climb. They end with the round.</summary>
[ProtoContract]
sealed class TowerBlessings
{
    [ProtoMember(1)]
    long RoundStart { get; set; }

    /// <summary>One entry for each choice: the count is a blessing's level.</summary>
    [ProtoMember(2)]
    public List<int> Held { get; } = [];

    /// <summary>The floors on which he has chosen.</summary>
    [ProtoMember(3)]
    public List<int> OpenedBoxes { get; } = [];

    public static TowerBlessings Of(Player player, EventRound round)
    {
        var blessings = player.Get<TowerBlessings>();
        if (blessings.RoundStart != round.Start)
        {
            blessings.RoundStart = round.Start;
            blessings.Held.Clear();
            blessings.OpenedBoxes.Clear();
        }
        return blessings;
    }
}
