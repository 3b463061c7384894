using Orvex.Engine;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Kettlehelm;

/// <summary>
/// The window: shows the engine's scene and runs its frames until the program is to end. Everything happens on the thread
/// that made it, which becomes the engine's main thread.
/// </summary>
public sealed unsafe class GameWindow : IDisposable
{
    const float WidestShape = 3 / 4f;
    const float TallestShape = 1 / 1.93f;
    const float UsualDpi = 96;
    static readonly SKColor besideTheGame = new(0x12, 0x0E, 0x26);

    readonly SDL_Window* window;
    readonly GlCanvas canvas;
    readonly Painter painter = new();
    readonly WindowInput input;
    readonly Speaker? speaker = Speaker.Open();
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

    /// <summary>Opens the window, or one that nobody sees where there is no display. Null when neither is possible.</summary>
    public static GameWindow? Open(string title)
    {
        // Under a virtual screen quick clicks would arrive twice.
        SDL_SetHint("SDL_VIDEO_X11_XINPUT2", "0");
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
        {
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen");
            if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            {
                LogHub.Error($"There is no way to show a window: {SDL_GetError()}");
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
            SDL_Quit();
            return null;
        }
        SDL_SetWindowMinimumSize(window, 270, 480);
        return new GameWindow(window, canvas);
    }

    /// <summary>Runs frames until somebody asks for the end of the program, or something else is over.</summary>
    public void Run(Func<bool>? isOver = null)
    {
        while (!EngineLoop.QuitRequested && isOver?.Invoke() != true)
        {
            var seconds = NextFrame();
            meter?.BeginFrame();
            EngineLoop.Step(seconds);
            meter?.EndFrame();
        }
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
        SDL_Event e;
        while (SDL_PollEvent(&e))
            Handle(e);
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

    void Handle(SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                EngineLoop.Quit();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                Fit();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                EngineLoop.SetPaused(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
                EngineLoop.SetPaused(false);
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
        Screen.Dpi = UsualDpi * SDL_GetWindowDisplayScale(window);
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
}
