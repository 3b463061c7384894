/*
 * Works in two passes over the source assets, grouped so that files which differ only in extension
 * share a bundle. The first pass reads the templates, offers their names, asks for their texts and
 * gathers which other bundles they use. The second packs the bundles and hands each to the package
 * or to OnDemandContent. The manifest and the file list come last, since they draw on both passes,
 * and are written only when the build has no problems. ClientCheck later takes the shared
 * TemplateBook from the build.
 */
using System.Reflection;
using System.Text;
using Kettlehelm.Content.Checks;
using Orvex.Engine;

namespace Kettlehelm.Content.Bundles;

/// <summary>
/// Packs pictures, templates, figures, fonts and sounds into bundles, one for each asset with its parts, and writes down which bundle
/// needs which. Templates are built once as the game will build them, so that a mistake stops the build.
/// </summary>
public sealed class BundleStep : IContentStep
{
    const string Root = "assets/gameassets/";
    const string Folder = "gameassets/android/assetbundles/";
    const string Template = ".prefab";

    public string Name => "bundles";

    public void Run(ContentBuild build)
    {
        ComponentTypes.Add(Assembly.Load("Client"));
        var assets = new SourceFolder(build.Sources, build.Output, Root) { NamesOnly = true };
        Place(() => assets.Refresh());

        var templates = new TemplateBook();
        build.Share(templates);
        var onDemand = new OnDemandContent(build.Sources);
        build.Share(onDemand);
        // Keys and values are names as NameOf gives them. It is a plain dictionary, so the loop
        // that fills it has to stay on one thread.
        var needs = new Dictionary<string, string[]>();
        var bundles = assets.Paths.GroupBy(BundleOf).ToList();
        foreach (var bundle in bundles)
        {
            // A broken template ends the work on its own bundle only; the other bundles are still
            // read and their mistakes reported too.
            build.Problems.Guard(() =>
            {
                var needed = Needs(build, templates, assets, bundle);
                needs[onDemand.NameOf(bundle.Key)] = [.. needed.Select(onDemand.NameOf)];
            });
        }
        build.ForEach(bundles, bundle => Place(() =>
            {
                var packed = Pack(build, assets, onDemand, [.. bundle.Order(StringComparer.Ordinal)]);
                // Has needs the package name: a name that NameOf has already changed matches no
                // rule.
                if (onDemand.Has(bundle.Key))
                    onDemand.Add(onDemand.NameOf(bundle.Key), packed);
                else
                    build.Package.Write(Folder + bundle.Key, packed);
            }));
        // A bundle whose templates failed has no entry in needs, and List would throw when looking
        // it up.
        if (build.Problems.Any)
            return;
        var manifest = new BundleFile();
        manifest.Add("AssetBundleManifest", new BundleManifest(needs).ToBytes());
        build.Package.Write(Folder + "assetbundles", manifest.ToBytes());
        build.Package.Write(Folder + "assets/filelist_add.xml", onDemand.List(assets.Paths.Where(IsTemplate), BundleOf, needs));
    }

    static bool IsTemplate(string asset) => asset.EndsWith(Template, StringComparison.Ordinal);

    /// <summary>
    /// "assets/gameassets/ui/main menu.prefab" becomes "assets/gameassets/ui/main_menu.bundle", and
    /// so does a "main menu.png" beside it.
    /// </summary>
    static string BundleOf(string asset) => Path.ChangeExtension(asset, ".bundle").Replace(' ', '_');

    /// <summary>The bundles that must be open before this one's templates are whole.</summary>
    static string[] Needs(ContentBuild build, TemplateBook templates, SourceFolder assets, IGrouping<string, string> bundle)
    {
        var used = new UsedAssets(assets);
        foreach (var path in bundle.Where(IsTemplate))
        {
            Place(() =>
            {
                var template = assets.ReadTemplate(path);
                // The key has neither root nor extension: "assets/gameassets/ui/main.prefab" is
                // kept, and offered below, as "ui/main".
                templates.Add(
                    path[Root.Length..^Template.Length],
                    TemplateReader.Read(template, used, Path.GetFileNameWithoutExtension(path))
                );
                AskForTexts(build, template);
            });
            build.Names.Offer(NameKind.Template, path[Root.Length..^Template.Length]);
            if (path.StartsWith(Root + "effectfor", StringComparison.Ordinal))
                build.Names.Offer(NameKind.Effect, Path.GetFileNameWithoutExtension(assets.FileOf(path)));
        }
        // Several assets may lie in one bundle, hence Distinct; the sorting keeps the hash set's
        // order out of the output.
        return [.. used.Paths.Select(BundleOf).Where(other => other != bundle.Key).Distinct().Order(StringComparer.Ordinal)];
    }

    static void AskForTexts(ContentBuild build, TemplateElement element)
    {
        if (element.Tag == "LanguageText")
        {
            foreach (var (field, key) in element.Attributes)
            {
                if (field.Equals("LanguageListID", StringComparison.OrdinalIgnoreCase))
                    build.Names.Ask(NameKind.Text, key, element.File, element.Line);
            }
        }
        foreach (var child in element.Children)
            AskForTexts(build, child);
    }

    static byte[] Pack(ContentBuild build, SourceFolder assets, OnDemandContent onDemand, string[] paths)
    {
        var contents = paths.Select(path => (Path: onDemand.NameOf(path), Bytes: assets.Bytes(path))).ToList();
        // The names are digested with the bytes, so an asset that moves to the server gets a new
        // bundle even if its content is the same. The order counts as well, which is why the
        // caller sorts the paths.
        return build.Cache.GetOrMake(
            "bundle",
            contents.SelectMany(asset => new object[] { asset.Path, asset.Bytes }),
            () =>
            {
                var file = new BundleFile();
                foreach (var (path, bytes) in contents)
                    file.Add(path, bytes);
                return file.ToBytes();
            },
            typeof(BundleFile)
        );
    }

    /// <summary>
    /// Guard catches only SourceException. A TemplateException would pass through it, so it is
    /// turned into one here, with its file and line kept.
    /// </summary>
    static void Place(Action work)
    {
        try
        {
            work();
        }
        catch (TemplateException mistake)
        {
            throw new SourceException(mistake.File, mistake.Line, mistake.Problem);
        }
    }
}
