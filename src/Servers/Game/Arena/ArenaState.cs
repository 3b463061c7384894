using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>What the arena knows of a player: whom they may fight, their fights, and the box that these fill.</summary>
[ProtoContract]
[SavedAs("ArenaState")]
sealed class ArenaState
{
    const int KeptFights = 30;
    const int KeptFaces = 12;

    /// <summary>Whom the player was offered last. The offer stands until its fight is paid.</summary>
    [ProtoMember(1)]
    public ArenaMatch? Offered { get; set; }

    /// <summary>Whom the player fights.</summary>
    [ProtoMember(2)]
    public ArenaMatch? Fought { get; set; }

    [ProtoMember(3)]
    public List<DBattleLog> Fights { get; } = [];

    [ProtoMember(4)]
    public int LastFight { get; set; }

    /// <summary>Won fights towards the next box.</summary>
    [ProtoMember(5)]
    public int BoxProgress { get; set; }

    /// <summary>When the next box may be filled, in milliseconds; 0 once the player has been told that it may.</summary>
    [ProtoMember(6)]
    public long BoxOpensAt { get; set; }

    /// <summary>The opponent who was found for the player, by the kind of fight. Another one costs a fight or food.</summary>
    [ProtoMember(10)]
    public Dictionary<int, long> Found { get; set; } = [];

    /// <summary>The fight that the player has just lost, as it is offered again.</summary>
    [ProtoMember(8)]
    public ArenaMatch? Rematch { get; set; }

    /// <summary>How many of the last fights the client hasn't heard of.</summary>
    [ProtoMember(9)]
    public int Untold { get; set; }

    /// <summary>Raids won since the last lost one.</summary>
    [ProtoMember(11)]
    public int Streak { get; set; }

    /// <summary>The last opponents who were found. Others come before they do again.</summary>
    [ProtoMember(12)]
    public List<long> Met { get; } = [];

    public long FoundFor(int kind) => Found.GetValueOrDefault(kind);

    public void Meet(int kind, long opponent)
    {
        Found[kind] = opponent;
        Met.Remove(opponent);
        Met.Add(opponent);
        if (Met.Count > KeptFaces)
            Met.RemoveAt(0);
    }

    /// <summary>Notes a fight, and tells the player of it: now, or when they come back.</summary>
    public static void Note(Player player, DBattleLog fight)
    {
        var arena = player.Get<ArenaState>();
        fight.id = ++arena.LastFight;
        arena.Fights.Add(fight);
        var news = new SCBattleLogUpdate { adds = { fight } };
        if (arena.Fights.Count > KeptFights)
        {
            news.dels.Add(arena.Fights[0].id);
            arena.Fights.RemoveAt(0);
        }
        if (player.IsListening)
            player.Send(news);
        else
            arena.Untold++;
    }

    /// <summary>The client reports only the raids that come in an update, so those that it has missed come in one.</summary>
    public static void SendFights(Player player)
    {
        var arena = player.Get<ArenaState>();
        player.Send(new SCBattleLogInit { logs = [.. arena.Fights.SkipLast(arena.Untold)] });
        if (arena.Untold > 0)
            player.Send(new SCBattleLogUpdate { adds = [.. arena.Fights.TakeLast(arena.Untold)] });
        arena.Untold = 0;
    }
}
