/*
 * Runs the gallery from the command line: it lists the scenes, draws one into a PNG or opens one
 * in a window. Run makes the scene and opens the game's content, then goes on to Draw or Open.
 * Both pass through Scene, which loads an empty scene and builds on a fresh canvas. Escape takes
 * the same way back to the contents while a window runs.
 */
using Kettlehelm;
using Orvex.Engine;

namespace Kettlehelm.Gallery;

/// <summary>Shows a scene in a window or draws it into a file.</summary>
static class Show
{
    /// <summary>
    /// Returns 0 for a list or a clean run, 1 if the scene is unknown or no window opens, and 2 if
    /// the scene was shown but an error was logged on the way.
    /// </summary>
    public static int Run(Options options)
    {
        if (options.List)
        {
            Console.WriteLine(string.Join('\n', GalleryScene.Names));
            return 0;
        }
        var failed = false;
        // Subscribed before the scene is made and the content opened, so that errors from there
        // count too. The flag is only ever raised, so later harmless lines cannot clear it.
        LogHub.OnLineFromAnyThread += line =>
        {
            failed |= line.Kind >= LogKind.Error;
            Console.Error.WriteLine(line.Kind >= LogKind.Error ? $"{line.Text}\n{line.Stack}" : line.Text);
        };
        if (GalleryScene.Make(options.Scene == "" ? nameof(Contents) : options.Scene, options.Arguments) is not { } scene)
        {
            Console.Error.WriteLine($"There is no scene '{options.Scene}'. There are: {string.Join(", ", GalleryScene.Names)}");
            return 1;
        }
        GameContent.Open();
        if (options.Shot is { } file)
            Draw(scene, options, file);
        else if (!Open(scene))
            return 1;
        return failed ? 2 : 0;
    }

    static void Draw(GalleryScene scene, Options options, string file)
    {
        // Stands before the scene is built, so that the layout meets the size asked for.
        using var screen = new RasterScreen(options.Width, options.Height);
        Scene(scene);
        // What depends on sizes stands right one frame after the first layout.
        EngineLoop.Step(0);
        EngineLoop.Step(0);
        EngineLoop.Run(options.After);
        screen.Draw();
        File.WriteAllBytes(file, screen.ToPng());
    }

    static bool Open(GalleryScene scene)
    {
        using var window = GameWindow.Open($"Kettlehelm gallery: {scene.GetType().Name}");
        if (window is null)
            return false;
        Scene(scene);
        window.Run();
        return true;
    }

    /// <summary>Leaves the scene that shows and builds another one on an empty night.</summary>
    public static void Scene(GalleryScene scene)
    {
        // Needs the full name, because Scene alone means this method here. The load comes before
        // NewCanvas, or it would leave behind the canvas just made.
        Orvex.Engine.Scene.Load(scene.GetType().Name);
        scene.Build(NewCanvas());
    }

    static Transform NewCanvas()
    {
        var canvas = new SceneObject("Gallery").Transform;
        canvas.SceneObject.AddComponent<Canvas>();
        canvas.SceneObject.AddComponent<WholeScreen>();
        canvas.SceneObject.AddComponent<CanvasRaycaster>();
        var night = new SceneObject("Night", canvas).AddComponent<Image>();
        night.Color = Color.Parse("#2B234C");
        night.Transform.Fill();
        return canvas;
    }

    /// <summary>Keeps all of 1080 × 1920 in sight, whatever the window's shape.</summary>
    sealed class WholeScreen : Component
    {
        protected override void OnUpdate()
        {
            // Looked up on each update and added if missing. The match is chosen anew each time as
            // well, so it follows a window that is resized.
            var scaler = GetComponent<CanvasScaler>() ?? SceneObject.AddComponent<CanvasScaler>();
            scaler.Match = Screen.Width > Screen.LayoutWidth ? 1 : 0;
            if (KeyInput.WentDown(Key.Escape))
                Scene(new Contents());
        }
    }
}
