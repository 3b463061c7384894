using System.Globalization;
using Kettlehelm;
using Orvex.Engine;

CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
LogHub.OnLineFromAnyThread += ErrorLog.Write;
NativeHeap.KeepReady();
TextureMemory.GiveBack = NativeHeap.GiveBack;
var servers = LocalServers.KeepRunning();
var fault = Task.Run(static () => LocalServers.FindFault() ?? ShippedFiles.FindFault());
using var window = GameWindow.Open("Kettlehelm");
if (window is null)
    return 1;
if (fault.Result is { } damage)
{
    LogHub.Error($"The game is damaged: {damage}");
    DamageNote.Show(window);
    return 1;
}
Activity.Current = new DesktopActivity(servers, window.Flash);
FirstPicture.Build();
FirstScene.Build();
EarlyCompiler.Start(typeof(Painter).Assembly, typeof(ScreenBattle).Assembly);
window.Run();
return 0;
