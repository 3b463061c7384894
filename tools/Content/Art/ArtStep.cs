/*
 * Turns the art sources into what the game loads: atlases, single pictures and jointed figures,
 * next to the fonts. Run sends all three through PaintCache, which paints only when it has no
 * matching files, and offers the sprite and figure names to the build in either case. Place wraps
 * the work, so that a fault in a drawing surfaces as a SourceException with its file and line.
 * WriteSheets is a separate way in, which draws previews without the cache.
 */
using System.Text.Json;
using Kettlehelm.Art;
using Orvex.Engine;
using SkiaSharp;

namespace Kettlehelm.Content.Art;

/// <summary>Draws the atlases, one for each sprite list, and puts the fonts beside them.</summary>
public sealed class ArtStep : IContentStep
{
    /// <summary>
    /// Kept apart from the atlas folders because each sprite here becomes its own file; WriteSheets
    /// adds it to them again.
    /// </summary>
    const string Posters = "art/posters";

    /// <summary>Each file in these folders makes an atlas.</summary>
    static readonly string[] lists = ["art/atlases", "art/backdrops", "art/scenes", "art/maps"];

    public string Name => "art";

    public void Run(ContentBuild build)
    {
        Fonts.Write(Path.Combine(build.Output, "fonts"));
        var studio = new Studio(Path.Combine(build.Sources, "art"));
        var cache = new PaintCache(build.Cache, studio);
        var atlases = new OutputFolder(Path.Combine(build.Output, "atlases"));
        // Place sits inside the loop, so a fault is translated before ForEach records it as a
        // problem, and the other lists still get their turn.
        build.ForEach(lists.SelectMany(folder => build.Files(folder, "*.txt")), list => Place(() =>
            {
                var name = Studio.NameOf(list);
                // Two files, index first and picture second. FilesOf, the count and the two writes
                // below must agree on this.
                var files = cache.GetOrPaint(RecipeOf(build, list), 2, () => FilesOf(name, studio.Draw(list)));
                atlases.Write(name + ".json", files[0]);
                atlases.Write(name + SourceFolder.Pixels, files[1]);
                // The names are read from the index rather than from the studio, so they are also
                // offered when the files come from the cache and nothing is drawn.
                foreach (var sprite in JsonDocument.Parse(files[0]).RootElement.GetProperty("sprites").EnumerateArray())
                    build.Names.Offer(
                        NameKind.Sprite,
                        $"{Path.GetFileNameWithoutExtension(list)}/{sprite.GetProperty("name").GetString()}"
                    );
            }));
        // Has to wait until the loop has written its files.
        atlases.RemoveOthers();
        // Unlike in the loop above, a fault in a poster leaves Run altogether, and the figures are
        // not reached.
        Place(() => WritePosters(build, studio, cache));
        Place(() => WriteFigures(build, studio, cache));
    }

    /// <summary>Large pictures are loaded one by one: each sprite of such a list becomes a file in a folder with the list's name.</summary>
    static void WritePosters(ContentBuild build, Studio studio, PaintCache cache)
    {
        var output = new OutputFolder(Path.Combine(build.Output, "pictures"));
        foreach (var list in build.Files(Posters, "*.txt"))
        {
            // The names come from the keys and the files from the values of the same list, and Zip
            // pairs them by position. A list "x" with the sprites a and b gives "x/a" and "x/b",
            // hence the folder.
            string[] names = [.. studio.Sprites(list).Keys.Select(name => $"{Path.GetFileNameWithoutExtension(list)}/{name}")];
            var files = cache.GetOrPaint(RecipeOf(build, list), names.Length, () =>
                [.. studio.Sprites(list).Values.Select(poster => Pack(poster.Render()))]
            );
            foreach (var (name, file) in names.Zip(files))
            {
                output.Write(name + SourceFolder.Pixels, file);
                build.Names.Offer(NameKind.Sprite, name);
            }
        }
        output.RemoveOthers();
    }

    /// <summary>Writes NAME.pixels with the parts, NAME.json with their places and NAME.figure with joints and movements.</summary>
    static void WriteFigures(ContentBuild build, Studio studio, PaintCache cache)
    {
        var output = new OutputFolder(Path.Combine(build.Output, "figures"));
        var figures = studio.Figures();
        // This text is part of the recipe of each figure, so a change to any motion paints all
        // figures anew.
        var motions = studio.TextOf("figures/motions.txt");
        build.ForEach(figures.Names, name => Place(() =>
            {
                var files = cache.GetOrPaint($"{figures.RecipeOf(name)}\n{motions}", 3, () =>
                {
                    // One puppet supplies both the sprites and the description, in the order in
                    // which the three files are written below.
                    var puppet = figures.Draw(name);
                    return [.. FilesOf(name, new Atlas(puppet.Sprites)), FigureData.Write(Describe(name, puppet))];
                });
                output.Write(name + ".json", files[0]);
                output.Write(name + SourceFolder.Pixels, files[1]);
                output.Write(name + ".figure", files[2]);
                build.Names.Offer(NameKind.Figure, name);
            }));
        output.RemoveOthers();
    }

    /// <summary>
    /// The relative path keeps lists with equal text apart and makes the recipe independent of
    /// where the sources lie.
    /// </summary>
    static string RecipeOf(ContentBuild build, string list) => $"{Path.GetRelativePath(build.Sources, list)}\n{File.ReadAllText(list)}";

    /// <summary>Index and picture. The atlas ends here: together they would fill the memory before anybody collects them.</summary>
    static byte[][] FilesOf(string name, Atlas atlas)
    {
        using (atlas)
            return [atlas.Index(name + ".png"), Pack(atlas.Picture())];
    }

    /// <summary>As the game reads it.</summary>
    static byte[] Pack(SKBitmap picture)
    {
        // Takes over the bitmap and disposes of it, so callers must not use it afterwards. The
        // peeked pixels are a view into its memory and therefore end first.
        using (picture)
        using (var pixels = picture.PeekPixels())
            return PackedPixels.Pack(pixels, thoroughly: true);
    }

    /// <summary>The engine counts y upwards and places joints from their parents.</summary>
    static FigureDescription Describe(string name, Puppet puppet)
    {
        // Looks up the place of each bone in the drawing. Bones must be unique and each parent
        // must be among them, or the lookups throw. A parent at (100, 80) with a child at (110,
        // 60) gives the offset (10, 20): y is subtracted the other way round because it changes
        // direction. A joint with an empty parent is a root and gets 0, 0.
        var places = puppet.Joints.ToDictionary(joint => joint.Bone, joint => joint.Place);
        // The kind of change in a track is carried over by its name, so both enums must spell it
        // alike.
        return new FigureDescription(
            name,
            puppet.Bounds.Width,
            puppet.Bounds.Height,
            [
                .. puppet.Joints.Select(joint =>
                    joint.Parent == ""
                        ? new Joint(joint.Bone, null, 0, 0)
                        : new Joint(
                            joint.Bone,
                            joint.Parent,
                            joint.Place.X - places[joint.Parent].X,
                            places[joint.Parent].Y - joint.Place.Y
                        )
                ),
            ],
            [.. puppet.Parts.Select(part => new FigurePart(part.Sprite, part.Joint, part.Sprite))],
            [
                .. puppet.Motions.Select(motion => new FigureMove(
                    motion.Name,
                    motion.Length,
                    motion.Loop,
                    [
                        .. motion.Tracks.Select(track => new JointTrack(
                            track.Bone,
                            Enum.Parse<JointProperty>(track.Change.ToString()),
                            track.Keys
                        )),
                    ],
                    motion.Moments.ToDictionary()
                )),
            ]
        );
    }

    /// <summary>Writes a contact sheet for each atlas and each figure, or for those named.</summary>
    public static void WriteSheets(string sources, string output, IReadOnlyCollection<string> names)
    {
        var studio = new Studio(Path.Combine(sources, "art"));
        Parallel.ForEach(lists.Append(Posters).SelectMany(folder => Directory.GetFiles(Path.Combine(sources, folder), "*.txt")), list =>
        {
            var name = Studio.NameOf(list);
            // An empty collection of names selects everything; otherwise case does not matter.
            if (names.Count == 0 || names.Contains(name, StringComparer.OrdinalIgnoreCase))
                ContactSheet.Write(Path.Combine(output, name + ".png"), studio.Sprites(list));
        });
        var figures = studio.Figures();
        var motions = studio.TextOf("figures/motions.txt");
        // Figures go one after the other, unlike the lists above, because FigureSheet works with
        // the static Screen and EngineLoop, which parallel runs would share.
        foreach (var name in figures.Names.Where(name => names.Count == 0 || names.Contains(name, StringComparer.OrdinalIgnoreCase)))
        {
            var puppet = figures.Draw(name);
            using var atlas = new Atlas(puppet.Sprites);
            FigureSheet.Write(Path.Combine(output, "figures", name + ".png"), Describe(name, puppet), atlas);
        }
    }

    /// <summary>
    /// Rethrows an ArtException as a SourceException. Of several gathered in an AggregateException
    /// just the first is reported; an aggregate without any passes through unchanged.
    /// </summary>
    static void Place(Action work)
    {
        try
        {
            work();
        }
        catch (ArtException fault)
        {
            throw new SourceException(fault.File, fault.Line, fault.Message);
        }
        catch (AggregateException faults) when (faults.Flatten().InnerExceptions.OfType<ArtException>().FirstOrDefault() is { } fault)
        {
            // Several sprites with the same fault, drawn at once.
            throw new SourceException(fault.File, fault.Line, fault.Message);
        }
    }
}
