using System.Security.Cryptography;
using System.Text;
using Orvex.Engine;

namespace Kettlehelm.Servers.Storage;

/// <summary>
/// Keeps other servers away from the data folder, and tells the games of its owner where these ones listen. Nobody else can read
/// that file, so whoever knows its word runs on this player's data.
/// </summary>
sealed class FolderSeat : IDisposable
{
    readonly string file;
    readonly string gate;
    readonly string build;
    readonly FileStream held;
    readonly DateTime taken;
    readonly string word = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(32));

    /// <exception cref="IOException">Other servers run on the folder.</exception>
    public FolderSeat(string folder, string build)
    {
        this.build = build;
        OwnFiles.MakeFolder(folder);
        file = Path.Combine(folder, "running");
        gate = Path.Combine(folder, "running.lock");
        try
        {
            // The system lets go of it when the process ends, however it ends.
            held = new FileStream(gate, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            File.SetLastWriteTimeUtc(held.SafeFileHandle, DateTime.UtcNow);
            taken = File.GetLastWriteTimeUtc(gate);
        }
        catch (IOException e) when (Trouble.KeyOf(e) == null && File.Exists(gate))
        {
            throw new TroubleException(Trouble.Taken, $"Other servers run on {folder}.");
        }
    }

    /// <summary>
    /// False when somebody has put another folder in the place of this one, or taken it away, which only Windows refuses. What is saved
    /// from then on would be lost.
    /// </summary>
    public bool IsKept => File.GetLastWriteTimeUtc(gate) == taken;

    /// <summary>Does nothing while the file tells it already. A damaged one would keep new games out.</summary>
    public void Announce(int lobbyPort, int contentPort)
    {
        var words = $"{lobbyPort} {contentPort} {word} {build}";
        if (File.Exists(file) && File.ReadAllText(file) == words)
            return;
        var making = file + ".new";
        using (var stream = new FileStream(making, FileMode.Create))
        {
            OwnFiles.Close(making);
            stream.Write(Encoding.UTF8.GetBytes(words));
            stream.Flush(flushToDisk: true);
        }
        SafeFile.Replace(file, making);
    }

    /// <summary>
    /// Whether a game that knows the word has signed this account. What the servers <see cref="Prove"/> ends in a port, so nobody gets the
    /// signature from them.
    /// </summary>
    public bool HasSigned(string userId, string signature) =>
        CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(signature), Encoding.UTF8.GetBytes(Sign($"{userId} plays")));

    /// <summary>Shows that the servers at this port know the word, without telling it.</summary>
    public string Prove(string question, int port) => Sign($"{question} {port}");

    string Sign(string words) => Convert.ToHexStringLower(HMACSHA256.HashData(Encoding.UTF8.GetBytes(word), Encoding.UTF8.GetBytes(words)));

    /// <summary>Leaves no file that leads to nobody: Windows looks for two seconds for somebody who listens there.</summary>
    public void Dispose()
    {
        try
        {
            if (IsKept)
                File.Delete(file);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // A game is just reading it, and will find out.
        }
        held.Dispose();
    }
}
