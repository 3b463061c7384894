using Kettlehelm;
using Orvex.Engine;

LogHub.OnLineFromAnyThread += static line =>
{
    if (line.Kind >= LogKind.Error)
        Console.Error.WriteLine($"{line.Text}\n{line.Stack}");
};
var servers = LocalServers.KeepRunning();
using var window = GameWindow.Open("Kettlehelm");
if (window is null)
    return 1;
FirstPicture.Build();
servers.Wait();
window.Run();
return 0;
