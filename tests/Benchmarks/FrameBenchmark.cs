/*
 * Times one EngineLoop.Step over a made-up scene, which the Draw handler paints on a null surface.
 * Start resets the loop, hooks the painter to it, lets BuildScreen fill the scene and runs 120
 * frames ahead of the measurement. OneFrame then shifts the movers, if InMotion is set, and steps
 * the engine. The scene and the frame counter live on between invocations, so each one continues
 * the same motion.
 */
using BenchmarkDotNet.Attributes;
using Orvex.Engine;
using SkiaSharp;
using Vector2 = System.Numerics.Vector2;

/// <summary>
/// The engine's own part of a frame (events, updates, layout, draw calls) on a screen as full as a battle: 2,000 live objects,
/// 60 texts, 1,500 particles. What the display driver does with the draw calls is not in it.
/// </summary>
[MemoryDiagnoser]
public class FrameBenchmark
{
    /// <summary>
    /// Each cell is three objects (plate, picture and light), so 650 cells make 1,950, and the
    /// texts bring them to 2,010.
    /// </summary>
    const int Cells = 650;
    const int Texts = 60;
    const int Emitters = 10;
    const float Frame = 1 / 60f;

    readonly List<Transform> movers = [];
    readonly Painter painter = new();
    SKSurface surface = null!;
    /// <summary>
    /// Counts frames, not seconds; the movers' places are worked out from it.
    /// </summary>
    int time;

    /// <summary>Whether tiles move, lights fly and numbers change, or everything stands still.</summary>
    [Params(true, false)]
    public bool InMotion;

    [GlobalSetup]
    public void Start()
    {
        EngineLoop.Reset();
        surface = SKSurface.CreateNull(1080, 1920);
        EngineLoop.Draw += () => painter.DrawScene(surface.Canvas, 1080, 1920);
        BuildScreen();
        // These are two seconds of engine time, longer than the 1.2 seconds a particle lives at
        // most, so the emitters have filled up before anything is measured.
        for (var i = 0; i < 120; i++)
            OneFrame();
    }

    [Benchmark]
    public void OneFrame()
    {
        time++;
        // Adding i to the angle puts the movers out of step with each other. They are placed
        // before the step, so the same frame has to deal with their new positions.
        if (InMotion)
            for (var i = 0; i < movers.Count; i++)
                movers[i].AnchoredPosition = new(MathF.Sin(time * 0.1f + i) * 400, MathF.Cos(time * 0.07f + i * 2) * 700);
        EngineLoop.Step(Frame);
    }

    [GlobalCleanup]
    public void End()
    {
        // The loop is reset first, because its Draw handler paints on the surface that is disposed
        // next.
        EngineLoop.Reset();
        surface.Dispose();
    }

    /// <summary>Cells of a plate, a picture and a light; every tenth one moves.</summary>
    void BuildScreen()
    {
        using var bitmap = new SKBitmap(256, 256);
        bitmap.Erase(SKColors.Orange);
        var texture = new Texture(SKImage.FromBitmap(bitmap));
        var plate = new Sprite(texture, new(0, 0, 64, 64), border: new(12, 12, 12, 12));
        var picture = new Sprite(texture, new(64, 0, 96, 96));
        var canvas = new SceneObject("Canvas").Transform;
        canvas.SceneObject.AddComponent<Canvas>();
        canvas.SceneObject.AddComponent<CanvasScaler>();
        canvas.SceneObject.AddComponent<CanvasRaycaster>();
        for (var i = 0; i < Cells; i++)
        {
            // There are 26 cells to a row and 25 rows: x runs from -500 to 500 in steps of 40, y
            // from -850 to 830 in steps of 70.
            var cell = Add(canvas, plate, 90, new(i % 26 * 40 - 500, i / 26 * 70 - 850));
            cell.GetComponent<Image>()!.Kind = ImageKind.Sliced;
            Add(cell, picture, 60, default);
            Add(cell, picture, 20, new(20, 20)).GetComponent<Image>()!.Color = new(1, 0.6f, 0.5f);
            if (i % 10 == 0)
                movers.Add(cell);
        }
        for (var i = 0; i < Texts; i++)
        {
            // With 65 movers for 60 texts, each text hangs on a moving cell of its own.
            var text = new SceneObject("", movers[i % movers.Count]).AddComponent<Text>();
            text.Transform.Size = new(120, 40);
            text.Content = $"{i * 37}";
            text.FontSize = 30;
            text.OutlineColor = Color.Black;
            text.OutlineWidth = 4;
        }
        for (var i = 0; InMotion && i < Emitters; i++)
        {
            var emitter = new SceneObject("", canvas).AddComponent<Particles>();
            emitter.Sprite = picture;
            emitter.Maximum = 150;
            // At 150 particles a second, each living at least one second, an emitter reaches its
            // maximum of 150; ten of them give 1,500.
            emitter.Rate = 150;
            emitter.Lifetime = new(1, 1.2f);
            emitter.Speed = new(50, 300);
            emitter.Additive = true;
            emitter.Play();
        }
    }

    static Transform Add(Transform parent, Sprite sprite, float size, Vector2 at)
    {
        var image = new SceneObject("", parent).AddComponent<Image>();
        image.Sprite = sprite;
        image.Transform.Size = new(size);
        image.Transform.AnchoredPosition = at;
        return image.Transform;
    }
}
