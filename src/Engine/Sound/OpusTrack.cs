using Concentus;
using Concentus.Structs;

namespace Orvex.Engine;

/// <summary>A piece of sound that stays packed: a minute takes 1 MB instead of 11.</summary>
public sealed class OpusTrack
{
    const int Rate = AudioClip.SampleRate;
    const int Channels = AudioClip.Channels;
    const int LongestPacket = Rate * 120 / 1000;

    /// <summary>A decoder that begins in the middle needs this much to settle.</summary>
    const int RunUp = Rate * 80 / 1000;

    readonly List<byte[]> packets;

    /// <summary>Where each packet begins, and where the last one ends.</summary>
    readonly int[] starts;
    readonly int first;

    /// <param name="skip">Samples before the sound begins.</param>
    /// <param name="end">Samples up to its end, those before its beginning included.</param>
    internal OpusTrack(List<byte[]> packets, int skip, long end)
    {
        this.packets = packets;
        starts = new int[packets.Count + 1];
        for (var i = 0; i < packets.Count; i++)
            starts[i + 1] = starts[i] + Math.Max(0, OpusPacketInfo.GetNumSamples(packets[i], Rate));
        first = Math.Min(skip, starts[^1]);
        Length = (int)Math.Clamp(end, first, starts[^1]) - first;
    }

    /// <summary>Samples of one side.</summary>
    public int Length { get; }

    public IReadOnlyList<float> Entrances { get; init; } = [];

    /// <summary>Decodes all of it into left and right in turn.</summary>
    /// <exception cref="InvalidDataException">A packet is damaged.</exception>
    public short[] Unpack()
    {
        var samples = new short[Length * Channels];
        var reader = new Reader(this);
        for (var at = 0; at < samples.Length; )
        {
            var piece = reader.Next();
            if (piece.IsEmpty)
                throw new InvalidDataException("The sound file ends early.");
            piece.CopyTo(samples.AsSpan(at));
            at += piece.Length;
        }
        return samples;
    }

    /// <summary>Decodes a packet at a time.</summary>
    internal sealed class Reader
    {
        readonly OpusTrack track;
        readonly IOpusDecoder decoder;
        readonly short[] frame = new short[LongestPacket * Channels];
        int packet;
        int position;

        public Reader(OpusTrack track, int from = 0)
        {
            this.track = track;
            OpusCodecFactory.AttemptToUseNativeLibrary = false;
            // A decoder for two channels also makes stereo out of a mono file.
            decoder = OpusCodecFactory.CreateDecoder(Rate, Channels);
            Seek(from);
        }

        /// <summary>Goes to a sample of the sound.</summary>
        public void Seek(int sample)
        {
            position = track.first + Math.Clamp(sample, 0, track.Length);
            packet = Array.BinarySearch(track.starts, Math.Max(0, position - RunUp));
            if (packet < 0)
                packet = ~packet - 1;
            decoder.ResetState();
        }

        /// <summary>The next samples, left and right in turn; none at the end.</summary>
        /// <exception cref="InvalidDataException">A packet is damaged.</exception>
        public ReadOnlySpan<short> Next()
        {
            var end = track.first + track.Length;
            while (position < end && packet < track.packets.Count)
            {
                var start = track.starts[packet];
                var length = Decode(track.packets[packet++]);
                var (from, to) = (Math.Max(position - start, 0), Math.Min(length, end - start));
                if (from >= to)
                    continue;
                position = start + to;
                return frame.AsSpan(from * Channels, (to - from) * Channels);
            }
            return default;
        }

        int Decode(byte[] data)
        {
            try
            {
                return decoder.Decode(data, frame, LongestPacket);
            }
            catch (OpusException damaged)
            {
                throw new InvalidDataException("A sound packet is damaged.", damaged);
            }
        }
    }
}
