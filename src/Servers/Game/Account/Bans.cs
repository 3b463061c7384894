using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>What a player may not do.</summary>
[ProtoContract]
sealed class Bans
{
    const long Forever = -1;

    [ProtoMember(1)]
    public List<DBaninfo> All { get; } = [];

    public static DBaninfo? Find(Player player, BanKind kind) => player.Get<Bans>().All
        .Find(ban => ban.banType == (int)kind && (ban.banTime == Forever || ban.banTime > player.World.Now));
}

enum BanKind
{
    Account = 1,
    Chat = 2,
    Purchases = 3,
    Rankings = 4,
}
