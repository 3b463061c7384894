namespace Kettlehelm.Servers.Game;

/// <summary>A player, on line or not. What they own lies in the parts of their state.</summary>
sealed class Player(long id, World world) : Entity(id, world)
{
    /// <summary>Null while nobody is logged in.</summary>
    public Session? Session { get; set; }

    /// <summary>The client must hear of changes: it has its first copy of everything, and is there or may come back.</summary>
    public bool IsListening => Session is { IsEntered: true };

    /// <summary>Null for a real player.</summary>
    public Warden? Warden => Population.Find(World, Id);

    public DHuman Human => Get<PlayerState>().Human;

    /// <summary>Fills in what others see of them.</summary>
    public T Portray<T>(T portrait)
        where T : IPortrait
    {
        portrait.name = Human.name;
        portrait.level = Human.level;
        portrait.medal = Human.medal;
        portrait.imageId = Human.imageId;
        portrait.avatarInfo = Human.avatarInfo;
        if (Alliances.Of(this) is { } alliance)
        {
            portrait.leagueId = alliance.Id;
            portrait.leagueName = alliance.Record.Settings.name;
        }
        return portrait;
    }

    /// <summary>
    /// Sends the message once the request is done and saved. The updates of what the request has changed follow by themselves,
    /// so the client still has its old records when it reads this.
    /// </summary>
    public void Send(msg_base message) => World.Outbox.Add(this, message, Turn.BeforeUpdates);

    /// <summary>Like <see cref="Send"/>, for a client that must have its new records when it reads the message.</summary>
    public void SendAfterUpdates(msg_base message) => World.Outbox.Add(this, message, Turn.AfterUpdates);

    /// <summary>Opens a dialog in the player's game.</summary>
    /// <param name="title">A text's key, as is the other.</param>
    /// <param name="values">What stands for {0} and so on.</param>
    public void Tell(string title, string text, params object[] values) => Send(Texts.Dialog(this, title, text, values));

    /// <summary>Says what keeps the servers from saving. They couldn't save this message either, so it goes out at once.</summary>
    public void TellTrouble(string key) =>
        Session?.Line?.Send(Texts.Dialog(this, "trouble_title", key, World.Database.Folder), Session.Sequence);

    public override List<msg_base> Save()
    {
        var news = base.Save();
        if (news.OfType<SCHumanUpdate>().Any())
        {
            World.Database.Execute(
                "INSERT INTO player (id, name, level, medal) VALUES ($0, $1, $2, $3) ON CONFLICT DO UPDATE SET name = excluded.name, level = excluded.level, medal = excluded.medal",
                Id,
                Human.name,
                Human.level,
                Human.medal
            );
        }
        return news;
    }
}
