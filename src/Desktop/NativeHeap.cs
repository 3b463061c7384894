using System.Runtime.InteropServices;

namespace Kettlehelm;

/// <summary>The memory that pictures pass through on their way to the screen.</summary>
static partial class NativeHeap
{
    const int MapThreshold = -3;
    const int LargeBlock = 256 << 10;

    /// <summary>Has large blocks given back when they are free. Linux would keep some hundred megabytes of them for later.</summary>
    public static void KeepSmall()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out _))
            _ = SetOption(MapThreshold, LargeBlock);
    }

    [LibraryImport("libc.so.6", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
