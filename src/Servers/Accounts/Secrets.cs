using System.Security.Cryptography;
using System.Text;

namespace Kettlehelm.Servers.Accounts;

static class Secrets
{
    const int SaltSize = 16;
    const int HashSize = 32;

    /// <summary>Only tests change it: what was hashed with another number is no longer recognised.</summary>
    internal static int Rounds { get; set; } = 100_000;

    /// <summary>A text that nobody can guess.</summary>
    public static string NewToken() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(32));

    /// <summary>For tokens: they are random, so a plain hash cannot be turned back.</summary>
    public static byte[] HashToken(string token) => SHA256.HashData(Encoding.UTF8.GetBytes(token));

    /// <summary>For what a person may have chosen: salted, and slow to try out.</summary>
    public static byte[] HashPassword(string password)
    {
        var salt = RandomNumberGenerator.GetBytes(SaltSize);
        return [.. salt, .. Derive(password, salt)];
    }

    public static bool IsPassword(string password, byte[] hash) =>
        CryptographicOperations.FixedTimeEquals(Derive(password, hash.AsSpan(0, SaltSize)), hash.AsSpan(SaltSize));

    static byte[] Derive(string password, ReadOnlySpan<byte> salt) =>
        Rfc2898DeriveBytes.Pbkdf2(password, salt, Rounds, HashAlgorithmName.SHA256, HashSize);
}
