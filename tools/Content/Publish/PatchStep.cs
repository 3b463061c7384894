namespace Kettlehelm.Content.Publish;

/// <summary>Takes a signed patch into the package, so that it is published with what else is new.</summary>
public sealed class PatchStep(string file) : IContentStep
{
    const string Place = "gameassets/android/assetbundles/assets/gameassets/materials/heromaterial.bundle";

    public string Name => "patch";

    public void Run(ContentBuild build) => build.Package.Write(Place, File.ReadAllBytes(file));
}
