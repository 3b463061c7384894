/// <summary>A file of the content server's list.</summary>
readonly record struct ServerFile(string Digest, long Size)
{
    public bool IsAt(string path) => Md5Util.IsWhole(path, Digest);
}
