using System.Globalization;
using Kettlehelm.Content.Art;
using Kettlehelm.Content.Build;
using Kettlehelm.Content.Bundles;
using Kettlehelm.Content.Checks;
using Kettlehelm.Content.Publish;
using Kettlehelm.Content.Sound;
using Kettlehelm.Content.Tables;

// ContentBuilder <content folder> <output folder> [<shipped package> [<signed patch>]]
// Makes everything the game loads out of the sources. With the package that players have, the content server's tree
// becomes an update for them, which may bring a new patch.
// ContentBuilder sheets <content folder> <output folder> [<atlas> …]
// Writes contact sheets of the pictures, to look at.
CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
if (args is ["sheets", var sources, var sheets, .. var atlases])
{
    ArtStep.WriteSheets(Path.GetFullPath(sources), Path.GetFullPath(sheets), atlases);
    return 0;
}

if (args.Length is not (2 or 3 or 4))
{
    Console.Error.WriteLine("usage: ContentBuilder <content folder> <output folder> [<shipped package> [<signed patch>]]");
    return 2;
}

IContentStep[] steps =
[
    new SideBySide(new ArtStep(), new SoundStep()),
    new TableStep { Code = Path.GetFullPath(Path.Combine(args[0], "..", "src")) },
    new BundleStep(),
    .. args.Length == 4 ? [new PatchStep(args[3])] : Array.Empty<IContentStep>(),
    new ClientCheck(),
    new VersionStep(),
    new PackageListStep(),
    new ServerStep(args.Length > 2 ? Path.GetFullPath(args[2]) : null),
];

var build = new ContentBuild(Path.GetFullPath(args[0]), Path.GetFullPath(args[1]));
return Builder.Run(build, steps) ? 0 : 1;
