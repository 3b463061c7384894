using System.Buffers;
using System.IO.MemoryMappedFiles;
using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Orvex.Engine;

/// <summary>The bytes of a file where they lie: they take memory only while they are looked at. Nobody may write it meanwhile.</summary>
sealed unsafe partial class MappedFile : MemoryManager<byte>
{
    const int DontNeed = 4;

    readonly SafeMemoryMappedViewHandle view;
    readonly int length;

    MappedFile(SafeMemoryMappedViewHandle view, int length)
    {
        this.view = view;
        this.length = length;
    }

    /// <summary>Whoever takes a span of it must keep the memory reachable.</summary>
    /// <exception cref="IOException">The file is missing or unreadable.</exception>
    public static ReadOnlyMemory<byte> Open(string path)
    {
        using var file = File.OpenHandle(path);
        var length = checked((int)RandomAccess.GetLength(file));
        if (length == 0)
            return default;
        Fetch(file);
        using var mapped = MemoryMappedFile.CreateFromFile(file, null, 0, MemoryMappedFileAccess.Read, HandleInheritability.None, true);
        return new MappedFile(mapped.CreateViewAccessor(0, length, MemoryMappedFileAccess.Read).SafeMemoryMappedViewHandle, length).Memory;
    }

    /// <summary>
    /// Tells the system that these bytes were needed only for a moment; whoever looks again finds them in its cache. Otherwise they would
    /// count as the game's memory until somebody else wants the room.
    /// </summary>
    public static void LetGo(ReadOnlyMemory<byte> seen)
    {
        if (!OperatingSystem.IsLinux() || !MemoryMarshal.TryGetMemoryManager(seen, out MappedFile? file, out var start, out var length))
            return;
        var insidePage = start % Environment.SystemPageSize;
        _ = Advise(file.view.DangerousGetHandle() + start - insidePage, (nuint)(insidePage + length), DontNeed);
    }

    /// <summary>Has the system read it from the disk now, so that no frame waits for that.</summary>
    static void Fetch(SafeFileHandle file)
    {
        var passing = ArrayPool<byte>.Shared.Rent(1 << 18);
        for (long at = 0; RandomAccess.Read(file, passing, at) is > 0 and var read; at += read) { }
        ArrayPool<byte>.Shared.Return(passing);
    }

    public override Span<byte> GetSpan() => new((void*)view.DangerousGetHandle(), length);

    public override MemoryHandle Pin(int elementIndex = 0) => new((byte*)view.DangerousGetHandle() + elementIndex, pinnable: this);

    public override void Unpin() { }

    protected override void Dispose(bool disposing) => view.Dispose();

    [LibraryImport("libc", EntryPoint = "madvise")]
    private static partial int Advise(nint start, nuint length, int advice);
}
