/*
 * Runs the friend's game in a process of its own, while clock, frames and servers stay with the
 * first process. Serve builds journey and machine, then answers calls until the first process
 * hangs up. Such calls find public methods like Play by name, and what the game needs of the first
 * machine goes back through the same Partner.
 */
extern alias servers;
using System.Globalization;
using servers::Kettlehelm.Servers;

namespace Kettlehelm.Journeys;

/// <summary>The machine in the friend's process. It has the game alone: clock and servers are the <see cref="FirstMachine"/>'s.</summary>
sealed class SecondMachine : Machine
{
    public const string Command = "friend";

    readonly Journey journey;
    readonly Partner first;

    SecondMachine(Journey journey, string folder, int contentPort)
        : base(new DirectoryInfo(folder))
    {
        this.journey = journey;
        // From here on Console.Out leads to the errors, so printed text can't mix with the
        // messages.
        first = Partner.Starter(this);
        ContentPort = contentPort;
    }

    /// <summary>
    /// Ask finds methods by name, and a property's getter is the method get_Now.
    /// </summary>
    public override DateTimeOffset Now => first.Ask<DateTimeOffset>("get_" + nameof(Now));

    public override ServerHost Servers => throw new JourneyFault("Only the first player reaches into the servers.");

    protected override int ContentPort { get; }

    /// <summary>Does what the first process asks, until that has done.</summary>
    public static int Serve(string journeys, string album, string folder, string contentPort)
    {
        var journey = (Journey)Activator.CreateInstance(Type.GetType(journeys)!)!;
        var machine = new SecondMachine(journey, folder, int.Parse(contentPort, CultureInfo.InvariantCulture));
        journey.Accompany(machine, album, machine.first.Serve);
        return 0;
    }

    public override void StartServers() => first.Ask(nameof(StartServers));

    public override void StopServers() => first.Ask(nameof(StopServers));

    public override void Frame() => first.Ask(nameof(Frame));

    public override void Skip(TimeSpan time) => first.Ask(nameof(Skip), time);

    public override void AwaitTraffic() => first.Ask(nameof(AwaitTraffic));

    public object? Play(Errand errand) => journey.Run(errand);
}
