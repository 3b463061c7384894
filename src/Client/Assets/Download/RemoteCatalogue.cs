using System.Xml.Linq;

/// <summary>Which assets are on the content server, in which bundles they lie, and which of these have come.</summary>
sealed class RemoteCatalogue
{
    readonly Dictionary<string, string> _relativeFileToRemoteFile = [];
    readonly Dictionary<string, List<string>> _remoteFileToDepABs = [];
    readonly Dictionary<string, string> _remoteABFileToMd5 = [];
    readonly Dictionary<string, string> _localRemoteABFileToMd5 = [];
    readonly HashSet<string> _hdResRemoteFile = [];
    XElement? _localFilelist_xml;

    /// <summary>Where a bundle lies when it has come.</summary>
    public static string PathOf(string bundle) => $"{CPathManager.Instance.outerResourcesPath}/{bundle}";

    /// <summary>Null for an asset of the package.</summary>
    public string? RemoteFileOf(string assetName) => _relativeFileToRemoteFile.GetValueOrDefault(assetName);

    /// <summary>Null for a file that the server's list doesn't have.</summary>
    public List<string>? BundlesOf(string remoteFile) => _remoteFileToDepABs.GetValueOrDefault(remoteFile);

    /// <summary>Null for a bundle that the server's list doesn't have.</summary>
    public string? DigestOf(string bundle) => _remoteABFileToMd5.GetValueOrDefault(bundle);

    public bool HasCome(string bundle) => _localRemoteABFileToMd5.ContainsKey(bundle);

    public bool IsHighDefinition(string remoteFile) => _hdResRemoteFile.Contains(remoteFile);

    /// <summary>
    /// Learns from the stored record which bundles have come. One that a loss of power or a cleaner of the disk has spoiled since counts as
    /// missing.
    /// </summary>
    public void ReadRecord()
    {
        _localFilelist_xml = ContentXml.Parse(CFileSytem.ReadAStringFile(CPathManager.Instance.localFileList));
        if (_localFilelist_xml is null)
            return;
        var isWrong = false;
        foreach (var (bundle, digest) in _localFilelist_xml.Elements().Select(static f => (f.Text("filename"), f.Text("md5"))))
            if (ContentNames.StaysIn(CPathManager.Instance.outerResourcesPath, bundle))
                isWrong |= !Md5Util.IsWhole(PathOf(bundle), digest) || !_localRemoteABFileToMd5.TryAdd(bundle, digest);
        if (isWrong)
            SaveRecord();
    }

    /// <summary>Takes the server's list, and deletes what has changed there since it came.</summary>
    public void Add(AdditionalFileList list)
    {
        var bundleRoot = CPathManager.Instance.outerResourcesPath;
        foreach (var entry in list.Entries.Where(e => e.Bundles.TrueForAll(b => ContentNames.StaysIn(bundleRoot, b))))
        {
            _relativeFileToRemoteFile[entry.AssetName] = entry.RemoteFile;
            _remoteFileToDepABs[entry.RemoteFile] = entry.Bundles;
            if (entry.IsHighDefinition)
                _hdResRemoteFile.Add(entry.RemoteFile);
        }
        var outdated = false;
        foreach (var (bundle, digest) in list.Digests)
        {
            _remoteABFileToMd5[bundle] = digest;
            if (!_localRemoteABFileToMd5.TryGetValue(bundle, out var old) || old == digest)
                continue;
            Delete(bundle);
            outdated = true;
        }
        if (outdated)
            SaveRecord();
    }

    /// <summary>A bundle has come whole.</summary>
    public void Record(string bundle, string digest)
    {
        _localRemoteABFileToMd5[bundle] = digest;
        _localFilelist_xml ??= new XElement("FileList");
        if (_localFilelist_xml.Elements().FirstOrDefault(f => f.Text("filename") == bundle) is { } known)
            known.SetAttributeValue("md5", digest);
        else
            _localFilelist_xml.Add(FileElement(bundle, digest));
        ContentXml.Save(_localFilelist_xml, CPathManager.Instance.localFileList);
    }

    /// <summary>The record is changed with the next bundle that comes.</summary>
    public void Delete(string bundle)
    {
        _localRemoteABFileToMd5.Remove(bundle);
        CFileSytem.DeleteFile(PathOf(bundle));
    }

    public void Clear()
    {
        _relativeFileToRemoteFile.Clear();
        _remoteFileToDepABs.Clear();
        _remoteABFileToMd5.Clear();
        _localRemoteABFileToMd5.Clear();
        _hdResRemoteFile.Clear();
    }

    static XElement FileElement(string bundle, string digest) =>
        new("file", new XAttribute("filename", bundle), new XAttribute("md5", digest));

    void SaveRecord()
    {
        _localFilelist_xml = new XElement("FileList", _localRemoteABFileToMd5.Select(static f => FileElement(f.Key, f.Value)));
        ContentXml.Save(_localFilelist_xml, CPathManager.Instance.localFileList);
    }
}
