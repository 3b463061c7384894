using System.Text;

namespace Kettlehelm.Content.Publish;

/// <summary>Lists what ships with the game, so that a damaged one can say so.</summary>
public sealed class PackageListStep : IContentStep
{
    public string Name => "list of files";

    public void Run(ContentBuild build) =>
        build.Package.Write(
            "files.txt",
            Encoding.UTF8.GetBytes(string.Concat(build.Package.Written.Select(name => $"{build.Package.LengthOf(name)}\t{name}\n")))
        );
}
