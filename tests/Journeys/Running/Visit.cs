using System.Reflection;

namespace Kettlehelm.Journeys;

/// <summary>Shows a window as a player sees it: plays a journey that opens it, and stops there.</summary>
static class Visit
{
    static WindowEntry? wanted;
    static bool hasArrived;

    /// <param name="name">The window's id or its class.</param>
    /// <returns>The program's exit code.</returns>
    public static int To(string name)
    {
        wanted = Array.Find(WindowList.All, entry => $"{entry.Id}" == name || entry.Class.Name == name)
            ?? throw new ArgumentException($"There is no window {name}.");
        foreach (var journey in Ways.To(wanted.Class.Name))
        {
            Play(journey);
            if (hasArrived)
                return 0;
        }
        Console.Error.WriteLine("No journey is known to open it. Play the one that should: dotnet run --project tests/Journeys -- NAME");
        return 1;
    }

    /// <summary>Ends the journey once the window has come to rest before the player.</summary>
    public static void EndAtWindow(Machine machine, Album album)
    {
        if (wanted is null || !WindowManager.IsOpen(wanted.Id))
            return;
        if (Options.Shot is { } file)
            File.Copy(album.Keep(wanted.Class.Name), file, overwrite: true);
        else
            PlayOn(machine);
        hasArrived = true;
        throw new Arrival();
    }

    static void Play(MethodInfo method)
    {
        var journey = (Journey)Activator.CreateInstance(method.ReflectedType!)!;
        journey.Play(nameof(Visit), method.CreateDelegate<Action>(journey));
    }

    /// <summary>From here on the game is played by hand, until somebody closes it.</summary>
    static void PlayOn(Machine machine)
    {
        using var window = GameWindow.Open($"Kettlehelm: {wanted!.Class.Name}");
        while (window is not null && !EngineLoop.QuitRequested)
        {
            Machine.FrameSeconds = window.NextFrame();
            machine.Frame();
        }
    }

    public sealed class Arrival : Exception;
}
