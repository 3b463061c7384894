using System.Globalization;
using System.Net.Sockets;
using Kettlehelm.Servers;
using Kettlehelm.Servers.Storage;

CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
try
{
    if (args is [not ['-', ..], ..])
    {
        Console.WriteLine(OperatorCommand.Run(args, TimeProvider.System));
        return 0;
    }
    await using var host = await ServerHost.Start(ServerSettings.Parse(args));
    Tell(Console.Out, $"ready: game {host.GamePort}, chat {host.ChatPort}, lobby {host.LobbyPort}, content {host.ContentPort}");
    await host.WaitForEnd();
    host.KeepCopy();
    return 0;
}
catch (ArgumentException e)
{
    Tell(Console.Error, e.Message);
    return 2;
}
catch (Exception e) when (e is IOException or SocketException || Trouble.KeyOf(e) != null)
{
    // A game that has started them shows the text of that key.
    Tell(Console.Error, Trouble.KeyOf(e) is { } key ? $"{key}: {e.Message}" : e.Message);
    return 1;
}

// The console may be a file on a full disk, which must not end the servers.
static void Tell(TextWriter console, string line)
{
    try
    {
        console.WriteLine(line);
    }
    catch (IOException) { }
}
