/// <summary>A file of the content server's list.</summary>
readonly record struct ServerFile(string Digest, long Size)
{
    /// <summary>Whether it is there, whole. Without a digest nobody can tell, so it isn't.</summary>
    public bool IsAt(string path) => Digest.Length > 0 && Md5Util.Md5SumFile(path) == Digest;
}
