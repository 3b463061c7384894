using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>How far the player has come in the campaign.</summary>
[ProtoContract]
[SavedAs("CampaignState")]
sealed class CampaignState
{
    [ProtoMember(1)]
    public List<int> Passed { get; } = [];

    /// <summary>Chapters whose box the player has opened.</summary>
    [ProtoMember(2)]
    public List<int> Boxes { get; } = [];
}
