/*
 * Takes SDL's events one at a time and passes them on to PointerInput and KeyInput, with positions
 * converted from window or touch units through pixels into the engine's units. The conversion
 * rests on Area, and the times of presses on Now, so GameWindow sets both before it hands over
 * events. Once a frame's events are through, FollowTextField brings SDL's text input in line with
 * the field the engine has open.
 */
using System.Numerics;
using Orvex.Engine;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Kettlehelm;

/// <summary>Turns the window's events into the engine's pointer and keys.</summary>
sealed unsafe class WindowInput(SDL_Window* window)
{
    /// <summary>
    /// A finger's place here plus one is its pointer number. A default entry marks a free place.
    /// </summary>
    readonly List<SDL_FingerID> fingers = [];
    /// <summary>
    /// The field SDL was last told of; null while text input is stopped.
    /// </summary>
    Rect? textField;

    /// <summary>The piece of the window that shows the game, in pixels.</summary>
    public SKRectI Area { get; set; }

    /// <summary>What the engine's clock shows once it takes in what is handled now.</summary>
    public double Now { get; set; }

    public void Handle(SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                PointerInput.Move(FromWindow(e.motion.x, e.motion.y));
                break;
            // A press on a Mac's title bar comes without a window.
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.windowID != 0 && ButtonOf(e.button) is { } button:
                // TimeOf takes the event's age from Now, but goes no lower than the engine's
                // present time. With Now at 100.016 and the clock at 100.000, a press 5 ms old
                // counts as 100.011, and one that seems 3 s old as 100.000.
                PointerInput.Press(FromWindow(e.button.x, e.button.y), button, time: TimeOf(e));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when ButtonOf(e.button) is { } button:
                PointerInput.Release(FromWindow(e.button.x, e.button.y), button, time: TimeOf(e));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                // The way already follows the player's setting for "natural" scrolling.
                PointerInput.Scroll(FromWindow(e.wheel.mouse_x, e.wheel.mouse_y), new(e.wheel.x, e.wheel.y));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                PointerInput.Press(FromTouch(e.tfinger), pointer: NumberOf(e.tfinger.fingerID), time: TimeOf(e));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                PointerInput.Move(FromTouch(e.tfinger), NumberOf(e.tfinger.fingerID));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP:
                PointerInput.Release(FromTouch(e.tfinger), pointer: NumberOf(e.tfinger.fingerID), time: TimeOf(e));
                // Emptied only after the release, which still needs the number. Removing the entry
                // instead would shift the fingers behind it and change their numbers in the middle
                // of a touch.
                fingers[NumberOf(e.tfinger.fingerID) - 1] = default;
                break;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                // A finger that still reports after this is entered anew and gets a number as if
                // it had just come.
                fingers.Clear();
                PointerInput.Cancel();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                PointerInput.Cancel();
                // The release of a key goes to whichever window has the focus then, so a key held
                // now would otherwise stay pressed.
                KeyInput.ReleaseAll();
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when KeyOf(e.key.key) is var key and not Key.None:
                KeyInput.Press(key);
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP when KeyOf(e.key.key) is var key and not Key.None:
                KeyInput.Release(key);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                KeyInput.Type(e.text.GetText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                KeyInput.Compose(e.edit.GetText() ?? "");
                break;
        }
    }

    /// <summary>Lets the input method work while a text field is open, beside that field.</summary>
    public void FollowTextField()
    {
        // Runs every frame but calls SDL only on a change. The whole rectangle is compared, so a
        // field that moves or changes size is reported again.
        if (textField == KeyInput.TextField)
            return;
        textField = KeyInput.TextField;
        if (textField is not { } field)
        {
            SDL_StopTextInput(window);
            return;
        }
        var density = SDL_GetWindowPixelDensity(window);
        // Window units for each unit of the engine: at 1.5 pixels a unit and a density of 2 it is
        // 0.75, and a field 200 wide becomes 150.
        var ratio = Screen.PixelRatio / density;
        // SDL counts y downwards from the window's top, the engine upwards from the bottom, so the
        // field's upper edge, Max.Y, gives the y here.
        var rect = new SDL_Rect
        {
            x = (int)(Area.Left / density + field.X * ratio),
            y = (int)(Area.Top / density + (Screen.Height - field.Max.Y) * ratio),
            w = (int)(field.Width * ratio),
            h = (int)(field.Height * ratio),
        };
        SDL_SetTextInputArea(window, &rect, 0);
        SDL_StartTextInput(window);
    }

    /// <summary>
    /// What is handled now has come since the last frame began. Under Wayland the system's clock stamps it, which drifts away from SDL's:
    /// by seconds, when a game stays open for a day.
    /// </summary>
    double TimeOf(SDL_Event e) => Math.Max(Now - (SDL_GetTicksNS() - e.common.timestamp) / 1e9, Clock.RealTime);

    /// <summary>
    /// SDL gives the mouse in window units, which differ from pixels on a display of high density.
    /// </summary>
    Vector2 FromWindow(float x, float y) => FromPixels(new Vector2(x, y) * SDL_GetWindowPixelDensity(window));

    Vector2 FromTouch(SDL_TouchFingerEvent e)
    {
        int width;
        int height;
        // Touches come as fractions of the window, so 0.5 on a window 1080 pixels wide is pixel
        // 540.
        SDL_GetWindowSizeInPixels(window, &width, &height);
        return FromPixels(new(e.x * width, e.y * height));
    }

    /// <summary>
    /// Positions beside the game aren't clamped: left of Area x is negative, and above it y exceeds
    /// Screen.Height.
    /// </summary>
    Vector2 FromPixels(Vector2 pixels) =>
        new((pixels.X - Area.Left) / Screen.PixelRatio, Screen.Height - (pixels.Y - Area.Top) / Screen.PixelRatio);

    /// <summary>Fingers count from 1 in the order in which they came; a free number is used again.</summary>
    int NumberOf(SDL_FingerID id)
    {
        // Looks for the finger itself first, then for a free place, and only then lengthens the
        // list. With A, a free place and B, finger B is 3, a new C becomes 2 and the next one 4.
        var at = fingers.IndexOf(id);
        if (at < 0)
            at = fingers.IndexOf(default);
        if (at < 0)
        {
            at = fingers.Count;
            fingers.Add(id);
        }
        fingers[at] = id;
        return at + 1;
    }

    /// <summary>
    /// Null makes the case in Handle fail, so further buttons are ignored.
    /// </summary>
    static PointerButton? ButtonOf(SDL_MouseButtonEvent e) =>
        e.Button switch
        {
            SDLButton.SDL_BUTTON_LEFT => PointerButton.Left,
            SDLButton.SDL_BUTTON_RIGHT => PointerButton.Right,
            SDLButton.SDL_BUTTON_MIDDLE => PointerButton.Middle,
            _ => null,
        };

    /// <summary>
    /// None keeps a key from reaching KeyInput. The keypad's 1 to 9 are mapped by their distance
    /// from 1, so 3 gives Keypad1 + 2; this needs both enums to list them in sequence. SDL places 0
    /// after 9, hence its own line.
    /// </summary>
    static Key KeyOf(SDL_Keycode key) =>
        key switch
        {
            SDL_Keycode.SDLK_ESCAPE or SDL_Keycode.SDLK_AC_BACK => Key.Escape,
            SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
            SDL_Keycode.SDLK_TAB => Key.Tab,
            SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
            SDL_Keycode.SDLK_DELETE => Key.Delete,
            SDL_Keycode.SDLK_LEFT => Key.Left,
            SDL_Keycode.SDLK_RIGHT => Key.Right,
            SDL_Keycode.SDLK_UP => Key.Up,
            SDL_Keycode.SDLK_DOWN => Key.Down,
            SDL_Keycode.SDLK_HOME => Key.Home,
            SDL_Keycode.SDLK_END => Key.End,
            SDL_Keycode.SDLK_LSHIFT or SDL_Keycode.SDLK_RSHIFT => Key.Shift,
            // The command key does on a Mac what control does elsewhere.
            SDL_Keycode.SDLK_LCTRL or SDL_Keycode.SDLK_RCTRL or SDL_Keycode.SDLK_LGUI or SDL_Keycode.SDLK_RGUI => Key.Control,
            SDL_Keycode.SDLK_LALT or SDL_Keycode.SDLK_RALT => Key.Alt,
            SDL_Keycode.SDLK_SPACE => Key.Space,
            SDL_Keycode.SDLK_A => Key.A,
            SDL_Keycode.SDLK_C => Key.C,
            SDL_Keycode.SDLK_V => Key.V,
            SDL_Keycode.SDLK_X => Key.X,
            SDL_Keycode.SDLK_Z => Key.Z,
            SDL_Keycode.SDLK_F1 => Key.F1,
            SDL_Keycode.SDLK_F2 => Key.F2,
            SDL_Keycode.SDLK_F3 => Key.F3,
            SDL_Keycode.SDLK_F5 => Key.F5,
            SDL_Keycode.SDLK_F11 => Key.F11,
            SDL_Keycode.SDLK_F12 => Key.F12,
            SDL_Keycode.SDLK_KP_0 => Key.Keypad0,
            SDL_Keycode.SDLK_KP_PERIOD => Key.KeypadPeriod,
            >= SDL_Keycode.SDLK_KP_1 and <= SDL_Keycode.SDLK_KP_9 => Key.Keypad1 + (int)(key - SDL_Keycode.SDLK_KP_1),
            _ => Key.None,
        };
}
