namespace Kettlehelm.Servers.Storage;

static class Schema
{
    public static readonly string[] Tables =
    [
        // Who may log in. The secret is only kept as a hash.
        "CREATE TABLE IF NOT EXISTS account (uid TEXT PRIMARY KEY, secret BLOB NOT NULL, player INTEGER NOT NULL)",
        // The hashes of what clients show instead of their secret: lobby tokens, login tokens, session ids.
        "CREATE TABLE IF NOT EXISTS pass (hash BLOB PRIMARY KEY, kind INTEGER NOT NULL, player INTEGER NOT NULL, expires INTEGER NOT NULL) WITHOUT ROWID",
        // What players may not do, and until when (-1: for ever).
        "CREATE TABLE IF NOT EXISTS ban (player INTEGER NOT NULL, kind INTEGER NOT NULL, until INTEGER NOT NULL, reason TEXT NOT NULL, PRIMARY KEY (player, kind)) WITHOUT ROWID",
        // What the operators tell everybody, until when. A toast has no title.
        "CREATE TABLE IF NOT EXISTS announcement (number INTEGER PRIMARY KEY AUTOINCREMENT, title TEXT NOT NULL, text TEXT NOT NULL, until INTEGER NOT NULL)",
        // The features that they have closed.
        "CREATE TABLE IF NOT EXISTS closed (feature TEXT PRIMARY KEY) WITHOUT ROWID",
        // The topics of notifications that the players' devices shall follow (1) or leave (0).
        "CREATE TABLE IF NOT EXISTS topic (name TEXT PRIMARY KEY, followed INTEGER NOT NULL) WITHOUT ROWID",
        // What players and alliances own, one row for each part of it.
        "CREATE TABLE IF NOT EXISTS part (owner INTEGER NOT NULL, kind TEXT NOT NULL, body BLOB NOT NULL, PRIMARY KEY (owner, kind)) WITHOUT ROWID",
        // What must be found without knowing whose it is.
        "CREATE TABLE IF NOT EXISTS player (id INTEGER PRIMARY KEY, name TEXT NOT NULL, level INTEGER NOT NULL, medal INTEGER NOT NULL)",
        "CREATE INDEX IF NOT EXISTS player_by_medal ON player (medal)",
        "CREATE TABLE IF NOT EXISTS alliance (id INTEGER PRIMARY KEY, name TEXT NOT NULL UNIQUE COLLATE NOCASE, score INTEGER NOT NULL)",
        "CREATE TABLE IF NOT EXISTS chat (number INTEGER PRIMARY KEY, room TEXT NOT NULL, body BLOB NOT NULL)",
        "CREATE INDEX IF NOT EXISTS chat_by_room ON chat (room, number)",
        // The latest time (in ticks) that anybody has been told, and what the game's time then was ahead of the machine's.
        "CREATE TABLE IF NOT EXISTS clock (id INTEGER PRIMARY KEY, seen INTEGER NOT NULL, correction INTEGER NOT NULL)",
        // What one player has reported of another's words.
        "CREATE TABLE IF NOT EXISTS report (player INTEGER NOT NULL, reporter INTEGER NOT NULL, reason INTEGER NOT NULL, words TEXT NOT NULL, time INTEGER NOT NULL, PRIMARY KEY (player, reporter)) WITHOUT ROWID",
    ];
}
