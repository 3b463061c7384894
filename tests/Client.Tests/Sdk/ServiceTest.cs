using Kettlehelm;
using Orvex.Engine;
using Orvex.UI;

/// <summary>The desktop's services behind a client with its own windows.</summary>
public abstract class ServiceTest : ShippedContentTest
{
    protected ServiceTest()
    {
        // Never the game's own servers.
        GlobalConstants.GameLobbyCheckLogin = "http://127.0.0.1:1/";
        var services = new SceneObject("SDKManager");
        services.AddComponent<SDKManager>();
        services.AddComponent<AdManager>();
        LanguageManager.Instance.Init();
        StartServices();
    }

    /// <summary>As at a start of the program: they know what their file tells.</summary>
    protected static void StartServices() =>
        Activity.Current = new DesktopActivity(Task.CompletedTask, static () => { }) { Language = "en" };

    /// <summary>Whether a dialog of the services shows.</summary>
    protected static bool Shows(string dialog) => SceneObject.Find(dialog) != null;

    protected static void Click(string dialog, string button) =>
        SceneObject.Find(dialog)!.Transform.Children[0].Find(button)!.GetComponent<GameButton>()!.ExecuteClickEvent();

    protected static void Until(Func<bool> done) => Patience.Until(done, static () => Run(1 / 60f));
}
