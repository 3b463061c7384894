using SkiaSharp;

namespace Kettlehelm.Art;

/// <summary>
/// A jointed figure cut into sprites. The contours of all parts come first and their colours on top, so that the figure
/// keeps one outline however it moves.
/// </summary>
public sealed class Puppet
{
    const string Ground = "root";

    readonly List<(string Joint, string Sprite)> parts = [];
    readonly Dictionary<string, Sprite> sprites = [];

    /// <param name="density">Pixels of one unit of the drawing.</param>
    public Puppet(Drawing drawing, float density, float contour, IReadOnlyList<Motion> motions)
    {
        Bounds = drawing.Bounds;
        Joints = [new Drawing.Joint(Ground, "", default), .. drawing.Joints.Select(joint => joint with { Parent = NameOf(joint.Parent) })];
        var places = Joints.ToDictionary(joint => joint.Bone, joint => joint.Place);
        var cut = drawing.Parts().Select(part => (Bone: NameOf(part.Bone), part.Part)).ToList();
        for (var i = 0; i < cut.Count; i++)
        {
            var (bone, part) = cut[i];
            Add(bone, $"{i}-contour", part.Bounds, places[bone], density, contour, canvas =>
                part.DrawContour(canvas, contour, Palette.Ink)
            );
        }
        for (var i = 0; i < cut.Count; i++)
        {
            var (bone, part) = cut[i];
            Add(bone, $"{i}", part.Bounds, places[bone], density, 1, part.DrawColours);
        }
        Motions = [.. motions.Select(motion => motion with { Tracks = [.. motion.Tracks.Where(track => places.ContainsKey(track.Bone))] })];
    }

    /// <summary>Parents come before their children; y points down.</summary>
    public IReadOnlyList<Drawing.Joint> Joints { get; }

    /// <summary>From the back to the front.</summary>
    public IReadOnlyList<(string Joint, string Sprite)> Parts => parts;

    public IReadOnlyDictionary<string, Sprite> Sprites => sprites;
    public IReadOnlyList<Motion> Motions { get; }
    public SKRect Bounds { get; }

    static string NameOf(string bone) => bone == "" ? Ground : bone;

    /// <summary>Its pivot is the joint, wherever that lies.</summary>
    void Add(string bone, string name, SKRect bounds, SKPoint joint, float density, float margin, Action<SKCanvas> draw)
    {
        bounds.Inflate(margin + 1, margin + 1);
        var width = (int)MathF.Ceiling(bounds.Width * density);
        var height = (int)MathF.Ceiling(bounds.Height * density);
        var pivot = new SKPoint((joint.X - bounds.Left) * density / width, 1 - (joint.Y - bounds.Top) * density / height);
        sprites.Add(name, new Sprite(width, height, DrawInBounds) { Density = density, Pivot = pivot });
        parts.Add((bone, name));

        void DrawInBounds(SKCanvas canvas)
        {
            canvas.Scale(density);
            canvas.Translate(-bounds.Left, -bounds.Top);
            draw(canvas);
        }
    }
}
