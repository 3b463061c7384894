/*
 * Feeds a mixer voice one stereo pair per call, in the range of 16-bit samples, which the voice
 * scales down itself. SampleReader steps through an unpacked array at any speed, while TrackReader
 * decodes packet by packet at the recorded speed. Both start over at the end when looping.
 */
namespace Orvex.Engine;

/// <summary>Gives a sound's samples one after the other, for one voice.</summary>
interface ISampleReader
{
    /// <summary>False at the end.</summary>
    bool Next(out float left, out float right);
}

/// <summary>Reads unpacked samples, also faster and higher or slower and lower than they were recorded.</summary>
sealed class SampleReader(short[] samples, float from, float speed, bool loop) : ISampleReader
{
    readonly int length = samples.Length / AudioClip.Channels;
    double position = (double)from * AudioClip.SampleRate;

    public bool Next(out float left, out float right)
    {
        left = right = 0;
        if (position >= length)
        {
            if (!loop || length == 0)
                return false;
            // Keeps the fraction, so a loop doesn't drift: with 100 samples, 100.5 goes on at 0.5.
            position %= length;
        }
        var before = (int)position;
        var after =
            before + 1 < length ? before + 1
            : loop ? 0
            : before;
        // Blends two neighbours: position 2.25 between 100 and 200 gives 125. The last sample
        // blends into the first in a loop, otherwise into itself.
        var share = (float)(position - before);
        left = float.Lerp(samples[before * 2], samples[after * 2], share);
        right = float.Lerp(samples[before * 2 + 1], samples[after * 2 + 1], share);
        position += speed;
        return true;
    }
}

/// <summary>Decodes a packed track as it plays.</summary>
sealed class TrackReader(OpusTrack track, float from, bool loop) : ISampleReader
{
    readonly OpusTrack.Reader reader = new(track, (int)(from * AudioClip.SampleRate));
    short[] piece = [];
    /// <summary>
    /// Counts single values, not pairs. Both start at 0, so the first Next decodes.
    /// </summary>
    int length;
    int at;

    public bool Next(out float left, out float right)
    {
        left = right = 0;
        if (at == length && !Decode())
            return false;
        left = piece[at++];
        right = piece[at++];
        return true;
    }

    bool Decode()
    {
        var next = reader.Next();
        if (next.IsEmpty && loop)
        {
            // Tries just once more, so an empty track ends instead of looping forever.
            reader.Seek(0);
            next = reader.Next();
        }
        if (piece.Length < next.Length)
            piece = new short[next.Length];
        // Copied because a span can't be kept in a field.
        next.CopyTo(piece);
        (at, length) = (0, next.Length);
        return length > 0;
    }
}
