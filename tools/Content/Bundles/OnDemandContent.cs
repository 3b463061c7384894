/*
 * Decides by the rules of ondemand.txt which assets and bundles leave the package, and collects
 * the packed ones. The constructor reads the rules, after which Has and NameOf can be asked at any
 * time. List must wait until all bundles have been added, because it takes both the digests and
 * the choice of needed bundles from what is there by then.
 */
using System.Collections.Concurrent;
using System.IO.Enumeration;
using System.Security.Cryptography;
using System.Xml.Linq;

namespace Kettlehelm.Content.Bundles;

/// <summary>The bundles that lie on the content server only. The file content/ondemand.txt names them.</summary>
public sealed class OnDemandContent
{
    const string Packaged = "assets/gameassets/";
    const string Remote = "assets/gameassets_add/";

    readonly List<(string Order, string Pattern)> rules = [];
    readonly ConcurrentDictionary<string, byte[]> bundles = new();

    public OnDemandContent(string sources)
    {
        var file = Path.Combine(sources, "ondemand.txt");
        var lines = File.Exists(file) ? File.ReadAllLines(file) : [];
        for (var i = 0; i < lines.Length; i++)
        {
            if (lines[i].Length == 0 || lines[i][0] == '#')
                continue;
            // The line must have exactly one tab, with a single digit before it. "3", a tab and
            // "ui/shop*" give order "3" and the pattern "assets/gameassets/ui/shop*".
            if (lines[i].Split('\t') is not [[>= '0' and <= '9'] order, var pattern])
                throw new SourceException(file, i + 1, "a line is an order from 0 to 9, a tab and a name");
            rules.Add((order, Packaged + pattern));
        }
    }

    /// <summary>The bundles by their name on the server.</summary>
    public IReadOnlyDictionary<string, byte[]> Bundles => bundles;

    /// <summary>
    /// Takes asset paths and bundle names alike, both with the package's root; "ui/shop*" covers
    /// shop.prefab as well as shop.bundle.
    /// </summary>
    public bool Has(string asset) => OrderOf(asset) != null;

    /// <summary>An asset's or bundle's name: another one if it isn't in the package.</summary>
    public string NameOf(string asset) => Has(asset) ? Remote + asset[Packaged.Length..] : asset;

    public void Add(string bundle, byte[] data) => bundles[bundle] = data;

    /// <summary>The list by which the game finds them.</summary>
    /// <param name="templates">The assets that the game asks for by name.</param>
    /// <param name="needs">Which bundles each bundle needs.</param>
    public XElement List(IEnumerable<string> templates, Func<string, string> bundleOf, IReadOnlyDictionary<string, string[]> needs)
    {
        var blocks = templates
            .Where(Has)
            .Order(StringComparer.Ordinal)
            .GroupBy(asset => OrderOf(asset)!)
            .OrderBy(block => block.Key)
            .Select(block => new XElement(
                "b" + block.Key,
                block.Select(asset =>
                {
                    // The needs are keyed by the delivered name. Of the needed bundles only those
                    // on the server are listed, and the template's own follows last: if it needs A
                    // from the server and B from the package, the entries are A and itself.
                    var bundle = NameOf(bundleOf(asset));
                    return new XElement(
                        "e",
                        new XAttribute("relativeFile", asset),
                        new XAttribute("remoteFile", NameOf(asset)),
                        needs[bundle]
                            .Where(bundles.ContainsKey)
                            .Append(bundle)
                            .Select(file => new XElement("d", new XAttribute("ab", file)))
                    );
                })
            ));
        var digests = bundles
            .OrderBy(bundle => bundle.Key, StringComparer.Ordinal)
            .Select(bundle => new XElement(
                "f",
                new XAttribute("file", bundle.Key),
                new XAttribute("md5", Convert.ToHexString(MD5.HashData(bundle.Value)))
            ));
        return new XElement("FileList", new XElement("HD"), new XElement("ADD", blocks), new XElement("fileToMd5", digests));
    }

    /// <summary>
    /// The first matching rule in the file wins, whatever its digit. Case is ignored, and "*" also
    /// runs across "/". Without a match, Find returns the default tuple, whose Order is null.
    /// </summary>
    string? OrderOf(string asset) => rules.Find(rule => FileSystemName.MatchesSimpleExpression(rule.Pattern, asset)).Order;
}
