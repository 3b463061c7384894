/// <summary>The time on the game server, as far as it has told it. Every countdown and expiry goes by it.</summary>
public class ServerClock : Singleton<ServerClock>
{
    long told;
    double toldAt;

    public bool IsKnown => told != 0;

    public long Milliseconds => told + (long)((Clock.RealTime - toldAt) * 1000);

    public int Seconds => (int)(Milliseconds / 1000);

    /// <param name="time">In milliseconds.</param>
    public void Set(long time)
    {
        told = time;
        toldAt = Clock.RealTime;
    }
}
