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

    /// <summary>Without its secret, nobody gets an account back; so there are two of the file.</summary>
    static string CopyPath => FilePath + ".copy";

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

    public static Account NewAccount() => new(RandomText(8), RandomText(32));

    static ServiceState ReadOrMake()
    {
        if ((Stored(FilePath) ?? Stored(CopyPath)) is { } stored)
        {
            stored.Current = Math.Clamp(stored.Current, 0, stored.Accounts.Count - 1);
            return stored;
        }
        // What is damaged is kept for rescue instead of being overwritten.
        foreach (var path in (string[])[FilePath, CopyPath])
        {
            if (File.Exists(path))
                File.Move(path, path + ".damaged", overwrite: true);
        }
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
        catch (Exception e) when (e is JsonException or IOException)
        {
            return null;
        }
    }

    void Write()
    {
        var temporary = FilePath + ".new";
        using (var file = OwnFile.Open(temporary, FileMode.Create))
        {
            JsonSerializer.Serialize(file, this);
            file.Flush(flushToDisk: true);
        }
        File.Move(temporary, FilePath, overwrite: true);
        File.Copy(FilePath, CopyPath, overwrite: true);
    }

    static string RandomText(int bytes) => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(bytes));
}
