/*
 * Supplies DES to the base class, whose keys from texts then have 8 bytes, and so does the IV.
 */
using System.Security.Cryptography;

/// <summary>A <see cref="Crypter"/> with DES.</summary>
public class CrypterDES : Crypter
{
    public CrypterDES()
        : base(DES.Create()) { }

    public CrypterDES(byte[] key, byte[] IV)
        : this() => SetKey(key, IV);

    public CrypterDES(string key, string IV)
        : this() => SetKey(key, IV);
}
