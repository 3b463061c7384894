using System.Security.Cryptography;
using System.Text;

namespace Kettlehelm.Servers.Storage;

/// <summary>
/// Keeps other servers away from the data folder, and tells the games of its owner where these ones listen. Nobody else can read
/// that file, so whoever knows its word runs on this player's data.
/// </summary>
sealed class FolderSeat : IDisposable
{
    readonly string file;
    readonly FileStream held;
    readonly string word = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(32));

    /// <exception cref="IOException">Other servers run on the folder.</exception>
    public FolderSeat(string folder)
    {
        OwnFiles.MakeFolder(folder);
        file = Path.Combine(folder, "running");
        var gate = Path.Combine(folder, "running.lock");
        try
        {
            // The system lets go of it when the process ends, however it ends.
            held = new FileStream(gate, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException) when (File.Exists(gate))
        {
            throw new TroubleException(Trouble.Taken, $"Other servers run on {folder}.");
        }
    }

    public void Announce(int lobbyPort, int contentPort)
    {
        var making = file + ".new";
        File.WriteAllText(making, "");
        OwnFiles.Close(making);
        File.WriteAllText(making, $"{lobbyPort} {contentPort} {word}");
        File.Move(making, file, overwrite: true);
    }

    /// <summary>Shows that the servers at this port know the word, without telling it.</summary>
    public string Prove(string question, int port) =>
        Convert.ToHexStringLower(HMACSHA256.HashData(Encoding.UTF8.GetBytes(word), Encoding.UTF8.GetBytes($"{question} {port}")));

    public void Dispose() => held.Dispose();
}
