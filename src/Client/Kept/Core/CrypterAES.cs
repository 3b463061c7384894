/*
 * Supplies AES to the base class, whose keys from texts then have 16 bytes, and so does the IV.
 */
using System.Security.Cryptography;

/// <summary>A <see cref="Crypter"/> with AES-128.</summary>
public class CrypterAES : Crypter
{
    public CrypterAES()
        : base(Aes.Create()) { }

    public CrypterAES(byte[] key, byte[] IV)
        : this() => SetKey(key, IV);

    public CrypterAES(string key, string IV)
        : this() => SetKey(key, IV);
}
