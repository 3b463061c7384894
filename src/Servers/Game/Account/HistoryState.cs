using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>What a player has reached and seen so far.</summary>
[ProtoContract]
[SavedAs("History")]
sealed class HistoryState : IMirrored
{
    readonly RecordNews<DHumanRecord> news = new();

    [ProtoMember(1, IsRequired = true)]
    public DHumanRecord Record { get; set; } = new();

    /// <summary>Whether the player may wear a portrait, a frame or a pin: their own, or one that everybody has.</summary>
    public bool Owns(int avatar) =>
        Record.buyAvatar.Exists(bought => bought.avatarSn == avatar) || ConfHeadPhoto.Get(avatar)?.ownType == AvatarRules.Everybodys;

    public void Remember() => news.Remember(Record);

    public msg_base? TakeNews()
    {
        if (news.Take(Record) is not { } record)
            return null;
        // The client takes this list from every message, whether it has changed or not.
        record.guideRecords = Record.guideRecords;
        return new SCHumanRecordUpdate { humanRecord = record };
    }
}
