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
    /// <summary>No disk gives a file less room.</summary>
    const int LongestGate = 4096;

    readonly string file;
    readonly string gate;
    readonly string wish;
    readonly FileStream held;
    readonly string word;
    long length;

    /// <param name="build">The game's build that they belong to, or nothing if any may play here.</param>
    /// <exception cref="IOException">Other servers run on the folder.</exception>
    public FolderSeat(string folder, string build)
    {
        word = $"{Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(32))}.{build}";
        OwnFiles.MakeFolder(folder);
        file = Path.Combine(folder, "running");
        gate = Path.Combine(folder, "running.lock");
        wish = Path.Combine(folder, "running.wanted");
        try
        {
            // The system lets go of it when the process ends, however it ends.
            held = new FileStream(gate, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            length = held.Length;
        }
        catch (IOException e) when (Trouble.KeyOf(e) == null && File.Exists(gate))
        {
            throw new TroubleException(Trouble.Taken, $"Other servers run on {folder}.");
        }
    }

    /// <summary>
    /// False when somebody has put a backup in the place of the folder or of its files, or taken it away. What is saved from then on would
    /// be lost.
    /// </summary>
    public bool IsKept()
    {
        // Windows refuses that while they run.
        if (OperatingSystem.IsWindows())
            return true;
        lock (held)
        {
            try
            {
                // Another file has been copied over it.
                if (held.Length != length)
                    return false;
                // No copy of the file, however young, follows it to a new length.
                var next = RandomNumberGenerator.GetInt32(LongestGate);
                held.SetLength(next);
                length = next;
                return new FileInfo(gate).Length == next;
            }
            catch (FileNotFoundException)
            {
                return false;
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                // A folder that can't be read for a while is still the same.
                return true;
            }
        }
    }

    /// <summary>A game of another build waits for the folder.</summary>
    public bool IsWanted => File.Exists(wish);

    /// <summary>Does nothing while the file tells it already. A damaged one would keep new games out.</summary>
    public void Announce(int lobbyPort, int contentPort)
    {
        var words = $"{lobbyPort} {contentPort} {word}";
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
        try
        {
            File.Delete(wish);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // Windows refuses it while a virus scanner reads the file, or a game writes it. These servers only end a little sooner then.
        }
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
        if (!held.CanWrite)
            return;
        try
        {
            if (IsKept())
                File.Delete(file);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // A game is just reading it, and will find out.
        }
        held.Dispose();
    }
}
