using System.Runtime.InteropServices;

namespace Kettlehelm;

/// <summary>
/// The memory that pictures pass through on their way to the screen, and stay in where OpenGL runs in software. On Linux a fresh page
/// can take longer than to fill it, so what a window needs for its pictures is kept ready.
/// </summary>
static unsafe partial class NativeHeap
{
    const int TrimThreshold = -1;
    const int MapThreshold = -3;
    const int MostHeaps = -8;

    /// <summary>From this size on, what is free is given back. Linux would keep some hundred megabytes for later.</summary>
    const int LargeBlock = 4 << 20;

    const int BlocksReady = 3;

    static readonly bool isGnu = OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out _);

    public static void KeepReady()
    {
        if (!isGnu)
            return;
        _ = SetOption(MapThreshold, LargeBlock);
        // With less, every frame would give its memory back and ask for it again.
        _ = SetOption(TrimThreshold, 2 * BlocksReady * LargeBlock);
        // The thread that makes pages ready must do so where the others take them.
        _ = SetOption(MostHeaps, 1);
        new Thread(TouchNow) { IsBackground = true, Name = "Fresh memory" }.Start();
    }

    /// <summary>Pictures that were put away leave holes among those that stay. It takes up to some hundredths of a second.</summary>
    public static void GiveBack()
    {
        if (isGnu)
            _ = Trim(BlocksReady * LargeBlock);
    }

    static void TouchNow()
    {
        var size = LargeBlock - Environment.SystemPageSize;
        var blocks = stackalloc byte*[BlocksReady];
        for (; ; Thread.Sleep(1000))
        {
            for (var i = 0; i < BlocksReady; i++)
            {
                blocks[i] = (byte*)NativeMemory.Alloc((nuint)size);
                for (var at = 0; at < size; at += Environment.SystemPageSize)
                    blocks[i][at] = 0;
            }
            for (var i = 0; i < BlocksReady; i++)
                NativeMemory.Free(blocks[i]);
        }
    }

    [LibraryImport("libc.so.6", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);

    [LibraryImport("libc.so.6", EntryPoint = "malloc_trim")]
    private static partial int Trim(nuint kept);
}
