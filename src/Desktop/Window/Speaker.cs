using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Orvex.Engine;
using SDL;
using static SDL.SDL3;

namespace Kettlehelm;

/// <summary>Plays what the engine mixes on the machine's sound device.</summary>
sealed unsafe class Speaker : IDisposable
{
    /// <summary>Samples that are mixed at once: a hundredth of a second.</summary>
    const int Piece = AudioClip.SampleRate / 100 * AudioClip.Channels;

    readonly SDL_AudioStream* stream;

    Speaker(SDL_AudioStream* stream) => this.stream = stream;

    /// <summary>Null when the machine has no sound device; the game is silent then.</summary>
    /// <param name="device">Usually the default one, which may change while the game runs.</param>
    public static Speaker? Open(SDL_AudioDeviceID device = SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK)
    {
        var format = new SDL_AudioSpec
        {
            format = BitConverter.IsLittleEndian ? SDL_AudioFormat.SDL_AUDIO_F32LE : SDL_AudioFormat.SDL_AUDIO_F32BE,
            channels = AudioClip.Channels,
            freq = AudioClip.SampleRate,
        };
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            var stream = SDL_OpenAudioDeviceStream(device, &format, &Feed, 0);
            if (stream != null && SDL_ResumeAudioStreamDevice(stream))
                return new Speaker(stream);
        }
        LogHub.Warning($"There is no sound: {SDL_GetError()}");
        return null;
    }

    public void Dispose() => SDL_DestroyAudioStream(stream);

    /// <summary>The sound device wants more; called on its own thread.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Feed(nint _, SDL_AudioStream* stream, int bytesWanted, int bytesFree)
    {
        var piece = stackalloc float[Piece];
        for (; bytesWanted > 0; bytesWanted -= Piece * sizeof(float))
        {
            Mixer.Fill(new Span<float>(piece, Piece));
            SDL_PutAudioStreamData(stream, (nint)piece, Piece * sizeof(float));
        }
    }
}
