using Orvex.Engine;
using Orvex.UI;

/// <summary>The game's own templates and tables, and layers to show windows on.</summary>
public abstract class ShippedContentTest : ClientTest
{
    protected ShippedContentTest() => Stage.Build();

    protected static void Run(float seconds = 0.2f)
    {
        for (var frame = 0; frame < seconds * 60; frame++)
        {
            EngineLoop.Step(1 / 60f);
            NotificationManager.Instance.Update();
            ResourcesManager.instance.OnUpdate();
        }
    }

    /// <summary>Opens a window with its own template and waits until it is there.</summary>
    protected static T Open<T>(int id, string template, object? data)
        where T : UIWindow
    {
        WindowManager.RegistWindow<T>(id, template, template, false, false, AlignType.Center, true, 2, false, "");
        WindowManager.ShowWindow(id, data);
        Run();
        return (T)WindowManager.GetWindow(id)!;
    }

    protected static string TextAt(UIWindow window, string path) => window.FindChildComponentByPath<Text>(path)!.Content;

    protected static void Click(UIWindow window, string path) => window.FindChildComponentByPath<GameButton>(path)!.ExecuteClickEvent();
}
