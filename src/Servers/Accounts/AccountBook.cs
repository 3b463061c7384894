using Kettlehelm.Servers.Game;
using Kettlehelm.Servers.Storage;

namespace Kettlehelm.Servers.Accounts;

/// <summary>Who may log in, and the passes that stand for a login that went well. Locks the database by itself.</summary>
sealed class AccountBook(Database database, TimeProvider clock)
{
    const int LongestUid = 64;
    const long FirstPlayer = Population.LastId + 1;

    /// <summary>The player of the account; 0 when the secret is wrong.</summary>
    /// <param name="mayOpen">Opens the account on its first login.</param>
    public long LogIn(string uid, string secret, bool mayOpen)
    {
        if (uid.Length is 0 or > LongestUid || secret.Length == 0)
            return 0;
        byte[]? known;
        lock (database)
            known = database.Find<byte[]>("SELECT secret FROM account WHERE uid = $0", uid);
        if (known == null ? !mayOpen : !Secrets.IsPassword(secret, known))
            return 0;
        var hash = known ?? Secrets.HashPassword(secret);
        lock (database)
        {
            database.Execute(
                "INSERT INTO account (uid, secret, player) SELECT $0, $1, 1 + ifnull(max(player), $2) FROM account WHERE true ON CONFLICT (uid) DO NOTHING",
                uid,
                hash,
                FirstPlayer - 1
            );
            var player = database.Find<long>("SELECT player FROM account WHERE uid = $0 AND secret = $1", uid, hash);
            if (player != 0)
                return player;
        }
        // Another first login of this account came in between, and its secret counts.
        return LogIn(uid, secret, mayOpen);
    }

    /// <summary>The player whose account it is, or 0.</summary>
    public long OwnerOf(string uid)
    {
        lock (database)
            return database.Find<long>("SELECT player FROM account WHERE uid = $0", uid);
    }

    /// <summary>A new random text that <see cref="Redeem"/> turns back into the player until it expires.</summary>
    public string Issue(PassKind kind, long player, TimeSpan lifetime)
    {
        var token = Secrets.NewToken();
        lock (database)
        {
            var now = clock.GetUtcNow().ToUnixTimeMilliseconds();
            database.Execute("DELETE FROM pass WHERE expires < $0", now);
            database.Execute(
                "INSERT INTO pass (hash, kind, player, expires) VALUES ($0, $1, $2, $3)",
                Secrets.HashToken(token),
                (int)kind,
                player,
                now + (long)lifetime.TotalMilliseconds
            );
        }
        return token;
    }

    /// <summary>The player whose pass this is, or 0.</summary>
    public long Redeem(PassKind kind, string token)
    {
        lock (database)
        {
            return database.Find<long>(
                "SELECT player FROM pass WHERE hash = $0 AND kind = $1 AND expires >= $2",
                Secrets.HashToken(token),
                (int)kind,
                clock.GetUtcNow().ToUnixTimeMilliseconds()
            );
        }
    }

    /// <summary>Ends every login of the player but the one of this token, and the sessions that they have led to.</summary>
    public void EndOtherLogins(long player, string token)
    {
        lock (database)
        {
            database.Execute(
                "DELETE FROM pass WHERE player = $0 AND kind IN ($1, $2) AND hash <> $3",
                player,
                (int)PassKind.Login,
                (int)PassKind.Session,
                Secrets.HashToken(token)
            );
        }
    }

    public void Extend(PassKind kind, string token, TimeSpan lifetime)
    {
        lock (database)
        {
            database.Execute(
                "UPDATE pass SET expires = $2 WHERE hash = $0 AND kind = $1",
                Secrets.HashToken(token),
                (int)kind,
                clock.GetUtcNow().Add(lifetime).ToUnixTimeMilliseconds()
            );
        }
    }
}

enum PassKind
{
    /// <summary>From the lobby, for the game server.</summary>
    Lobby = 1,

    /// <summary>From the game server, for the rest of the login, for the chat server and for reconnections.</summary>
    Login = 2,

    /// <summary>Names one session on the game server.</summary>
    Session = 3,
}
