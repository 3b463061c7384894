using System.Globalization;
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
    Console.WriteLine($"ready: game {host.GamePort}, chat {host.ChatPort}, lobby {host.LobbyPort}, content {host.ContentPort}");
    await host.WaitForEnd();
    host.KeepCopy();
    return 0;
}
catch (ArgumentException e)
{
    Console.Error.WriteLine(e.Message);
    return 2;
}
catch (Exception e) when (e is IOException || Trouble.KeyOf(e) != null)
{
    // A game that has started them shows this line, or the text of that key.
    Console.Error.WriteLine(Trouble.KeyOf(e) is { } key ? $"{key}: {e.Message}" : e.Message);
    return 1;
}
