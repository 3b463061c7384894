using System.Text;

namespace Orvex.Engine;

/// <summary>Tells which bundles must be open before another one's assets are whole.</summary>
public sealed class BundleManifest(IReadOnlyDictionary<string, string[]> dependencies) : Asset
{
    public IEnumerable<string> Bundles => dependencies.Keys;

    /// <summary>The bundles that this one's assets refer to themselves; empty for an unknown bundle.</summary>
    public string[] DirectDependencies(string bundle) => dependencies.GetValueOrDefault(bundle, []);

    internal static BundleManifest Read(byte[] file)
    {
        var read = new Dictionary<string, string[]>(StringComparer.Ordinal);
        foreach (var line in Encoding.UTF8.GetString(file).Split('\n', StringSplitOptions.RemoveEmptyEntries))
            if (line.Split('\t') is [var bundle, .. var others])
                read[bundle] = others;
        return new(read);
    }

    /// <summary>The file that <see cref="AssetBundle"/> reads: a line for each bundle, with tabs between the names.</summary>
    public byte[] ToBytes() =>
        Encoding.UTF8.GetBytes(
            string.Concat(
                dependencies
                    .OrderBy(static d => d.Key, StringComparer.Ordinal)
                    .Select(static d => string.Join('\t', [d.Key, .. d.Value]) + "\n")
            )
        );
}
