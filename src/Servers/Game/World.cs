using Kettlehelm.Servers.Chat;
using Kettlehelm.Servers.Storage;

namespace Kettlehelm.Servers.Game;

/// <summary>
/// All players and alliances that somebody is busy with. Requests are done one after the other; what one of them has
/// changed is on disk before anybody hears of it.
/// </summary>
sealed class World(Database database, GameClock clock)
{
    /// <summary>Alliances own their state under ids that no player reaches.</summary>
    const long FirstAlliance = 1L << 40;

    const long Nobody = 0;

    readonly Dictionary<long, Entity> entities = [];
    readonly HashSet<Entity> touched = [];

    public Database Database => database;

    /// <summary>Testers may play a chapter before its day.</summary>
    public bool IgnoresDates { get; init; }

    public Outbox Outbox { get; } = new();

    /// <summary>The time in milliseconds since 1970 UTC, as the messages give it.</summary>
    public long Now => clock.GetUtcNow().ToUnixTimeMilliseconds();

    /// <summary>Owns the state that belongs to no player and no alliance.</summary>
    public Entity Common => Open(Nobody, () => new Entity(Nobody, this));

    /// <summary>Does a request: all of it or, when it throws, nothing.</summary>
    public void Do(Action request)
    {
        lock (database)
        {
            try
            {
                request();
                Commit();
            }
            catch
            {
                foreach (var entity in touched)
                    entity.Revert();
                throw;
            }
            finally
            {
                touched.Clear();
                Outbox.Clear();
            }
        }
    }

    /// <summary>The player of that id, on line or not. There must be one.</summary>
    public Player Player(long id) => (Player)Open(id, () => new Player(id, this));

    /// <summary>Whether there is a player of that id, who has been in the game at least once.</summary>
    public bool Exists(long player) => database.Find<long>("SELECT id FROM player WHERE id = $0", player) != 0;

    /// <summary>The player of that id if their client is connected.</summary>
    public Player? Online(long id) => entities.GetValueOrDefault(id) is Player { Session.Line: not null } player ? player : null;

    /// <summary>The player of that id if their client must hear of changes.</summary>
    public Player? Listener(long id) => entities.GetValueOrDefault(id) is Player { IsListening: true } player ? player : null;

    /// <summary>The alliance of that id, or null when there is none any more.</summary>
    public Alliance? Alliance(long id)
    {
        // What is opened is saved, so an id that a client has made up must not be.
        var isKnown =
            id >= FirstAlliance && (entities.ContainsKey(id) || database.Find<long>("SELECT id FROM alliance WHERE id = $0", id) != 0);
        return isKnown && Estate(id) is Alliance { Record.Members.Count: > 0 } alliance ? alliance : null;
    }

    /// <summary>What an alliance owns, also when its last member has left.</summary>
    public Entity Estate(long alliance) => Open(alliance, () => new Alliance(alliance, this));

    /// <summary>An alliance without members. It ends with the request if nobody joins it.</summary>
    public Alliance NewAlliance() =>
        (Alliance)Estate(entities.Keys.Append(FirstAlliance).Append(database.Find<long>("SELECT MAX(owner) FROM part")).Max() + 1);

    /// <summary>The alliance of the player, or 0.</summary>
    public long AllianceOf(long player) => Player(player).Get<MembershipState>().Alliance;

    public void Touch(Entity entity) => touched.Add(entity);

    public byte[]? Load(long owner, string kind) =>
        database.Find<byte[]>("SELECT body FROM part WHERE owner = $0 AND kind = $1", owner, kind);

    public void Store(long owner, string kind, byte[] body) =>
        database.Execute(
            "INSERT INTO part (owner, kind, body, sum) VALUES ($0, $1, $2, $3) ON CONFLICT DO UPDATE SET body = excluded.body, sum = excluded.sum",
            owner,
            kind,
            body,
            Database.SumOf(body)
        );

    /// <summary>Forgets the sessions whose clients have been away for too long.</summary>
    public void DropSessions(long lostBefore)
    {
        lock (database)
        {
            foreach (
                var player in entities
                    .Values.OfType<Player>()
                    .Where(player => player.Session is { Line: null } session && session.LostAt < lostBefore)
                    .ToList()
            )
            {
                player.Session = null;
                entities.Remove(player.Id);
            }
        }
    }

    Entity Open(long id, Func<Entity> create)
    {
        if (!entities.TryGetValue(id, out var entity))
            entities[id] = entity = create();
        return entity;
    }

    void Commit()
    {
        var changed = touched.Where(entity => entity.FindChanges()).ToList();
        if (changed.Count > 0 || Outbox.Posts.Count > 0)
            database.Transact(() => Save(changed));
        else
            Outbox.Pack();
        foreach (var entity in touched)
            entity.Settle();
        Outbox.Deliver();
        foreach (var entity in touched.Where(entity => entity is not Player { Session: not null }))
            entities.Remove(entity.Id);
    }

    void Save(List<Entity> changed)
    {
        foreach (var entity in changed)
        {
            var news = entity.Save();
            if (entity is Player { IsListening: true } player)
                news.ForEach(message => Outbox.Add(player, message, Turn.Updates));
        }
        Outbox.Posts.ForEach(post => ChatLog.Keep(database, post.Message));
        clock.Save(database);
        // What can't be told isn't saved either: its owner could never log in again.
        Outbox.Pack();
    }
}
