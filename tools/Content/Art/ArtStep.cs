using System.Text.Json;
using Kettlehelm.Art;
using Orvex.Engine;

namespace Kettlehelm.Content.Art;

/// <summary>Draws the atlases, one for each sprite list, and puts the fonts beside them.</summary>
public sealed class ArtStep : IContentStep
{
    /// <summary>Each file in these folders makes an atlas.</summary>
    static readonly string[] lists = ["art/atlases", "art/backdrops", "art/scenes", "art/maps"];

    public string Name => "art";

    public void Run(ContentBuild build)
    {
        Fonts.Write(Path.Combine(build.Output, "fonts"));
        var studio = new Studio(Path.Combine(build.Sources, "art"));
        object[] drawings = [.. build.Files("art", "*.art").Concat(build.Files("art/heroes", "*.txt")).Select(File.ReadAllBytes)];
        object[] places =
        [
            .. drawings,
            .. build.Files("art/backdrops", "*.txt").Concat(build.Files("art/pictures", "*.txt")).Select(File.ReadAllBytes),
        ];
        var atlases = new OutputFolder(Path.Combine(build.Output, "atlases"));
        build.ForEach(lists.SelectMany(folder => build.Files(folder, "*.txt")), list => Place(() =>
            {
                var index = WriteAtlas(build, atlases, Studio.NameOf(list), [.. places, File.ReadAllBytes(list)], () => studio.Draw(list));
                foreach (var sprite in JsonDocument.Parse(index).RootElement.GetProperty("sprites").EnumerateArray())
                    build.Names.Offer(
                        NameKind.Sprite,
                        $"{Path.GetFileNameWithoutExtension(list)}/{sprite.GetProperty("name").GetString()}"
                    );
            }));
        atlases.RemoveOthers();
        Place(() => WriteFigures(build, studio, [.. drawings, .. build.Files("art/figures", "*.txt").Select(File.ReadAllBytes)]));
    }

    /// <summary>Writes NAME.png with the parts, NAME.json with their places and NAME.figure with joints and movements.</summary>
    static void WriteFigures(ContentBuild build, Studio studio, object[] sources)
    {
        var output = new OutputFolder(Path.Combine(build.Output, "figures"));
        var figures = studio.Figures();
        build.ForEach(figures.Names, name => Place(() =>
            {
                Lazy<Puppet> puppet = new(() => figures.Draw(name));
                object[] own = [name, .. sources];
                output.Write(
                    name + ".figure",
                    build.Cache.GetOrMake("figure", own, () => FigureData.Write(Describe(name, puppet.Value)), typeof(Studio))
                );
                WriteAtlas(build, output, name, own, () => new Atlas(puppet.Value.Sprites));
                build.Names.Offer(NameKind.Figure, name);
            }));
        output.RemoveOthers();
    }

    static byte[] WriteAtlas(ContentBuild build, OutputFolder output, string name, object[] sources, Func<Atlas> draw)
    {
        Lazy<Atlas> atlas = new(draw);
        var index = build.Cache.GetOrMake("atlas index", sources, () => atlas.Value.Index(name + ".png"), typeof(Studio));
        output.Write(name + ".json", index);
        output.Write(name + ".png", build.Cache.GetOrMake("atlas", sources, () => atlas.Value.Picture(), typeof(Studio)));
        // Together they would fill the memory before anybody collects them.
        if (atlas.IsValueCreated)
            atlas.Value.Dispose();
        return index;
    }

    /// <summary>The engine counts y upwards and places joints from their parents.</summary>
    static FigureDescription Describe(string name, Puppet puppet)
    {
        var places = puppet.Joints.ToDictionary(joint => joint.Bone, joint => joint.Place);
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
        Parallel.ForEach(lists.SelectMany(folder => Directory.GetFiles(Path.Combine(sources, folder), "*.txt")), list =>
        {
            var name = Studio.NameOf(list);
            if (names.Count == 0 || names.Contains(name, StringComparer.OrdinalIgnoreCase))
                ContactSheet.Write(Path.Combine(output, name + ".png"), studio.Sprites(list));
        });
        var figures = studio.Figures();
        foreach (var name in figures.Names.Where(name => names.Count == 0 || names.Contains(name, StringComparer.OrdinalIgnoreCase)))
        {
            var puppet = figures.Draw(name);
            using var atlas = new Atlas(puppet.Sprites);
            FigureSheet.Write(Path.Combine(output, "figures", name + ".png"), Describe(name, puppet), atlas);
        }
    }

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
