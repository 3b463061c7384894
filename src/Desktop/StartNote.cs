using Orvex.Engine;
using Orvex.UI;

namespace Kettlehelm;

/// <summary>Tells players why their game can't start, and what they can do.</summary>
static class StartNote
{
    /// <summary>Lies over the first picture. Returns once they have left the game, or when it can go on.</summary>
    public static void Show(GameWindow window, string text, Func<bool>? canGoOn = null)
    {
        var root = new SceneObject("Note");
        root.AddComponent<Canvas>();
        root.AddComponent<FittedCanvas>();
        var ground = new SceneObject("Ground", root.Transform).AddComponent<Image>();
        ground.Transform.Size = new(940, 360);
        ground.Color = Color.Parse("#191430");
        var label = new SceneObject("Text", root.Transform).AddComponent<Text>();
        label.Transform.Size = new(840, 320);
        label.Content = text;
        label.FontSize = 42;
        label.Color = Color.Parse("#FFF3DC");
        KeyInput.Pressed += Leave;
        window.Run(canGoOn);
        KeyInput.Pressed -= Leave;
        EngineObject.Destroy(root);

        static void Leave(Key key)
        {
            if (key is Key.Escape or Key.Enter)
                EngineLoop.Quit();
        }
    }
}
