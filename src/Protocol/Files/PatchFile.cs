using System.Security.Cryptography;
using System.Text;

namespace Orvex;

/// <summary>
/// A patch as it is stored and downloaded: a header, the assembly, and a signature over both. Only what was signed with
/// the key that belongs to this client is ever loaded.
/// </summary>
/// <param name="ClientVersion">The version of the client that the patch was built for.</param>
/// <param name="Number">Rises with every published patch of a client version.</param>
public sealed record PatchFile(string ClientVersion, int Number, byte[] Assembly)
{
    const int FormatVersion = 1;
    const int SignatureLength = 64;
    static readonly byte[] Mark = "OVXP"u8.ToArray();

    /// <summary>The bytes to store, signed with the private key.</summary>
    public byte[] Sign(ECDsa key)
    {
        using var stream = new MemoryStream();
        using (var writer = new BinaryWriter(stream, Encoding.UTF8, leaveOpen: true))
        {
            writer.Write(Mark);
            writer.Write(FormatVersion);
            writer.Write(ClientVersion);
            writer.Write(Number);
            writer.Write(Assembly.Length);
            writer.Write(Assembly);
        }
        var signed = stream.ToArray();
        return [.. signed, .. key.SignData(signed, HashAlgorithmName.SHA256)];
    }

    /// <summary>Reads a stored patch.</summary>
    /// <exception cref="InvalidDataException">It is damaged, or not signed with the key.</exception>
    public static PatchFile Open(byte[] bytes, ECDsa key)
    {
        var length = bytes.Length - SignatureLength;
        if (length < Mark.Length || !bytes.AsSpan(0, Mark.Length).SequenceEqual(Mark))
            throw new InvalidDataException("it is no patch");
        // Nothing but the mark is looked at before the signature has been checked.
        if (!key.VerifyData(bytes.AsSpan(0, length), bytes.AsSpan(length), HashAlgorithmName.SHA256))
            throw new InvalidDataException("its signature is not valid");
        using var reader = new BinaryReader(new MemoryStream(bytes, Mark.Length, length - Mark.Length), Encoding.UTF8);
        var format = reader.ReadInt32();
        if (format != FormatVersion)
            throw new InvalidDataException($"its format is {format}, this client reads {FormatVersion}");
        return new PatchFile(reader.ReadString(), reader.ReadInt32(), reader.ReadBytes(reader.ReadInt32()));
    }
}
