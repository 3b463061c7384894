/*
 * Starts the desktop game, returning 0 after a normal run and 1 if no window opens, files are
 * damaged or the player leaves while the data folder is unusable. Process-wide settings come
 * first; the servers and the file check then get under way while the window opens.
 */
using System.Globalization;
using Kettlehelm;
using Orvex.Engine;

CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
LogHub.OnLineFromAnyThread += ErrorLog.Write;
// Stands before KeepRunning, whose first look may already send a request.
HttpClient.DefaultProxy = new OutsideProxy(HttpClient.DefaultProxy);
NativeHeap.KeepReady();
TextureMemory.GiveBack = NativeHeap.GiveBack;
var servers = LocalServers.KeepRunning();
var fault = Task.Run(static () => LocalServers.FindFault() ?? ShippedFiles.FindFault());
using var window = GameWindow.Open("Kettlehelm", mayHide: false);
if (window is null)
    return 1;
var damage = fault.Result;
if (damage != null)
    LogHub.Error($"The game is damaged: {damage}");
try
{
    FirstPicture.Build();
}
catch (IOException)
{
    window.Tell(ShippedFiles.Advice);
    return 1;
}
if (damage != null)
{
    StartNote.Show(window, ShippedFiles.Advice);
    return 1;
}
if (!GameFolder.Check(window))
    return 1;
Activity.Current = new DesktopActivity(servers, window.Flash);
FirstScene.Build();
EarlyCompiler.Start(typeof(Painter).Assembly, typeof(ScreenBattle).Assembly);
window.Run();
return 0;
