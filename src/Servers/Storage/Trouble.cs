using Microsoft.Data.Sqlite;

namespace Kettlehelm.Servers.Storage;

/// <summary>What keeps the servers from saving, as far as the player can mend it. Each is the key of a text that says what.</summary>
static class Trouble
{
    public const string Full = "trouble_disk_full";
    public const string NoRights = "trouble_no_rights";
    public const string Locked = "trouble_locked";
    public const string Damaged = "trouble_damaged";
    public const string Taken = "trouble_taken";

    /// <summary>SQLite finds no room for the index of its journal, and calls that a fault of the disk.</summary>
    const int NoRoomForIndex = 4874;

    /// <summary>So it calls a write when the player has used up their share of the disk.</summary>
    const int NotWritten = 778;

    const int DiskFull = 28;
    const int ShareUsedUp = 122;
    const int ShareUsedUpOnMac = 69;
    const int ReadOnlyDisk = 30;
    const int DiskFullOnWindows = unchecked((int)0x80070070);
    const int ReadOnlyDiskOnWindows = unchecked((int)0x80070013);

    /// <summary>Null for a fault that no player can mend.</summary>
    public static string? KeyOf(Exception e) =>
        e switch
        {
            TroubleException trouble => trouble.Key,
            SqliteException { SqliteErrorCode: 13 } or SqliteException { SqliteExtendedErrorCode: NoRoomForIndex or NotWritten } => Full,
            SqliteException { SqliteErrorCode: 5 or 6 } => Locked,
            SqliteException { SqliteErrorCode: 3 or 8 or 14 }
            or UnauthorizedAccessException
            or IOException { HResult: ReadOnlyDisk or ReadOnlyDiskOnWindows } => NoRights,
            SqliteException { SqliteErrorCode: 11 or 26 } => Damaged,
            IOException { HResult: DiskFull or ShareUsedUp or ShareUsedUpOnMac or DiskFullOnWindows } => Full,
            _ => null,
        };
}

sealed class TroubleException(string key, string message) : IOException(message)
{
    public string Key => key;
}
