using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>The blessings that a player has chosen on the climb. They end with the round.</summary>
[ProtoContract]
[SavedAs("TowerBlessings")]
sealed class TowerBlessingState
{
    [ProtoMember(1)]
    long RoundStart { get; set; }

    /// <summary>One entry for each choice: the count is a blessing's level.</summary>
    [ProtoMember(2)]
    public List<int> Held { get; } = [];

    /// <summary>The floors on which the player has chosen.</summary>
    [ProtoMember(3)]
    public List<int> OpenedBoxes { get; } = [];

    public static TowerBlessingState Of(Player player, EventRound round)
    {
        var blessings = player.Get<TowerBlessingState>();
        if (blessings.RoundStart != round.Start)
        {
            blessings.RoundStart = round.Start;
            blessings.Held.Clear();
            blessings.OpenedBoxes.Clear();
        }
        return blessings;
    }
}
