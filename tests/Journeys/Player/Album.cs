/*
 * Records what a journey has shown, as pictures and as a list of opened views. `NoteOpened` is
 * meant to run once per frame, as it also counts the frames; `KeepIfNew` decides whether a view
 * deserves a picture and `Keep` draws, shrinks and saves it. `Close` comes last: it writes the
 * lists and the contact sheet and frees the small pictures gathered until then. `PrintUnopened`
 * later reads those lists from the folders of all journeys and compares them with the registered
 * views.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Kettlehelm.Journeys;

/// <summary>What a journey leaves in its folder: a picture of each view, a contact sheet, and the windows that it has opened.</summary>
sealed partial class Album
{
    const string OpenedFile = "views.txt";
    const string StepsFile = "steps.txt";
    const int SheetColumns = 5;
    const int SmallWidth = 360;
    const int CaptionHeight = 28;

    /// <summary>
    /// The build writes this folder into the assembly's metadata. Single fails if the entry is
    /// missing or there twice.
    /// </summary>
    public static readonly string Root = typeof(Album)
        .Assembly.GetCustomAttributes<AssemblyMetadataAttribute>()
        .Single(static entry => entry.Key == "Artifacts")
        .Value!;

    /// <summary>
    /// Names of views with their titles, digits removed, that have had their chance of a picture.
    /// </summary>
    readonly HashSet<string> seen = [];
    readonly SortedDictionary<string, int> opened = [];
    /// <summary>
    /// Shrunken copies for the contact sheet, owned by the album until `Close`. Their count also
    /// numbers the files.
    /// </summary>
    readonly List<(string Name, SKBitmap Picture)> small = [];
    SKFont? captionFont;
    int frames;

    public Album(string journey)
    {
        Name = journey;
        Folder = Path.Combine(Root, journey);
        // Whatever an earlier run of the same journey left is deleted, so the folder never mixes
        // two runs.
        if (Directory.Exists(Folder))
            Directory.Delete(Folder, recursive: true);
        Directory.CreateDirectory(Folder);
    }

    public string Name { get; }

    public string Folder { get; }

    /// <summary>The classes of the windows and screens that have been open, each with the frame in which it opened.</summary>
    public IReadOnlyDictionary<string, int> Opened => opened;

    /// <summary>Fails with the registered windows and screens that none of the journeys played so far has opened.</summary>
    public static int PrintUnopened()
    {
        Ways.Renew();
        // Journeys of the random player and the month player don't count; they are recognised by
        // their class name anywhere in the path.
        var opened = Directory
            .GetFiles(Root, OpenedFile, SearchOption.AllDirectories)
            .Where(static file => !file.Contains(nameof(RandomPlayer)) && !file.Contains(nameof(MonthPlayer)))
            .SelectMany(static file => ReadOpened(file).Keys);
        var registered = WindowList
            .All.Select(static entry => entry.Class)
            .Concat(ScreenController.Screens.Select(static entry => entry.Class))
            .Select(static view => view.Name);
        var unopened = registered.Except(opened).Order().ToList();
        Console.WriteLine(
            unopened.Count == 0 ? "Journeys open every window and screen." : "None of the journeys whose pictures are here opens:"
        );
        unopened.ForEach(static name => Console.WriteLine("  " + name));
        // 0 when nothing is missing and 1 otherwise, in the manner of an exit code.
        return unopened.Count == 0 ? 0 : 1;
    }

    /// <summary>The same of a journey that was played before.</summary>
    public static Dictionary<string, int> OpenedIn(string journey) =>
        Path.Combine(Root, journey, OpenedFile) is var file && File.Exists(file) ? ReadOpened(file) : [];

    /// <summary>Notes the windows that are open in this frame. An empty one doesn't count.</summary>
    public void NoteOpened()
    {
        frames++;
        foreach (var window in Places.OpenWindows())
        {
            var name = window.GetType().Name;
            // A screen counts at once, a window only when it has live text. An empty window is
            // looked at again in later frames, so the number noted is the frame in which its words
            // first showed.
            if (!opened.ContainsKey(name) && (window is UIScreen || HasWords(window)))
                opened.Add(name, frames);
        }
    }

    /// <summary>Takes a picture if a view is in front for the first time. A dialog counts anew with each title.</summary>
    public void KeepIfNew(Sight sight)
    {
        if (!Options.TakesPictures)
            return;
        // All new views are marked as seen, but one picture is taken, named after the last of
        // them, since it shows the whole scene anyway.
        string? newest = null;
        foreach (var view in sight.Views.Where(static view => !Shown.IsToastView(view)))
        {
            var title = sight
                .All.Find(shown => shown.Drawable is Text && shown.View == view && shown.Drawable.Name.Contains("Title"))
                ?.Words;
            // Without digits, "Level 3" and "Level 4" are the same title and give one picture;
            // another wording gives a second.
            if (seen.Add(view.PlainName() + Digits().Replace(title ?? "", "")))
                newest = view.PlainName();
        }
        if (newest is not null)
            Keep(newest);
    }

    /// <summary>Takes a picture and answers its path.</summary>
    public string Keep(string name)
    {
        // Numbered from 01 in the order taken, so that the files sort like the journey.
        name = $"{small.Count + 1:00}-{name}";
        var pixels = Screen.Size * Screen.PixelRatio;
        var (width, height) = ((int)MathF.Round(pixels.X), (int)MathF.Round(pixels.Y));
        using var picture = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        // Canvas and painter are disposed at the end of this block, before the bitmap is shrunk
        // and encoded.
        using (var canvas = new SKCanvas(picture))
        using (var painter = new Painter())
        {
            canvas.Clear(SKColors.Black);
            painter.DrawScene(canvas, width, height);
        }
        captionFont ??= FontAsset.Default?.Face?.At(18, bold: false, italic: false);
        // The height keeps the proportions: 1080 x 1920 becomes 360 wide and 360 * 1920 / 1080 =
        // 640 high.
        small.Add((name, picture.Resize(new SKSizeI(SmallWidth, SmallWidth * height / width), new SKSamplingOptions(SKFilterMode.Linear))));
        return Write(picture, name);
    }

    /// <summary>
    /// To be called once, at the end: the small pictures are disposed here, and the sheet needs
    /// them and the font before that.
    /// </summary>
    public void Close(IEnumerable<string> steps)
    {
        // One "name frame" pair to a line, which `ReadOpened` splits at the space. Class names
        // contain none.
        File.WriteAllLines(Path.Combine(Folder, OpenedFile), opened.Select(static view => $"{view.Key} {view.Value}"));
        File.WriteAllLines(Path.Combine(Folder, StepsFile), steps);
        if (small.Count > 1)
            WriteSheet();
        small.ForEach(static entry => entry.Picture.Dispose());
        captionFont?.Dispose();
    }

    static bool HasWords(IWindow window) =>
        window.ViewRoot is { } root && root.GetComponentsBelow<Text>().Any(static text => text is { IsLive: true, Content.Length: > 0 });

    static Dictionary<string, int> ReadOpened(string file) =>
        File.ReadLines(file).Select(static line => line.Split(' ')).ToDictionary(static line => line[0], static line => int.Parse(line[1]));

    void WriteSheet()
    {
        // The tallest picture sets the height of all rows, so pictures of different shapes don't
        // overlap.
        var cellHeight = small.Max(static entry => entry.Picture.Height) + CaptionHeight;
        var columns = Math.Min(small.Count, SheetColumns);
        // Rows are rounded up: 12 pictures in 5 columns give (12 + 4) / 5 = 3 rows.
        using var sheet = new SKBitmap(columns * SmallWidth, (small.Count + columns - 1) / columns * cellHeight);
        using var canvas = new SKCanvas(sheet);
        using var ink = new SKPaint { Color = new(0xFF, 0xB7, 0x2E) };
        canvas.Clear(new(0x12, 0x0E, 0x26));
        foreach (var (i, (name, picture)) in small.Index())
        {
            // Fills row by row: picture 7, counted from 0, goes to column 2 of row 1.
            var corner = new SKPoint(i % columns * SmallWidth, i / columns * cellHeight);
            using var image = SKImage.FromBitmap(picture);
            // The picture starts below a strip of `CaptionHeight`, in which its name is written.
            canvas.DrawImage(image, corner.X, corner.Y + CaptionHeight, SKSamplingOptions.Default);
            canvas.DrawText(name, corner.X + 8, corner.Y + CaptionHeight - 8, SKTextAlign.Left, captionFont, ink);
        }
        Write(sheet, "sheet");
    }

    string Write(SKBitmap picture, string name)
    {
        var path = Path.Combine(Folder, name + ".png");
        using var pixels = picture.PeekPixels();
        // A light filter and the lowest compression trade larger files for speed.
        using var data = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, zLibLevel: 1));
        File.WriteAllBytes(path, data!.ToArray());
        return path;
    }

    [GeneratedRegex(@"\d")]
    private static partial Regex Digits();
}
