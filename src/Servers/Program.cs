using System.Globalization;
using Kettlehelm.Servers;

CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
try
{
    if (args is ["ban" or "unban", ..])
    {
        Console.WriteLine(BanCommand.Run(args, TimeProvider.System));
        return 0;
    }
    await using var host = await ServerHost.Start(ServerSettings.Parse(args));
    Console.WriteLine($"ready: game {host.GamePort}, chat {host.ChatPort}, lobby {host.LobbyPort}, content {host.ContentPort}");
    await host.WaitForEnd();
    return 0;
}
catch (ArgumentException e)
{
    Console.Error.WriteLine(e.Message);
    return 2;
}
catch (IOException e)
{
    // Most often another game has started them already.
    Console.Error.WriteLine(e.Message);
    return 1;
}
