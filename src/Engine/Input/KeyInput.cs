using System.Numerics;

namespace Orvex.Engine;

/// <summary>Keys that the game asks for; letters come as text.</summary>
public enum Key
{
    None,
    Escape,
    Enter,
    Tab,
    Backspace,
    Delete,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    Shift,
    Control,
    Alt,
    Space,
    A,
    C,
    V,
    X,
    Z,
    F1,
    F2,
    F3,
    F5,
    F11,
    F12,
    Keypad0,
    Keypad1,
    Keypad2,
    Keypad3,
    Keypad4,
    Keypad5,
    Keypad6,
    Keypad7,
    Keypad8,
    Keypad9,
    KeypadPeriod,
}

/// <summary>The keyboard: what went down in this frame, what is held, and typed text for the selected text field.</summary>
public static class KeyInput
{
    static readonly Queue<Action> pending = new();
    static readonly HashSet<Key> held = [];
    static readonly HashSet<Key> wentDown = [];

    /// <summary>A key went down or repeats while held.</summary>
    public static event Action<Key>? Pressed;

    /// <summary>Text was typed or an input method finished a word.</summary>
    public static event Action<string>? Typed;

    /// <summary>Text that an input method is still composing; empty when it ended.</summary>
    public static event Action<string>? Composing;

    /// <summary>
    /// Where the open text field shows on the screen; null while none is open. The desktop puts the input method beside it.
    /// </summary>
    public static Rect? TextField { get; set; }

    public static bool IsHeld(Key key) => held.Contains(key);

    /// <summary>True in the frame in which the key went down.</summary>
    public static bool WentDown(Key key) => wentDown.Contains(key);

    /// <summary>Hides a key from whoever asks for it later in this frame.</summary>
    public static void Use(Key key) => wentDown.Remove(key);

    public static void Press(Key key) =>
        pending.Enqueue(() =>
        {
            if (held.Add(key))
            {
                wentDown.Add(key);
                PointerInput.NoteKey();
            }
            Pressed?.Invoke(key);
            if (PointerInput.Selected is { } selected && WayOf(key) is var way && way != Vector2.Zero)
                PointerInput.Send<IMove>(selected, (h, _) => h.OnMove(way), null!);
        });

    public static void Release(Key key) => pending.Enqueue(() => held.Remove(key));

    /// <summary>Lets go of every key, as when another window gets the keyboard.</summary>
    public static void ReleaseAll() => pending.Enqueue(held.Clear);

    public static void Type(string text) => pending.Enqueue(() => Typed?.Invoke(text));

    public static void Compose(string text) => pending.Enqueue(() => Composing?.Invoke(text));

    static Vector2 WayOf(Key key) =>
        key switch
        {
            Key.Left => -Vector2.UnitX,
            Key.Right => Vector2.UnitX,
            Key.Up => Vector2.UnitY,
            Key.Down => -Vector2.UnitY,
            _ => Vector2.Zero,
        };

    internal static void Dispatch()
    {
        wentDown.Clear();
        while (pending.TryDequeue(out var act))
            Guard.Run(act);
    }

    internal static void Reset()
    {
        pending.Clear();
        held.Clear();
        wentDown.Clear();
        Pressed = null;
        Typed = null;
        Composing = null;
        TextField = null;
    }
}
