using System.Runtime.InteropServices;

namespace Kettlehelm;

/// <summary>The memory that pictures pass through on their way to the screen.</summary>
static partial class NativeHeap
{
    const int MapThreshold = -3;
    const int LargeBlock = 256 << 10;
    const int TrimThreshold = -1;

    /// <summary>More than a frame needs, or each frame would give its memory back and ask for it again.</summary>
    const int SpareForFrames = 8 << 20;

    /// <summary>Has large blocks given back when they are free. Linux would keep some hundred megabytes of them for later.</summary>
    public static void KeepSmall()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libc.so.6", out _))
            return;
        _ = SetOption(MapThreshold, LargeBlock);
        _ = SetOption(TrimThreshold, SpareForFrames);
    }

    [LibraryImport("libc.so.6", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
