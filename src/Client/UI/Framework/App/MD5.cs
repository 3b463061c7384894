using System.Security.Cryptography;
using System.Text;

namespace Orvex.UI;

public static class MD5
{
    /// <summary>The digest of the text's UTF-8 bytes as 32 lower-case digits.</summary>
    public static string GetMd5String(string source) =>
        Convert.ToHexStringLower(System.Security.Cryptography.MD5.HashData(Encoding.UTF8.GetBytes(source)));

    public static HashAlgorithm Create() => System.Security.Cryptography.MD5.Create();
}
