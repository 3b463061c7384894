/*
 * Turns stereo samples into a sound file and such a file back into an OpusTrack whose packets are
 * still encoded. Write sends a head, the tags and then one packet for each 20 ms through
 * PageWriter, which groups them into pages with check sums. Open pulls them out of PageReader in
 * the same order. Both directions share the layout of head, tags and pages, so a change to one
 * needs its counterpart in the other. They also share two numbers: skip, the decoded samples to
 * drop before the sound begins, and the last page's position, which tells where it ends.
 */
using System.Buffers.Binary;
using System.Globalization;
using System.Text;
using Concentus;
using Concentus.Enums;

namespace Orvex.Engine;

/// <summary>Reads and writes sound files: Opus packets in an Ogg container, 48,000 stereo samples a second.</summary>
public static class OggOpus
{
    const int Rate = AudioClip.SampleRate;
    const int Channels = AudioClip.Channels;

    /// <summary>Samples of one packet: 20 ms.</summary>
    const int Frame = Rate / 50;

    /// <summary>A decoder needs this much to settle; a loop gets its own end as a run-up.</summary>
    const int RunUp = Frame * 4;

    /// <summary>
    /// Sizes the encoder's output buffer and the room that PageWriter.Add keeps free in a page, so
    /// both change together.
    /// </summary>
    const int LongestPacket = 1275 * 3;
    const string EntranceTag = "ENTRANCE=";
    const int LargestPage = 255;

    /// <summary>Encodes left and right in turn.</summary>
    /// <param name="bitRate">Bits a second.</param>
    /// <param name="loop">The end goes on into the beginning without a seam.</param>
    /// <param name="entrances">Where the sound may begin, in seconds.</param>
    public static byte[] Write(ReadOnlySpan<float> samples, int bitRate, bool loop = false, params float[] entrances)
    {
        var length = samples.Length / Channels;
        OpusCodecFactory.AttemptToUseNativeLibrary = false;
        using var encoder = OpusCodecFactory.CreateEncoder(Rate, Channels, OpusApplication.OPUS_APPLICATION_AUDIO);
        encoder.Bitrate = bitRate;
        encoder.UseVBR = true;
        var runUp = loop ? RunUp : 0;
        // The encoder's output lags by its look-ahead, so a player has to drop that much, and the
        // run-up too, before the first real sample.
        var skip = encoder.Lookahead + runUp;

        using var file = new MemoryStream();
        var pages = new PageWriter(file);
        pages.Write(Head(skip), 0);
        pages.Write(Tags(entrances), 0);
        var frame = new float[Frame * Channels];
        var packet = new byte[LongestPacket];
        // Goes on for skip samples past the sound's length, or the delayed last samples would stay
        // inside the encoder.
        for (var start = 0; start < skip + length; start += Frame)
        {
            for (var i = 0; i < Frame; i++)
            {
                // In a loop the first 3840 positions are negative and wrap to the sound's end:
                // with 48,000 samples, -3840 becomes 44,160. Positions past the end wrap to the
                // beginning. Without a loop, what lies past the end is fed as silence.
                var at = start + i - runUp;
                if (loop)
                    at = (at % length + length) % length;
                for (var channel = 0; channel < Channels; channel++)
                    frame[i * Channels + channel] = at >= 0 && at < length ? samples[at * Channels + channel] : 0;
            }
            var size = encoder.Encode(frame, Frame, packet, packet.Length);
            // The last position leaves out the padding of the final frame. With skip + length =
            // 2000 there are three packets, which decode to 2880 samples, but 2000 is written and
            // OpusTrack cuts there.
            var isLast = start + Frame >= skip + length;
            pages.Add(packet.AsSpan(0, size), isLast ? skip + length : start + Frame, isLast);
        }
        return file.ToArray();
    }

    /// <summary>Takes a file apart into its packets, which are decoded when they are played.</summary>
    /// <exception cref="InvalidDataException">The file is damaged or no sound file of this kind.</exception>
    public static OpusTrack Open(ReadOnlySpan<byte> file)
    {
        var pages = new PageReader(file);
        // The length is tested before head[9] is read, so a short packet is refused instead of
        // running out of range.
        if (!pages.NextPacket(out var head) || head.Length < 19 || !head.StartsWith("OpusHead"u8) || head[9] is 0 or > Channels)
            throw new InvalidDataException("This is no Opus file.");
        var skip = BinaryPrimitives.ReadUInt16LittleEndian(head[10..]);
        if (!pages.NextPacket(out var tags))
            throw new InvalidDataException("The sound file ends early.");
        var entrances = EntrancesIn(tags);
        List<byte[]> packets = [];
        // Copies each packet, because a list can't hold spans.
        while (pages.NextPacket(out var packet))
            packets.Add(packet.ToArray());
        // Position belongs to the last page only once the loop above has read all packets, so it
        // can't be taken earlier.
        return new OpusTrack(packets, skip, pages.Position) { Entrances = entrances };
    }

    /// <summary>
    /// The skip has to fit into 16 bits. Bytes that aren't set here stay zero.
    /// </summary>
    static byte[] Head(int skip)
    {
        var head = new byte[19];
        "OpusHead"u8.CopyTo(head);
        head[8] = 1;
        head[9] = Channels;
        BinaryPrimitives.WriteUInt16LittleEndian(head.AsSpan(10), (ushort)skip);
        BinaryPrimitives.WriteInt32LittleEndian(head.AsSpan(12), Rate);
        return head;
    }

    /// <summary>The name of the encoder, and a comment for each entrance.</summary>
    static byte[] Tags(float[] entrances)
    {
        using var tags = new MemoryStream();
        using var writer = new BinaryWriter(tags);
        writer.Write("OpusTags"u8);
        WriteText("Orvex");
        writer.Write(entrances.Length);
        foreach (var entrance in entrances)
            WriteText(EntranceTag + entrance.ToString(CultureInfo.InvariantCulture));
        return tags.ToArray();

        // Puts a length of four bytes before the text, as ReadText expects. BinaryWriter's own way
        // of writing strings uses a length of varying size.
        void WriteText(string text)
        {
            var bytes = Encoding.UTF8.GetBytes(text);
            writer.Write(bytes.Length);
            writer.Write(bytes);
        }
    }

    /// <summary>
    /// Passes over comments that aren't entrances. A read past the end, a negative length and a
    /// number that can't be parsed all surface as InvalidDataException, so Open reports damage by
    /// one type.
    /// </summary>
    static List<float> EntrancesIn(ReadOnlySpan<byte> tags)
    {
        using var reader = new BinaryReader(new MemoryStream(tags.ToArray()));
        try
        {
            reader.ReadBytes("OpusTags".Length);
            ReadText();
            var entrances = new List<float>();
            for (var left = reader.ReadInt32(); left > 0; left--)
            {
                var comment = ReadText();
                if (comment.StartsWith(EntranceTag, StringComparison.Ordinal))
                    entrances.Add(float.Parse(comment[EntranceTag.Length..], CultureInfo.InvariantCulture));
            }
            return entrances;
        }
        catch (Exception damage) when (damage is EndOfStreamException or ArgumentException or OverflowException or FormatException)
        {
            throw new InvalidDataException("The sound file's comments are damaged.", damage);
        }

        string ReadText() => Encoding.UTF8.GetString(reader.ReadBytes(reader.ReadInt32()));
    }

    /// <summary>The check sum that guards each page.</summary>
    static uint Checksum(ReadOnlySpan<byte> page)
    {
        uint sum = 0;
        foreach (var value in page)
        {
            // Each byte enters at the top and is shifted out bit by bit; a set bit that leaves
            // mixes in the constant. A single byte 1 reaches the top after seven shifts, and the
            // eighth leaves 0x04C11DB7.
            sum ^= (uint)value << 24;
            for (var bit = 0; bit < 8; bit++)
                sum = (sum & 0x80000000) != 0 ? sum << 1 ^ 0x04C11DB7 : sum << 1;
        }
        return sum;
    }

    /// <summary>Gathers packets into pages.</summary>
    sealed class PageWriter(Stream file)
    {
        const int HeaderSize = 27;

        readonly List<byte> sizes = [];
        readonly List<byte> body = [];
        int number;

        /// <summary>A page of its own, as the first two packets need.</summary>
        public void Write(ReadOnlySpan<byte> packet, long position)
        {
            Gather(packet);
            Flush(position, isLast: false);
        }

        public void Add(ReadOnlySpan<byte> packet, long position, bool isLast)
        {
            Gather(packet);
            // A packet of 3825 bytes takes 16 sizes, and a page's count of sizes has to fit into
            // one byte. So a page that has reached 240 is written now, since 240 + 16 would exceed
            // 255.
            if (isLast || sizes.Count + LongestPacket / 255 + 1 > LargestPage)
                Flush(position, isLast);
        }

        /// <summary>
        /// Notes a packet's length as sizes of 255 and a closing one below that: 600 becomes 255,
        /// 255, 90. A length of exactly 255 becomes 255, 0, because without the closing 0 the
        /// reader would join the next packet to it.
        /// </summary>
        void Gather(ReadOnlySpan<byte> packet)
        {
            for (var left = packet.Length; ; left -= 255)
            {
                sizes.Add((byte)Math.Min(left, 255));
                if (left < 255)
                    break;
            }
            body.AddRange(packet);
        }

        void Flush(long position, bool isLast)
        {
            var page = new byte[HeaderSize + sizes.Count + body.Count];
            "OggS"u8.CopyTo(page);
            // 2 marks the first page and 4 the last, so this has to read number before it is
            // counted up below.
            page[5] = (byte)((number == 0 ? 2 : 0) | (isLast ? 4 : 0));
            BinaryPrimitives.WriteInt64LittleEndian(page.AsSpan(6), position);
            BinaryPrimitives.WriteInt32LittleEndian(page.AsSpan(14), 1);
            BinaryPrimitives.WriteInt32LittleEndian(page.AsSpan(18), number++);
            page[26] = (byte)sizes.Count;
            sizes.CopyTo(page, HeaderSize);
            body.CopyTo(page, HeaderSize + sizes.Count);
            // Comes after everything else is filled in. The sum covers the whole page while its
            // own four bytes are still zero.
            BinaryPrimitives.WriteUInt32LittleEndian(page.AsSpan(22), Checksum(page));
            file.Write(page);
            sizes.Clear();
            body.Clear();
        }
    }

    /// <summary>Takes pages apart into packets, which may run over several of them.</summary>
    ref struct PageReader(ReadOnlySpan<byte> file)
    {
        ReadOnlySpan<byte> rest = file;
        /// <summary>
        /// What is left of the current page. A returned packet is cut off both, so the next call
        /// goes on behind it.
        /// </summary>
        ReadOnlySpan<byte> sizes;
        ReadOnlySpan<byte> body;

        /// <summary>Samples up to the end of the last page that was read.</summary>
        public long Position { get; private set; }

        public bool NextPacket(out ReadOnlySpan<byte> packet)
        {
            byte[] begun = [];
            while (true)
            {
                var length = 0;
                while (!sizes.IsEmpty)
                {
                    var size = sizes[0];
                    sizes = sizes[1..];
                    length += size;
                    // The packet goes on. If this was the page's last size, its bytes move to
                    // begun and the next page continues it: 255 bytes here and 90 there give one
                    // packet of 345.
                    if (size == 255)
                        continue;
                    packet = begun.Length == 0 ? body[..length] : (byte[])[.. begun, .. body[..length]];
                    body = body[length..];
                    return true;
                }
                begun = [.. begun, .. body];
                if (rest.IsEmpty)
                {
                    packet = default;
                    // Bytes are left over but no size below 255 has closed them, so the file was
                    // cut within a packet. With nothing left over, this is the regular end.
                    if (begun.Length > 0)
                        throw new InvalidDataException("The sound file ends early.");
                    return false;
                }
                NextPage();
            }
        }

        void NextPage()
        {
            const int headerSize = 27;
            // The order matters: rest[26], the count of sizes, may only be read once a whole
            // header is known to be there.
            if (rest.Length < headerSize || !rest.StartsWith("OggS"u8) || rest.Length < headerSize + rest[26])
                throw new InvalidDataException("The sound file is damaged.");
            sizes = rest.Slice(headerSize, rest[26]);
            var length = 0;
            foreach (var size in sizes)
                length += size;
            var end = headerSize + sizes.Length + length;
            if (rest.Length < end)
                throw new InvalidDataException("The sound file ends early.");
            // Works on a copy with the sum's field cleared, as it was when PageWriter computed it;
            // the file itself is read-only.
            var page = rest[..end].ToArray();
            page.AsSpan(22, 4).Clear();
            if (Checksum(page) != BinaryPrimitives.ReadUInt32LittleEndian(rest[22..]))
                throw new InvalidDataException("The sound file is damaged.");
            Position = BinaryPrimitives.ReadInt64LittleEndian(rest[6..]);
            body = rest[(end - length)..end];
            rest = rest[end..];
        }
    }
}
