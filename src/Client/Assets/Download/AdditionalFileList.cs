/// <summary>The content server's list of what is downloaded on demand.</summary>
sealed class AdditionalFileList
{
    /// <param name="AssetName">The name that loaders ask for.</param>
    /// <param name="RemoteFile">The asset's name in its bundle.</param>
    /// <param name="Bundles">The bundles that must be there.</param>
    public sealed record Entry(string AssetName, string RemoteFile, List<string> Bundles, bool IsHighDefinition);

    public List<Entry> Entries { get; } = [];

    /// <summary>What is fetched while nothing else is wanted, in its order.</summary>
    public List<DownLoadBlob> Blocks { get; } = [];

    /// <summary>
    /// Bundle names with their digests; RemoteCatalogue deletes a bundle that has come when its
    /// recorded digest differs from this one.
    /// </summary>
    public Dictionary<string, string> Digests { get; } = [];

    /// <summary>Null when the text is no such list, or contradicts itself.</summary>
    public static AdditionalFileList? Parse(string text)
    {
        if (ContentXml.Parse(text) is not { } root)
            return null;
        var list = new AdditionalFileList();
        // Read throws on contradictions: FormatException from its own checks, ArgumentException
        // from a repeated key in Digests. Either way the half-filled list is dropped, so callers
        // get a whole list or null.
        try
        {
            list.Read(root);
        }
        catch (Exception e) when (e is FormatException or ArgumentException)
        {
            LogHub.Warning($"The list of additional content is wrong: {e.Message}");
            return null;
        }
        return list;
    }

    void Read(System.Xml.Linq.XElement root)
    {
        // Sections with other names are passed over without an error.
        foreach (var section in root.Elements())
            switch (section.Name.LocalName)
            {
                case "HD":
                    foreach (var entry in section.Elements())
                        Entries.Add(ReadEntry(entry, isHighDefinition: true));
                    break;
                case "ADD":
                    foreach (var block in section.Elements())
                        ReadBlock(block);
                    break;
                case "fileToMd5":
                    foreach (var file in section.Elements())
                        Digests.Add(file.Text("file"), file.Text("md5"));
                    break;
            }
        // Checked across both sections, because RemoteCatalogue uses both names as keys and a
        // second entry would replace the first. A missing attribute reads as empty text, so two
        // entries without a name also count as twins.
        if (
            Entries.DistinctBy(static e => e.AssetName).Count() < Entries.Count
            || Entries.DistinctBy(static e => e.RemoteFile).Count() < Entries.Count
        )
            throw new FormatException("An asset stands in it twice.");
    }

    static Entry ReadEntry(System.Xml.Linq.XElement entry, bool isHighDefinition) =>
        new(entry.Text("relativeFile"), entry.Text("remoteFile"), [.. entry.Elements().Select(static b => b.Text("ab"))], isHighDefinition);

    void ReadBlock(System.Xml.Linq.XElement element)
    {
        var name = element.Name.LocalName;
        // An XML name can't begin with a digit, so the order is the second character: "a3" gives
        // 3. Only that character counts, which keeps orders between 0 and 9.
        if (name.Length < 2 || !char.IsAsciiDigit(name[1]))
            throw new FormatException($"'{name}' has no order.");
        var block = new DownLoadBlob { order = name[1] - '0' };
        foreach (var entry in element.Elements().Select(static e => ReadEntry(e, isHighDefinition: false)))
        {
            // The entry also joins the common list, so that lookups and the check for twins cover
            // it.
            Entries.Add(entry);
            block._filelist.AddRange(entry.Bundles);
        }
        // Inserts before the first higher order, so blocks of equal order keep the document's
        // sequence. With 1 and 3 present, a 2 goes to index 1; another 3 finds no place and goes
        // to the end.
        var place = Blocks.FindIndex(b => b.order > block.order);
        Blocks.Insert(place < 0 ? Blocks.Count : place, block);
    }
}
