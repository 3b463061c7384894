using Orvex.Engine;
using Orvex.UI;

namespace Kettlehelm;

/// <summary>Tells the player that the game is damaged, and how to get a whole one.</summary>
static class DamageNote
{
    /// <summary>Returns once the player has closed it.</summary>
    public static void Show(GameWindow window)
    {
        try
        {
            FirstPicture.Build();
        }
        catch (IOException)
        {
            window.Tell(ShippedFiles.Advice);
            return;
        }
        var root = new SceneObject("Damage");
        root.AddComponent<Canvas>();
        root.AddComponent<FittedCanvas>();
        var ground = new SceneObject("Ground", root.Transform).AddComponent<Image>();
        ground.Transform.Size = new(940, 320);
        ground.Color = Color.Parse("#191430");
        var label = new SceneObject("Text", root.Transform).AddComponent<Text>();
        label.Transform.Size = new(840, 280);
        label.Content = ShippedFiles.Advice;
        label.FontSize = 42;
        label.Color = Color.Parse("#FFF3DC");
        KeyInput.Pressed += static _ => EngineLoop.Quit();
        window.Run();
    }
}
