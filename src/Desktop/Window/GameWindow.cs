using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Orvex.Engine;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Kettlehelm;

/// <summary>
/// The window: shows the engine's scene and runs its frames until the program is to end. Everything happens on the thread
/// that made it, which becomes the engine's main thread.
/// </summary>
public sealed unsafe partial class GameWindow : IDisposable
{
    const float WidestShape = 3 / 4f;
    const float TallestShape = 1 / 1.93f;

    /// <summary>A display that isn't scaled counts as one of 160, for which the thresholds of the hand are made.</summary>
    const float UnscaledDpi = 160;

    static readonly SKColor besideTheGame = new(0x12, 0x0E, 0x26);

    /// <summary>The window that takes in events just now.</summary>
    static GameWindow? listening;

    readonly SDL_Window* window;
    readonly GlCanvas canvas;
    readonly Painter painter = new();
    readonly WindowInput input;
    Speaker? speaker = Speaker.Open();
    readonly FramePace pace = new();
    readonly FrameMeter? meter = FrameMeter.IfWanted();
    bool staysAwake;
    bool isRehearsing = true;

    GameWindow(SDL_Window* window, GlCanvas canvas)
    {
        this.window = window;
        this.canvas = canvas;
        input = new WindowInput(window);
        Device.Clipboard = new SystemClipboard();
        Device.GraphicsName = canvas.DeviceName;
        Attach();
    }

    static string NoDisplay =>
        SystemLanguage.Choose(
            "The game finds no display. Please start it on a desktop. A bare Linux also needs the package libgl1.",
            "Das Spiel findet keinen Bildschirm. Bitte starte es auf einem Desktop. Ein karges Linux braucht noch das Paket libgl1.",
            "Le jeu ne trouve aucun écran. Lance-le depuis un bureau. Un Linux minimal a aussi besoin du paquet libgl1.",
            "El juego no encuentra ninguna pantalla. Inícialo en un escritorio. Un Linux mínimo necesita además el paquete libgl1."
        );

    static string NoDriver =>
        SystemLanguage.Choose(
            "The game needs OpenGL 3.3. Please install the driver that your graphics card's maker offers.",
            "Das Spiel braucht OpenGL 3.3. Bitte installiere den Treiber vom Hersteller deiner Grafikkarte.",
            "Le jeu a besoin d'OpenGL 3.3. Installe le pilote du fabricant de ta carte graphique.",
            "El juego necesita OpenGL 3.3. Instala el controlador del fabricante de tu tarjeta gráfica."
        );

    /// <summary>Null when it can't be shown; the player has been told why.</summary>
    /// <param name="mayHide">Where there is no display, opens one that nobody sees.</param>
    public static GameWindow? Open(string title, bool mayHide = true)
    {
        // Under a virtual screen quick clicks would arrive twice.
        SDL_SetHint("SDL_VIDEO_X11_XINPUT2", "0");
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libX11.so.6", out _))
            XSetErrorHandler(&GoOn);
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
        {
            var reason = SDL_GetError();
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen");
            if (!mayHide || !SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            {
                LogHub.Write(LogKind.Error, $"{NoDisplay} ({reason})", stack: "");
                return null;
            }
        }
        GlCanvas.SetAttributes();
        var (width, height) = FirstSize();
        var window = SDL_CreateWindow(
            title,
            width,
            height,
            SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY
        );
        if (window == null || GlCanvas.For(window) is not { } canvas)
        {
            LogHub.Error($"The window needs OpenGL 3.3: {SDL_GetError()}");
            SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, NoDriver, null);
            SDL_Quit();
            return null;
        }
        SDL_SetWindowMinimumSize(window, 270, 480);
        return new GameWindow(window, canvas);
    }

    /// <summary>Runs frames until somebody asks for the end of the program, or something else is over.</summary>
    public void Run(Func<bool>? isOver = null)
    {
        SDL_AddEventWatch(&PlayOn, 0);
        while (!EngineLoop.QuitRequested && isOver?.Invoke() != true)
            Play(NextFrame());
        SDL_RemoveEventWatch(&PlayOn, 0);
        meter?.Report();
    }

    /// <summary>Shows the engine's scene from now on; needed again after the engine was reset.</summary>
    public void Attach()
    {
        EngineLoop.UseThisThread();
        EngineLoop.Draw -= Draw;
        EngineLoop.Draw += Draw;
        Fit();
    }

    /// <summary>Waits until a frame is due and takes in what the player has done. Answers the seconds since the last one.</summary>
    public float NextFrame()
    {
        var seconds = pace.NextFrame();
        input.Now = Clock.RealTime + seconds;
        SDL_Event e;
        listening = this;
        while (SDL_PollEvent(&e))
            Handle(e);
        listening = null;
        input.FollowTextField();
        KeepAwake();
        return seconds;
    }

    /// <summary>Shows a message of the system's own, which needs nothing of the game, until the player has read it.</summary>
    public void Tell(string message) =>
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, SDL_GetWindowTitle(window), message, window);

    /// <summary>Asks for the player's attention until they look.</summary>
    public void Flash() => SDL_FlashWindow(window, SDL_FlashOperation.SDL_FLASH_UNTIL_FOCUSED);

    public void Dispose()
    {
        EngineLoop.Draw -= Draw;
        speaker?.Dispose();
        painter.Dispose();
        canvas.Dispose();
        SDL_DestroyWindow(window);
        SDL_Quit();
    }

    void Play(float seconds)
    {
        meter?.BeginFrame();
        EngineLoop.Step(seconds);
        meter?.EndFrame();
    }

    /// <summary>
    /// While a player moves or resizes the window, Windows and macOS don't let the main thread come back from its look for events. SDL
    /// then tells no more than its watchers, on that same thread, when a picture is due.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static SDLBool PlayOn(nint _, SDL_Event* e)
    {
        if (e->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && e->window.data1 != 0 && listening is { } window && !EngineLoop.IsPaused)
        {
            // Whatever the frame does, another one can't begin within it.
            listening = null;
            window.Fit();
            window.Play(window.pace.NextFrame());
            listening = window;
        }
        return true;
    }

    /// <summary>
    /// By itself X ends the program whenever it refuses something: OpenGL after an update of the driver, before the player can be told, or
    /// a copied text for a window that has just closed.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int GoOn(nint display, XError* error)
    {
        LogHub.Warning($"X has refused request {error->Request}: error {error->Code}");
        return 0;
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XSetErrorHandler(delegate* unmanaged[Cdecl]<nint, XError*, int> handler);

    void Handle(SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                EngineLoop.Quit();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED or SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_SCALE_CHANGED:
                Fit();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                EngineLoop.SetPaused(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
                EngineLoop.SetPaused(false);
                break;
            // Headphones that are switched on once the game runs. Where there was a device before, SDL changes to them by itself.
            case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED when speaker is null && !e.adevice.recording:
                // The system may not have made them its default yet.
                speaker = Speaker.Open() ?? Speaker.Open(e.adevice.which);
                break;
            default:
                input.Handle(e);
                break;
        }
    }

    void KeepAwake()
    {
        if (Device.KeepAwake == staysAwake)
            return;
        staysAwake = Device.KeepAwake;
        if (staysAwake)
            SDL_DisableScreenSaver();
        else
            SDL_EnableScreenSaver();
    }

    void Draw()
    {
        if (EngineLoop.IsPaused)
            return;
        var area = input.Area;
        var surface = canvas.Begin();
        surface.Clear(besideTheGame);
        surface.Save();
        surface.ClipRect(area);
        surface.Translate(area.Left, area.Top);
        isRehearsing = isRehearsing && painter.Rehearse(surface);
        painter.DrawScene(surface, area.Width, area.Height);
        surface.Restore();
        if (meter is null)
            canvas.End();
        else
            meter.InDriver(canvas.End);
    }

    /// <summary>Gives the game the largest piece of the window that has a shape it is made for.</summary>
    void Fit()
    {
        int width;
        int height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        canvas.Resize(width, height);
        var gameWidth = Math.Min(width, (int)(height * WidestShape));
        var gameHeight = Math.Min(height, (int)(gameWidth / TallestShape));
        input.Area = SKRectI.Create((width - gameWidth) / 2, (height - gameHeight) / 2, gameWidth, gameHeight);
        Screen.SetPixelSize(gameWidth, gameHeight);
        Screen.Dpi = UnscaledDpi * SDL_GetWindowDisplayScale(window);
    }

    /// <summary>As large as the screen lets a portrait window be, up to full size.</summary>
    static (int Width, int Height) FirstSize()
    {
        SDL_Rect free;
        if (!SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &free))
            return (540, 960);
        var height = Math.Min((int)(free.h * 0.92f), (int)Screen.LayoutHeight);
        return ((int)(height * Screen.LayoutWidth / Screen.LayoutHeight), height);
    }

    [StructLayout(LayoutKind.Sequential)]
    readonly record struct XError(int Type, nint Display, nuint Resource, nuint Serial, byte Code, byte Request, byte Detail);
}
