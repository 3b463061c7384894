/*
 * Times a frame of a ScrollViewLoop that moves at a steady speed. Start builds a masked view with
 * a four-column grid as its content, gives it 32 cells through AddCells, starts the list and runs
 * 120 frames to warm up. Fling sets the speed and steps the engine; each call goes on from the
 * last position until the list nears its end and jumps back to the top.
 */
using BenchmarkDotNet.Attributes;
using Orvex.Engine;
using SkiaSharp;

/// <summary>A frame of a list of 10,000 entries, four side by side, while it is flung: 32 cells show whatever comes by.</summary>
[MemoryDiagnoser]
public class ListBenchmark
{
    const int Entries = 10_000;
    const int Columns = 4;
    /// <summary>
    /// The view is 1,700 high, or 6.8 rows of 250, and so can touch eight rows at once: eight rows
    /// of four are 32 cells.
    /// </summary>
    const int Cells = 32;
    const float Size = 250;
    /// <summary>
    /// At 60 units a frame, a new row of 250 comes into sight about every fourth frame.
    /// </summary>
    const float WayPerFrame = 60;

    readonly Painter painter = new();
    SKSurface surface = null!;
    ScrollViewLoop list = null!;

    [GlobalSetup]
    public void Start()
    {
        EngineLoop.Reset();
        surface = SKSurface.CreateNull(1080, 1920);
        EngineLoop.Draw += () => painter.DrawScene(surface.Canvas, 1080, 1920);
        var canvas = new SceneObject("Canvas").Transform;
        canvas.SceneObject.AddComponent<Canvas>();
        canvas.SceneObject.AddComponent<CanvasScaler>();
        var view = new SceneObject("List", canvas);
        view.Transform.Size = new(1000, 1700);
        view.AddComponent<RectMask>();
        list = view.AddComponent<ScrollViewLoop>();
        var content = new SceneObject("Content", view.Transform).Transform;
        // The content is as wide as the view and hangs from its top edge; with the pivot at the
        // top too, it grows downwards.
        content.AnchorMin = new(0, 1);
        content.AnchorMax = new(1, 1);
        content.Pivot = new(0.5f, 1);
        content.SizeDelta = default;
        var grid = content.SceneObject.AddComponent<GridLayout>();
        grid.CellSize = new(Size);
        grid.Limit = GridLimit.FixedColumns;
        grid.Count = Columns;
        content.SceneObject.AddComponent<SizeFitter>();
        list.Content = content;
        list.Horizontal = false;
        // Group and child size must match the grid's column count and cell size above, as the list
        // and the grid each reckon with their own.
        list.GroupSize = Columns;
        list.ChildSize = new(Size);
        list.MaxCount = Entries;
        AddCells(content);
        // Writing the index gives a cell's text new content to lay out. The lambda is static and
        // captures nothing, so it adds no closure to the memory figures.
        list.OnUpdateItem = static (index, cell) => cell.GetComponentBelow<Text>()!.Content = $"{index}";
        list.InitScrollView(0, true, true);
        for (var i = 0; i < 120; i++)
            Fling();
    }

    [Benchmark]
    public void Fling()
    {
        // UpIndex counts rows, so it is multiplied by the columns to get entries. The jump comes
        // once it passes 10,000 - 64 = 9,936, which is at row 2,485.
        if (list.UpIndex * Columns > Entries - 2 * Cells)
            list.InitScrollView(0, true, true);
        // The velocity is per second: 3,600 units over a step of 1/60 second make 60. Setting it
        // for each frame keeps the speed even if the list slows down by itself.
        list.Velocity = new(0, WayPerFrame * 60);
        EngineLoop.Step(1 / 60f);
    }

    [GlobalCleanup]
    public void End()
    {
        // The Draw handler uses the surface, so the loop is reset before the surface is disposed.
        EngineLoop.Reset();
        surface.Dispose();
    }

    static void AddCells(Transform content)
    {
        using var bitmap = new SKBitmap(256, 256);
        var texture = new Texture(SKImage.FromBitmap(bitmap));
        var plate = new Sprite(texture, new(0, 0, 64, 64), border: new(12, 12, 12, 12));
        var picture = new Sprite(texture, new(64, 0, 96, 96));
        for (var i = 0; i < Cells; i++)
        {
            var cell = new SceneObject("Cell", content);
            var frame = cell.AddComponent<Image>();
            frame.Sprite = plate;
            frame.Kind = ImageKind.Sliced;
            var icon = new SceneObject("Icon", cell.Transform).AddComponent<Image>();
            icon.Sprite = picture;
            icon.Transform.Size = new(150);
            var number = new SceneObject("Number", cell.Transform).AddComponent<Text>();
            number.Transform.Size = new(200, 60);
            number.FontSize = 40;
            number.OutlineWidth = 4;
            number.OutlineColor = Color.Black;
        }
    }
}
