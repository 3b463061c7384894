using System.Collections.Concurrent;

namespace Orvex.Engine;

/// <summary>
/// Runs the frames. The order within one is fixed: work from other threads, pointer events, fixed steps, tweens,
/// updates, routines, late updates, layout, drawing, routines that wait for the end of the frame, destruction, settings.
/// </summary>
public static class EngineLoop
{
    /// <summary>A frame longer than this counts as this long, so that a stall doesn't skip half an animation.</summary>
    public const float LongestFrame = 1 / 3f;

    static readonly ConcurrentQueue<Action> fromOtherThreads = new();
    static int mainThread = Environment.CurrentManagedThreadId;

    /// <summary>Raised after the layout of a frame, when pictures may be drawn.</summary>
    public static event Action? Draw;

    public static bool OnMainThread => Environment.CurrentManagedThreadId == mainThread;

    /// <summary>Grows with every <see cref="Reset"/>, so that late answers can tell that nobody waits for them any more.</summary>
    internal static int Life { get; private set; }

    internal static bool HasPosted => !fromOtherThreads.IsEmpty;

    public static bool IsPaused { get; private set; }

    /// <summary>Set once somebody has asked for the end of the program; the desktop leaves its loop after this frame.</summary>
    public static bool QuitRequested { get; private set; }

    /// <summary>Makes the calling thread the main thread.</summary>
    public static void UseThisThread() => mainThread = Environment.CurrentManagedThreadId;

    /// <summary>Runs an action on the main thread at the beginning of the next frame. Callable from any thread.</summary>
    public static void Post(Action action) => fromOtherThreads.Enqueue(action);

    /// <summary>Runs one frame that lasted the given real seconds.</summary>
    public static void Step(float seconds)
    {
        Clock.Advance(seconds);
        RunPosted();
        KeyInput.Dispatch();
        PointerInput.Dispatch();
        ComponentCalls.Start();
        while (Clock.TakeFixedStep())
        {
            ComponentCalls.FixedUpdate();
            Routines.StepFixed();
        }
        Tween.StepAll();
        ComponentCalls.Update();
        Routines.StepFrame();
        ComponentCalls.LateUpdate();
        Layout.Run();
        if (Draw != null)
            Guard.Run(Draw);
        Routines.StepEndOfFrame();
        Destruction.Run();
        SettingsStore.SaveIfDue();
    }

    internal static void RunPosted()
    {
        for (var n = fromOtherThreads.Count; n > 0 && fromOtherThreads.TryDequeue(out var action); n--)
            Guard.Run(action);
    }

    /// <summary>Runs frames of equal length until the given game time has passed. For tests and the gallery.</summary>
    public static void Run(float seconds, float frame = 1 / 60f)
    {
        for (var n = (int)MathF.Ceiling(seconds / frame - 0.001f); n > 0; n--)
            Step(frame);
    }

    /// <summary>Tells every component that the program was minimised or came back.</summary>
    public static void SetPaused(bool paused)
    {
        if (IsPaused == paused)
            return;
        IsPaused = paused;
        ComponentCalls.Pause(paused);
    }

    /// <summary>Asks for the end of the program: components hear of it now, once.</summary>
    public static void Quit()
    {
        if (QuitRequested)
            return;
        QuitRequested = true;
        ComponentCalls.Quit();
    }

    /// <summary>Back to the state of a fresh process: no objects, time 0. For tests and the gallery.</summary>
    public static void Reset()
    {
        Life++;
        UseThisThread();
        SettingsStore.Reset();
        Scene.DestroyAll();
        Destruction.Clear();
        Routines.Clear();
        Tween.Clear();
        Layout.Clear();
        ComponentCalls.Clear();
        PointerInput.Reset();
        KeyInput.Reset();
        Screen.Reset();
        Clock.Reset();
        fromOtherThreads.Clear();
        IsPaused = false;
        QuitRequested = false;
        Draw = null;
    }
}
