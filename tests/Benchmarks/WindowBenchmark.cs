/*
 * Times the life of a window: copying a template under the canvas, one engine step with its
 * drawing calls, and destroying the copy. Start parses the markup once, expands it and has
 * TemplateReader build the template's objects with sprites from Pictures, so no parsing is in the
 * figures. OpenAndClose removes what it has added, so each invocation starts from an empty canvas.
 */
using BenchmarkDotNet.Attributes;
using Orvex.Engine;
using SkiaSharp;

/// <summary>Opening a heavy window: copying its template of 1,000 objects, then the first frame with all texts and layouts.</summary>
[MemoryDiagnoser]
public class WindowBenchmark
{
    /// <summary>
    /// A row consists of eight objects, itself included, so the repeat makes 800 of them inside the
    /// three outer ones. Content has no height of its own: its layout has to add up 100 rows of 120
    /// and 99 gaps of 10, which is 12,990.
    /// </summary>
    const string Written = """
        <object anchor="fill">
          <object size="900 1600">
            <Image sprite="ui/panel" kind="Sliced"/><RectMask/><ScrollRect content="Content" horizontal="false"/>
            <object name="Content" anchor="top wide" size="0 0">
              <ColumnLayout spacing="10" fillAcross="true"/><SizeFitter/>
              <object repeat="100" size="800 120">
                <Image sprite="ui/row" kind="Sliced"/>
                <object anchor="left" size="90" at="20 0"><Image sprite="ui/icon"/><object size="40"><Image sprite="ui/badge"/></object></object>
                <object anchor="left" size="300 40" at="130 20"><Text content="Mend the road {n}" fontSize="32" align="Left"/></object>
                <object anchor="left" size="300 40" at="130 -20"><Text content="The bridge at the harbour needs {n} planks" fontSize="24" bestFit="true"/></object>
                <object anchor="right" size="200 80" at="-20 0">
                  <Image sprite="ui/button" kind="Sliced"/><Button/>
                  <object anchor="fill"><Text content="Take" fontSize="36" outlineWidth="4" outlineColor="#191430"/></object>
                  <object anchor="right" size="30"><Image sprite="ui/dot"/></object>
                </object>
              </object>
            </object>
          </object>
        </object>
        """;

    /// <summary>
    /// Supplies the template's pictures from memory, so that no files are needed.
    /// </summary>
    sealed class Pictures : IAssetSource
    {
        readonly SpriteAtlas atlas;

        public Pictures()
        {
            // The six sprites lie side by side, each 40 wide, and end at 240 of the 256 pixels.
            // Their borders of 10 leave a middle of 20 to stretch when an image is sliced.
            using var bitmap = new SKBitmap(256, 256);
            var texture = new Texture(SKImage.FromBitmap(bitmap));
            atlas = new(
                texture,
                [
                    .. new[] { "panel", "row", "icon", "badge", "button", "dot" }.Select(
                        (name, i) => new Sprite(texture, new(i * 40, 0, 40, 40), name, new(10, 10, 10, 10))
                    ),
                ]
            );
        }

        /// <summary>
        /// Finds no single assets; pictures come from the atlas alone.
        /// </summary>
        public EngineObject? Find(string path, Type type) => null;

        /// <summary>
        /// Gives the same atlas for whatever set is asked for, so a name in the markup must be one
        /// of the six above.
        /// </summary>
        public SpriteAtlas? FindAtlas(string set) => atlas;
    }

    readonly Painter painter = new();
    SKSurface surface = null!;
    SceneObject template = null!;
    Transform canvas = null!;

    [GlobalSetup]
    public void Start()
    {
        EngineLoop.Reset();
        surface = SKSurface.CreateNull(1080, 1920);
        EngineLoop.Draw += () => painter.DrawScene(surface.Canvas, 1080, 1920);
        canvas = new SceneObject("Canvas").Transform;
        canvas.SceneObject.AddComponent<Canvas>();
        canvas.SceneObject.AddComponent<CanvasScaler>();
        template = TemplateReader.Read(new TemplateStyles().Expand(TemplateElement.Parse(Written, "window")), new Pictures(), "window");
    }

    [Benchmark]
    public void OpenAndClose()
    {
        var window = template.Copy(canvas);
        // Texts and layouts of the fresh copy are worked out in this step, which is why it belongs
        // to the measurement.
        EngineLoop.Step(1 / 60f);
        // Destroys the copy at once, so its removal is counted here and the next invocation
        // doesn't meet its remains.
        EngineObject.DestroyNow(window);
    }

    [GlobalCleanup]
    public void End()
    {
        // Reset before the surface goes, because the Draw handler paints on it.
        EngineLoop.Reset();
        surface.Dispose();
    }
}
