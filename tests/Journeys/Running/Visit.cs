using System.Reflection;

namespace Kettlehelm.Journeys;

/// <summary>Shows a window as a player sees it: plays a journey that opens it, and stops there.</summary>
static class Visit
{
    static WindowEntry? wanted;
    static bool hasArrived;

    /// <summary>Finds the way by what earlier runs have left.</summary>
    /// <param name="name">The window's id or its class.</param>
    /// <returns>The program's exit code.</returns>
    public static int To(string name)
    {
        wanted = Array.Find(WindowList.All, entry => $"{entry.Id}" == name || entry.Class.Name == name)
            ?? throw new ArgumentException($"There is no window {name}.");
        foreach (var journey in Outing.Find("").Where(KnowsTheWay).OrderBy(static journey => Album.StepsOf(Outing.NameOf(journey))))
        {
            Play(journey);
            if (hasArrived)
                return 0;
        }
        Console.Error.WriteLine(
            "No journey that was played on this machine has opened it. Play all of them once: dotnet test tests/Journeys"
        );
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

    static bool KnowsTheWay(MethodInfo journey) => Album.OpenedIn(Outing.NameOf(journey)).Contains(wanted!.Class.Name);

    static void Play(MethodInfo method)
    {
        var journey = (Journey)Activator.CreateInstance(method.ReflectedType!)!;
        journey.Play(nameof(Visit), method.CreateDelegate<Action>(journey));
    }

    /// <summary>From here on the game is played by hand, until somebody closes it.</summary>
    static void PlayOn(Machine machine)
    {
        using var window = GameWindow.Open($"Kettlehelm: {wanted!.Class.Name}");
        Machine.FrameSeconds = 1 / 60f;
        while (window is not null && !EngineLoop.QuitRequested)
        {
            window.NextFrame();
            machine.Frame();
        }
    }

    public sealed class Arrival : Exception;
}
