using System.Diagnostics;

namespace Kettlehelm.Gallery;

/// <summary>A window shows what a player has, so the journeys play the real game up to it.</summary>
static class Visit
{
    public static int Run(string[] arguments)
    {
        if (GameContent.Repository is not { } root)
        {
            Console.Error.WriteLine("The game's windows show only inside the repository.");
            return 1;
        }
        using var journeys = Process.Start(
            "dotnet",
            ["run", "--project", Path.Combine(root, "tests", "Journeys"), "--", "window", .. arguments]
        );
        journeys.WaitForExit();
        return journeys.ExitCode;
    }
}
