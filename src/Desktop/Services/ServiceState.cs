using System.Security.Cryptography;
using System.Text.Json;
using Orvex.Engine;

namespace Kettlehelm;

/// <summary>
/// What the services must not forget. The file is readable by its owner only: whoever has an account's secret is the player.
/// Several games may run on it at once, so it is never written from memory: see <see cref="Change"/>.
/// </summary>
sealed class ServiceState
{
    /// <summary>One account of this machine.</summary>
    /// <param name="Names">What it is called at other services, by their numbers.</param>
    /// <param name="Player">The player it belongs to, as the game last told.</param>
    public sealed record Account(
        string UserId,
        string Secret,
        Dictionary<int, string>? Names = null,
        string? Player = null,
        string? Level = null
    );

    /// <summary>An order that was paid for and that the game's server doesn't know to be paid yet.</summary>
    public sealed record PaidOrder(string Id, string ProductId, string Address);

    static string FilePath => Path.Combine(Folders.Data, "accounts.json");

    /// <summary>
    /// Without its secret, nobody gets an account back; so there are copies of the file. One lies with the progress that the account opens:
    /// players delete the game's own folder when the game misbehaves.
    /// </summary>
    static string[] Copies =>
        Directory.Exists(LocalServers.Folder)
            ? [FilePath + ".copy", Path.Combine(LocalServers.Folder, "accounts.json")]
            : [FilePath + ".copy"];

    public string DeviceId { get; set; } = RandomText(16);

    public List<Account> Accounts { get; set; } = [];

    /// <summary>The place of the account that was chosen last.</summary>
    public int Current { get; set; }

    public List<PaidOrder> PaidOrders { get; set; } = [];

    public static ServiceState Read()
    {
        using var held = SafeFile.Lock(FilePath);
        return ReadOrMake();
    }

    /// <summary>Changes the file as it is now, with what other games have written meanwhile.</summary>
    public static void Change(Action<ServiceState> change)
    {
        using var held = SafeFile.Lock(FilePath);
        var state = ReadOrMake();
        change(state);
        state.Write();
    }

    /// <summary>As <see cref="Change"/>. When nothing can be written, the player reads why, and the answer is false.</summary>
    public static bool TryChange(Action<ServiceState> change)
    {
        try
        {
            Change(change);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            GameFolder.Tell(e);
            return false;
        }
    }

    public static Account NewAccount() => new(RandomText(8), RandomText(32));

    static ServiceState ReadOrMake()
    {
        string[] places = [FilePath, .. Copies];
        if (places.Select(Stored).OfType<ServiceState>().ToList() is [var stored, .. var others])
        {
            // Progress that was copied from another machine has brought its accounts along.
            stored.Accounts =
            [
                .. stored.Accounts.Concat(others.SelectMany(static other => other.Accounts)).DistinctBy(static a => a.UserId),
            ];
            stored.Current = Math.Clamp(stored.Current, 0, stored.Accounts.Count - 1);
            if (!Array.TrueForAll(places, File.Exists))
                stored.Write();
            return stored;
        }
        // What is damaged is kept for rescue instead of being overwritten.
        foreach (var path in places.Where(File.Exists))
            File.Move(path, path + ".damaged", overwrite: true);
        var made = new ServiceState { Accounts = { NewAccount() } };
        made.Write();
        return made;
    }

    /// <summary>Null when the file can't be read, or names no account.</summary>
    static ServiceState? Stored(string path)
    {
        try
        {
            var stored = JsonSerializer.Deserialize<ServiceState>(File.ReadAllText(path));
            return stored is { Accounts.Count: > 0 } ? stored : null;
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    void Write()
    {
        var content = JsonSerializer.SerializeToUtf8Bytes(this);
        OwnFile.Write(FilePath, content);
        foreach (var copy in Copies)
        {
            try
            {
                OwnFile.Write(copy, content);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                LogHub.Warning($"The accounts have one copy less: {e.Message}");
            }
        }
    }

    static string RandomText(int bytes) => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(bytes));
}
