namespace Orvex.Engine;

/// <summary>The text that the player copied. Without a desktop it stays inside the program.</summary>
public static class Clipboard
{
    static string own = "";
    static Func<string> read = ReadOwn;
    static Action<string> write = WriteOwn;

    public static string Text
    {
        get => read();
        set => write(value);
    }

    /// <summary>Lets the desktop keep the text.</summary>
    public static void Use(Func<string> read, Action<string> write) => (Clipboard.read, Clipboard.write) = (read, write);

    internal static void Reset()
    {
        own = "";
        Use(ReadOwn, WriteOwn);
    }

    static string ReadOwn() => own;

    static void WriteOwn(string text) => own = text;
}
