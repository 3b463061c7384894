/*
 * Wraps one symmetric algorithm, which a subclass passes in and this class owns until Dispose.
 * Keys are set as bytes, derived from texts or drawn at random, and both sides need the same key
 * and IV before they exchange data. Buffers carry their length in front, streams don't, so what
 * one form enciphers the other can't properly read back. Failures inside the four cipher methods
 * are logged and become null or false, whereas the key members throw.
 */
using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;

/// <summary>
/// Enciphers whole buffers and streams. Keys made from texts are weak (two rounds, a salt that everybody knows):
/// never protect anything with it. What goes wrong is logged and answered with null or false.
/// </summary>
public abstract class Crypter : IDisposable
{
    static readonly byte[] _rgbSalt = "6d3f0a9be1c24758a0b7d95e13f8462c"u8.ToArray();

    protected SymmetricAlgorithm? m_algorithm;

    protected Crypter(SymmetricAlgorithm algorithm) => m_algorithm = algorithm;

    /// <summary>
    /// After Dispose each access ends here; the cipher methods catch the exception, Key and IV let
    /// it through.
    /// </summary>
    SymmetricAlgorithm Algorithm => m_algorithm ?? throw new ObjectDisposedException(GetType().Name);

    public byte[] Key => Algorithm.Key;

    public byte[] IV => Algorithm.IV;

    public void RandomKey()
    {
        Algorithm.GenerateKey();
        Algorithm.GenerateIV();
    }

    public void SetKey(byte[] key, byte[] IV)
    {
        Algorithm.Key = key;
        Algorithm.IV = IV;
    }

    /// <summary>
    /// Takes the smallest legal sizes, in bits, divided by 8: AES gets 16 bytes for each part, DES
    /// 8.
    /// </summary>
    public void SetKey(string key, string IV) =>
        SetKey(
            GetPasswordBytes(key, Algorithm.LegalKeySizes[0].MinSize / 8),
            GetPasswordBytes(IV, Algorithm.LegalBlockSizes[0].MinSize / 8)
        );

    public byte[]? Encrypt(byte[] data)
    {
        try
        {
            // Four bytes of little-endian length precede the data: 5 bytes make 9, which AES pads
            // to 16.
            var plain = new byte[4 + data.Length];
            BinaryPrimitives.WriteInt32LittleEndian(plain, data.Length);
            data.CopyTo(plain, 4);
            return Algorithm.EncryptCbc(plain, IV);
        }
        catch (Exception e)
        {
            LogHub.Error(e.ToString());
            return null;
        }
    }

    public byte[]? Decrypt(byte[] data)
    {
        try
        {
            var plain = Algorithm.DecryptCbc(data, IV);
            // Fewer than 4 bytes can't hold a length; -1 sends them to the same error as a length
            // beyond the data.
            var length = plain.Length < 4 ? -1 : BinaryPrimitives.ReadInt32LittleEndian(plain);
            if (length < 0 || length > plain.Length - 4)
                throw new InvalidDataException("data corrupted.");
            return plain[4..(4 + length)];
        }
        catch (Exception e)
        {
            LogHub.Error(e.ToString());
            return null;
        }
    }

    /// <summary>Closes the output stream at the end.</summary>
    public bool Encrypt(Stream inStream, Stream outStream) =>
        Run(() =>
        {
            // Disposal runs in reverse order, so the CryptoStream writes its last block while the
            // encryptor still exists.
            using var encryptor = Algorithm.CreateEncryptor();
            using var enciphered = new CryptoStream(outStream, encryptor, CryptoStreamMode.Write);
            inStream.CopyTo(enciphered, ChunkSize);
        });

    public bool Decrypt(Stream inStream, Stream outStream) =>
        Run(() =>
        {
            using var decryptor = Algorithm.CreateDecryptor();
            // The final true leaves the input open for the caller. If a late block fails, the
            // output may already hold earlier ones.
            using var deciphered = new CryptoStream(inStream, decryptor, CryptoStreamMode.Read, true);
            deciphered.CopyTo(outStream, ChunkSize);
            outStream.Flush();
        });

    public void Dispose()
    {
        m_algorithm?.Dispose();
        m_algorithm = null;
        GC.SuppressFinalize(this);
    }

    int ChunkSize => Algorithm.BlockSize / 8 * 10;

    /// <summary>
    /// SHA-1 yields 20 bytes, so cb must not exceed 20.
    /// </summary>
    static byte[] GetPasswordBytes(string key, int cb) => SHA1.HashData(SHA1.HashData([.. Encoding.UTF8.GetBytes(key), .. _rgbSalt]))[..cb];

    static bool Run(Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception e)
        {
            LogHub.Error(e.ToString());
            return false;
        }
    }
}
