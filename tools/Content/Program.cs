using System.Globalization;
using Kettlehelm.Content.Art;
using Kettlehelm.Content.Build;
using Kettlehelm.Content.Bundles;
using Kettlehelm.Content.Publish;
using Kettlehelm.Content.Sound;
using Kettlehelm.Content.Tables;

// ContentBuilder <content folder> <output folder> [<shipped package>]
// Makes everything the game loads out of the sources. With the package that players have, the content server's tree
// becomes an update for them.
// ContentBuilder sheets <content folder> <output folder> [<atlas> …]
// Writes contact sheets of the pictures, to look at.
CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
if (args is ["sheets", var sources, var sheets, .. var atlases])
{
    ArtStep.WriteSheets(Path.GetFullPath(sources), Path.GetFullPath(sheets), atlases);
    return 0;
}

if (args.Length is not (2 or 3))
{
    Console.Error.WriteLine("usage: ContentBuilder <content folder> <output folder> [<shipped package>]");
    return 2;
}

IContentStep[] steps =
[
    new ArtStep(),
    new SoundStep(),
    new TableStep { Code = Path.GetFullPath(Path.Combine(args[0], "..", "src")) },
    new BundleStep(),
    new VersionStep(),
    new ServerStep(args.Length == 3 ? Path.GetFullPath(args[2]) : null),
];

var build = new ContentBuild(Path.GetFullPath(args[0]), Path.GetFullPath(args[1]));
return Builder.Run(build, steps) ? 0 : 1;
