namespace Kettlehelm.Journeys;

public sealed class RandomPlayer : Journey
{
    public void Plays() => Start();
}
