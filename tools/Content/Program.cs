using System.Globalization;
using Kettlehelm.Content.Build;
using Kettlehelm.Content.Publish;
using Kettlehelm.Content.Tables;

// ContentBuilder <content folder> <output folder> [<shipped package>]
// Makes everything the game loads out of the sources. With the package that players have, the content server's tree
// becomes an update for them.
CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
if (args.Length is not (2 or 3))
{
    Console.Error.WriteLine("usage: ContentBuilder <content folder> <output folder> [<shipped package>]");
    return 2;
}

IContentStep[] steps =
[
    new TableStep(),
    new VersionStep(),
    new ServerStep(args.Length == 3 ? Path.GetFullPath(args[2]) : null),
];

var build = new ContentBuild(Path.GetFullPath(args[0]), Path.GetFullPath(args[1]));
return Builder.Run(build, steps) ? 0 : 1;
