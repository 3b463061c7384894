using System.Security.Cryptography;
using System.Text.Json;
using Orvex.Engine;

namespace Kettlehelm;

/// <summary>The accounts of this machine. The file is readable by its owner only: whoever has the secret is the player.</summary>
sealed class LocalAccounts
{
    public sealed record Account(string UserId, string Secret);

    sealed record State(string DeviceId, List<Account> Accounts, int Current);

    static string FilePath => Path.Combine(Folders.Data, "accounts.json");

    State state = Read();

    public string DeviceId => state.DeviceId;

    /// <summary>The account that signs in.</summary>
    public Account Current => state.Accounts[state.Current];

    static State Read()
    {
        try
        {
            if (File.Exists(FilePath) && JsonSerializer.Deserialize<State>(File.ReadAllText(FilePath)) is { Accounts.Count: > 0 } stored)
                return stored;
        }
        catch (JsonException)
        {
            // A damaged file is kept for rescue instead of being overwritten.
            File.Move(FilePath, FilePath + ".damaged", overwrite: true);
        }
        var made = new State(RandomText(16), [new(RandomText(8), RandomText(32))], 0);
        Write(made);
        return made;
    }

    static void Write(State state)
    {
        Directory.CreateDirectory(Folders.Data);
        var temporary = FilePath + ".new";
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var file = new FileStream(temporary, options))
            JsonSerializer.Serialize(file, state);
        File.Move(temporary, FilePath, overwrite: true);
    }

    static string RandomText(int bytes) => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(bytes));
}
