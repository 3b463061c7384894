/*
 * Records the sound of a played game in pieces of a hundredth of a second. The constructor leaves
 * room for the WAV head and hooks itself to the mixer, each Listen pulls the pieces that are due
 * out of Mixer.Fill and appends them as 16-bit samples, and Dispose goes back to write the head.
 * The list takes its times from the same count of pieces, so they match positions in the sound
 * file.
 */
using System.Buffers.Binary;
using System.Globalization;

namespace Kettlehelm.Journeys;

/// <summary>Keeps what a player hears, in "heard.wav", and in "heard.txt" when each sound began and how loud.</summary>
sealed class Ears : IDisposable
{
    const int Piece = AudioClip.SampleRate / 100 * AudioClip.Channels;
    const int HeadSize = 44;

    readonly FileStream file;
    readonly StreamWriter list;
    readonly float[] heard = new float[Piece];
    readonly byte[] written = new byte[Piece * sizeof(short)];
    /// <summary>
    /// Seconds asked for but not yet written; what is less than a piece waits here for the next
    /// call.
    /// </summary>
    double owed;
    double second;

    public Ears(string folder)
    {
        file = File.Create(Path.Combine(folder, "heard.wav"));
        file.Write(new byte[HeadSize]);
        list = File.CreateText(Path.Combine(folder, "heard.txt"));
        Mixer.Began = (clip, volume) =>
            list.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{second:0.00}\t{clip.Name}\t{volume:0.00}"));
    }

    /// <summary>Of hours that pass at once, only the first second is kept.</summary>
    public void Listen(float seconds)
    {
        // A frame of 1/30 s gives three pieces and leaves about 0.0033 s owed.
        for (owed += Math.Min(seconds, 1); owed >= 0.01; owed -= 0.01)
        {
            Mixer.Fill(heard);
            for (var i = 0; i < Piece; i++)
                BinaryPrimitives.WriteInt16LittleEndian(written.AsSpan(i * 2), (short)(Math.Clamp(heard[i], -1, 1) * short.MaxValue));
            file.Write(written);
            second += 0.01;
        }
    }

    public void Dispose()
    {
        Mixer.Began = null;
        list.Dispose();
        // The head holds the size of the sound, which is known only now.
        file.Position = 0;
        file.Write(Head((int)file.Length - HeadSize));
        file.Dispose();
    }

    /// <summary>Of a WAV file with 16 bits a sample.</summary>
    static byte[] Head(int size)
    {
        const int frame = AudioClip.Channels * sizeof(short);
        var head = new byte[HeadSize];
        "RIFF"u8.CopyTo(head);
        "WAVEfmt "u8.CopyTo(head.AsSpan(8));
        "data"u8.CopyTo(head.AsSpan(36));
        // The RIFF size leaves out the first 8 bytes, its own name and itself.
        Write(4, size + HeadSize - 8);
        Write(16, 16);
        // Two 16-bit fields in one write: format 1, plain PCM, in the low half, which comes first,
        // and the channels in the high half.
        Write(20, 1 | AudioClip.Channels << 16);
        Write(24, AudioClip.SampleRate);
        Write(28, AudioClip.SampleRate * frame);
        Write(32, frame | 16 << 16);
        Write(40, size);
        return head;

        void Write(int at, int value) => BinaryPrimitives.WriteInt32LittleEndian(head.AsSpan(at), value);
    }
}
