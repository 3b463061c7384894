using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>What the arena knows of a player: whom he may fight, his fights, and the box they fill.</summary>
[ProtoContract]
sealed class ArenaState
{
    const int KeptFights = 30;

    /// <summary>Whom the player was offered last.</summary>
    [ProtoMember(1)]
    public ArenaMatch? Offered { get; set; }

    /// <summary>Whom he fights.</summary>
    [ProtoMember(2)]
    public ArenaMatch? Fought { get; set; }

    [ProtoMember(3)]
    public List<DBattleLog> Fights { get; } = [];

    [ProtoMember(4)]
    public int LastFight { get; set; }

    /// <summary>Won fights towards the next box.</summary>
    [ProtoMember(5)]
    public int BoxProgress { get; set; }

    /// <summary>When the next box may be filled, in milliseconds.</summary>
    [ProtoMember(6)]
    public long BoxOpensAt { get; set; }

    /// <summary>Notes a fight, and tells the player of it.</summary>
    public static void Note(Player player, DBattleLog fight)
    {
        var arena = player.Get<ArenaState>();
        fight.id = ++arena.LastFight;
        fight.createTime = player.World.Now;
        arena.Fights.Add(fight);
        var news = new SCBattleLogUpdate { adds = { fight } };
        if (arena.Fights.Count > KeptFights)
        {
            news.dels.Add(arena.Fights[0].id);
            arena.Fights.RemoveAt(0);
        }
        player.Send(news);
    }
}
