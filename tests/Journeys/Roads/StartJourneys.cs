namespace Kettlehelm.Journeys;

public sealed class StartJourneys : Journey
{
    [Journey]
    public void First()
    {
        Start();
        Restart();
        Restart();
        Tap("nothing");
    }
}
