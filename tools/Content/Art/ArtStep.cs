using System.Text.Json;
using Kettlehelm.Art;

namespace Kettlehelm.Content.Art;

/// <summary>Draws the atlases, one for each sprite list, and puts the fonts beside them.</summary>
public sealed class ArtStep : IContentStep
{
    public string Name => "art";

    public void Run(ContentBuild build)
    {
        Fonts.Write(Path.Combine(build.Output, "fonts"));
        var studio = new Studio(Path.Combine(build.Sources, "art"));
        var drawings = build.Files("art", "*.art").Select(object (file) => File.ReadAllBytes(file)).ToArray();
        var output = new OutputFolder(Path.Combine(build.Output, "atlases"));
        build.ForEach(build.Files("art/atlases", "*.txt"), list => Place(() =>
        {
            Lazy<Atlas> atlas = new(() => studio.Draw(list));
            object[] sources = [.. drawings, File.ReadAllBytes(list)];
            var index = build.Cache.GetOrMake("atlas index", sources, () => atlas.Value.Index(), typeof(Studio));
            output.Write(Studio.NameOf(list) + ".json", index);
            output.Write(Studio.NameOf(list) + ".png", build.Cache.GetOrMake("atlas", sources, () => atlas.Value.Picture(), typeof(Studio)));
            foreach (var sprite in JsonDocument.Parse(index).RootElement.GetProperty("sprites").EnumerateArray())
                build.Names.Offer(NameKind.Sprite, $"{Path.GetFileNameWithoutExtension(list)}/{sprite.GetProperty("name").GetString()}");
        }));
        output.RemoveOthers();
    }

    /// <summary>Writes a contact sheet for each atlas, or for those named.</summary>
    public static void WriteSheets(string sources, string output, IReadOnlyCollection<string> names)
    {
        var studio = new Studio(Path.Combine(sources, "art"));
        Parallel.ForEach(Directory.GetFiles(Path.Combine(sources, "art/atlases"), "*.txt"), list =>
        {
            var name = Studio.NameOf(list);
            if (names.Count == 0 || names.Contains(name))
                ContactSheet.Write(Path.Combine(output, name + ".png"), studio.Sprites(list));
        });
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
    }
}
