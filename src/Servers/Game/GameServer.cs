using System.Globalization;
using System.Text.Json;
using Kettlehelm.Servers.Accounts;
using Kettlehelm.Servers.Net;
using Kettlehelm.Servers.Storage;
using Microsoft.Extensions.Logging;
using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>Takes the players' connections, logs them in and hands their requests to the domains.</summary>
sealed class GameServer
{
    /// <summary>A healthy client pings every ten seconds.</summary>
    static readonly TimeSpan LongestSilence = TimeSpan.FromSeconds(60);

    static readonly TimeSpan LoginLifetime = TimeSpan.FromDays(1);

    /// <summary>How long a client may stay away and still go on where it was.</summary>
    static readonly TimeSpan LongestAbsence = TimeSpan.FromMinutes(5);

    readonly World world;
    readonly AccountBook accounts;
    readonly ILogger log;
    readonly bool hasDevelopers;
    readonly IReadOnlyList<Domain> domains;
    readonly Dictionary<int, Action<Player, msg_base>> requests;
    readonly Dictionary<int, Action<Player, msg_base>> refusals;
    readonly HashSet<GameLine> lines = [];

    public GameServer(World world, AccountBook accounts, IReadOnlyList<Domain> domains, ILogger log, bool hasDevelopers)
    {
        this.world = world;
        this.accounts = accounts;
        this.domains = domains;
        this.log = log;
        this.hasDevelopers = hasDevelopers;
        requests = domains.SelectMany(domain => domain.Requests).ToDictionary();
        refusals = domains.SelectMany(domain => domain.Refusals).ToDictionary();
    }

    /// <summary>Tells which player has come in, with which login token. Another client that plays the same one must leave.</summary>
    public event Action<long, string>? Entered;

    /// <summary>The database is damaged. Only a new start goes back to its sound copy.</summary>
    public event Action? FoundDamage;

    public int LineCount
    {
        get
        {
            lock (lines)
                return lines.Count;
        }
    }

    /// <summary>Ends every connection.</summary>
    public void HangUp()
    {
        foreach (var line in AllLines())
            line.Line.Abort();
    }

    public async Task Serve(Line connection)
    {
        var line = new GameLine(connection);
        lock (lines)
            lines.Add(line);
        try
        {
            await line.Line.Run(frame => Answer(line, frame));
        }
        finally
        {
            // In this order: a new login that no longer found this line would lose its own session to this logout.
            Try(line.Player, "logout", () => Leave(line));
            lock (lines)
                lines.Remove(line);
        }
    }

    /// <summary>Moves everything on that happens by itself. Called once a second.</summary>
    public void Tick()
    {
        var all = AllLines();
        foreach (var silent in all.Where(line => line.Line.Silence > LongestSilence))
            silent.Line.Abort();
        world.DropSessions(world.Now - (long)LongestAbsence.TotalMilliseconds);
        Try(null, "bans", () => KickBanned(all));
        Try(null, "passes", () => RenewPasses(all));

        foreach (var player in all.Select(line => line.Player).OfType<Player>())
            Try(player, "tick", () => Tick(player));
    }

    void Tick(Player player)
    {
        Bans.TellChanges(player);
        if (player.Session is { } session && session.DayEnd <= world.Now)
        {
            session.DayEnd = Time.NextMidnight(world.Now);
            foreach (var domain in domains)
                domain.NewDay(player);
        }
        foreach (var domain in domains)
            domain.Tick(player);
    }

    /// <summary>Whoever plays on for days must still get back to the game and the chat when a line drops.</summary>
    void RenewPasses(GameLine[] all)
    {
        foreach (var line in all)
        {
            if (line.Player?.Session is not { } session || world.Now < line.RenewedAt + Time.Hour)
                continue;
            accounts.Extend(PassKind.Login, line.LoginToken, LoginLifetime);
            accounts.Extend(PassKind.Session, session.Id, LoginLifetime);
            line.RenewedAt = world.Now;
        }
    }

    GameLine[] AllLines()
    {
        lock (lines)
            return [.. lines];
    }

    void Answer(GameLine line, Frame frame)
    {
        msg_base? message;
        try
        {
            message = MessageCodec.Decode(frame.Id, frame.Body.Span);
        }
        catch (Exception)
        {
            log.LogWarning("message {Id} of {Length} bytes cannot be read", frame.Id, frame.Body.Length);
            return;
        }
        switch (message)
        {
            case CSHandshake:
                line.Line.Send(new SCHandshake());
                break;
            case CSPing:
                line.Line.Send(new SCPing { date = world.Now }, line.Player?.Session?.Sequence ?? 0);
                break;
            case CSLogin login:
                LetIn(line, "login", () => LogIn(line, login), RefuseLogin);
                break;
            case CSCharacterLogin login:
                LetIn(line, "login", () => Enter(line, login), RefuseLogin);
                break;
            case CSAccountReconnect reconnect:
                LetIn(line, "reconnection", () => Resume(line, reconnect), static _ => new SCAccountReconnectResult { resultCode = 0 });
                break;
            case not null when line.Player is { } player && requests.TryGetValue(frame.Id, out var answer):
                Do(line, player, message, answer);
                break;
            default:
                log.Log(line.Player == null ? LogLevel.Debug : LogLevel.Warning, "nobody answers {Name}", MessageCodec.NameOf(frame.Id));
                break;
        }
    }

    /// <summary>Does a player's request. When it may not be, has no room for what it brings, or can't be saved, they hear why.</summary>
    void Do(GameLine line, Player player, msg_base request, Action<Player, msg_base> answer)
    {
        var name = MessageCodec.NameOf(request._msgid());
        var fault = Try(player, name, () =>
        {
            if (Feature.Refuses(world, request))
                player.Send(new SCGameFunctionClosedMsg());
            else
                answer(player, request);
        });
        if (fault is NoRoomException full)
            Try(player, name, () =>
            {
                refusals.GetValueOrDefault(request._msgid())?.Invoke(player, request);
                player.Tell("room_title", full.Text, full.Most);
            });
        else if (fault != null && Trouble.KeyOf(fault) is { } trouble and not Trouble.Damaged)
            Try(player, name, () => player.TellTrouble(trouble));
    }

    /// <returns>Why it has failed, else null.</returns>
    Exception? Try(Player? player, string name, Action request)
    {
        try
        {
            world.Do(request);
            return null;
        }
        catch (Exception e)
        {
            if (e is not NoRoomException)
                log.LogError(e, "{Name} of player {Player} has failed", name, player?.Id);
            if (Trouble.KeyOf(e) == Trouble.Damaged)
                FoundDamage?.Invoke();
            return e;
        }
    }

    /// <summary>When it fails, the player must not be in by halves: they would hear of no change.</summary>
    void LetIn(GameLine line, string name, Action enter, Func<Exception, msg_base> refuse)
    {
        if (Try(null, name, enter) is not { } fault)
            return;
        if (line.Player is { } player)
            player.Session = null;
        line.Player = null;
        line.Line.Send(refuse(fault));
    }

    /// <summary>What can't be saved sends the player back to the lobby, which says why.</summary>
    static msg_base RefuseLogin(Exception fault) =>
        Trouble.KeyOf(fault) != null
            ? new SCLoginResult { resultCode = LoginRefusal.Unknown }
            : new SCCharacterLoginResult { resultCode = 0 };

    void LogIn(GameLine line, CSLogin login)
    {
        var player = Identify(login.loginStr);
        line.Language = login.language;
        line.Line.Send(
            player == 0 ? new SCLoginResult { resultCode = LoginRefusal.Unknown }
            : BanOf(player) is { } ban
                ? new SCLoginResult
                {
                    resultCode = LoginRefusal.Banned,
                    resultReason = ban.banReason,
                    param1 = ban.banTime.ToString(CultureInfo.InvariantCulture),
                }
            : new SCLoginResult
            {
                resultCode = 1,
                token = accounts.Issue(PassKind.Login, player, LoginLifetime),
                serverTimeStamp = world.Now,
            }
        );
    }

    DBaninfo? BanOf(long player) => Bans.Find(world, player, BanKind.Account);

    /// <summary>The player whose login text this is, or 0. The text must never be logged.</summary>
    long Identify(string? text)
    {
        try
        {
            using var json = JsonDocument.Parse(text ?? "");
            var uid = json.RootElement.GetProperty("uid").GetString() ?? "";
            var token = json.RootElement.GetProperty("token").GetString() ?? "";
            // Whose pass has run out must fetch a new one, and is no developer.
            if (accounts.OwnerOf(uid) is not 0 and var owner)
                return accounts.Redeem(PassKind.Lobby, token) == owner ? owner : 0;
            return hasDevelopers ? accounts.LogIn("developer/" + uid, token, mayOpen: true) : 0;
        }
        catch (Exception e) when (e is JsonException or KeyNotFoundException or InvalidOperationException)
        {
            return 0;
        }
    }

    void Enter(GameLine line, CSCharacterLogin login)
    {
        var id = accounts.Redeem(PassKind.Login, login.token);
        if (id == 0 || BanOf(id) != null)
        {
            line.Line.Send(new SCCharacterLoginResult { resultCode = 0 });
            return;
        }
        var player = world.Player(id);
        TakeOver(player, line);
        accounts.EndOtherLogins(id, login.token);
        Entered?.Invoke(id, login.token);
        line.LoginToken = login.token;
        player.Session = new Session(accounts.Issue(PassKind.Session, id, LoginLifetime)) { Line = line.Line };

        var human = player.Human;
        human.isNewUser = human.id == 0;
        human.lastLoginDate = world.Now;
        if (human.isNewUser)
        {
            human.id = id;
            Profile.StartIn(player, line.Language);
            foreach (var domain in domains)
                domain.Create(player);
        }
        player.Send(new SCSessionId { sessionId = player.Session.Id });
        player.Send(new SCCharacterLoginResult { resultCode = 1, human = human });
        SendEverything(player);
    }

    void Resume(GameLine line, CSAccountReconnect reconnect)
    {
        var id = accounts.Redeem(PassKind.Session, reconnect.oldSessionId ?? "");
        if (
            id == 0
            || accounts.Redeem(PassKind.Login, reconnect.token ?? "") != id
            || BanOf(id) != null
            || IsPlayedElsewhere(id, reconnect.oldSessionId)
        )
        {
            line.Line.Send(new SCAccountReconnectResult { resultCode = 0 });
            return;
        }
        var player = world.Player(id);
        TakeOver(player, line);
        line.LoginToken = reconnect.token!;
        line.Line.Send(new SCAccountReconnectResult { resultCode = 1 });
        if (player.Session is { } session && session.Id == reconnect.oldSessionId && session.Remembers(reconnect.num))
        {
            session.Line = line.Line;
            session.SendAgain(reconnect.num);
            return;
        }
        // The server has been started anew, or the client has missed too much: it gets everything again.
        player.Session = new Session(reconnect.oldSessionId!) { Line = line.Line };
        var update = new SCHumanUpdate();
        player.Send(update);
        SendEverything(player);
        // Only now, as the domains catch up while they send.
        update.human = WithoutOccasions(player.Human);
    }

    /// <summary>The client celebrates every level and every membership that an update names, also those that it has had for long.</summary>
    static DHuman WithoutOccasions(DHuman human)
    {
        var copy = Serializer.DeepClone(human);
        copy.levelSpecified = copy.vipExpireTimeSpecified = false;
        return copy;
    }

    /// <summary>A client that comes back must not take the game from one that has logged in meanwhile.</summary>
    bool IsPlayedElsewhere(long player, string? session) => world.Online(player) is { } online && online.Session!.Id != session;

    void SendEverything(Player player)
    {
        player.Session!.DayEnd = Time.NextMidnight(world.Now);
        foreach (var domain in domains)
            domain.Enter(player);
        player.Send(new SCInitFinish());
    }

    /// <summary>A player has one line: whoever had it before is told and cut off.</summary>
    void TakeOver(Player player, GameLine line)
    {
        // Somebody else may have played on this line, and would stay on line for ever.
        Leave(line);
        GameLine? other;
        lock (lines)
            other = lines.FirstOrDefault(candidate => candidate != line && candidate.Player == player);
        if (other != null)
            Kick(other, LoginRefusal.OpenedElsewhere);
        line.Player = player;
    }

    void KickBanned(GameLine[] all)
    {
        var banned = Bans.LockedOut(world).ToHashSet();
        foreach (var line in all.Where(line => line.Player is { } player && banned.Contains(player.Id)))
            Kick(line, LoginRefusal.Banned);
    }

    void Kick(GameLine line, int reason)
    {
        Leave(line);
        line.Line.Send(new SCKickPlayer { resultCode = reason });
        line.Line.Close();
    }

    void Leave(GameLine line)
    {
        if (line.Player is not { } player)
            return;
        line.Player = null;
        player.Human.lastLogoutDate = world.Now;
        if (player.Session is { } session)
        {
            session.Line = null;
            session.LostAt = world.Now;
            accounts.Extend(PassKind.Session, session.Id, LongestAbsence);
        }
        foreach (var domain in domains)
            domain.Leave(player);
    }

    sealed class GameLine(Line line)
    {
        public Line Line => line;

        /// <summary>That of the player's machine.</summary>
        public string? Language { get; set; }

        public string LoginToken { get; set; } = "";

        public long RenewedAt { get; set; }

        /// <summary>Null until somebody has logged in.</summary>
        public Player? Player { get; set; }
    }
}
