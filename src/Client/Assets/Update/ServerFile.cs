/// <summary>A file of the content server's list.</summary>
readonly record struct ServerFile(string Digest, long Size);
