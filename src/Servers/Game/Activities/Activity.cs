namespace Kettlehelm.Servers.Game;

/// <summary>The rounds of an activity: one follows the other at midnight, and the client knows each by a key of its own.</summary>
/// <param name="FirstKey">The key of round 0, far from that of any other activity.</param>
sealed record Activity(int FirstKey, long Length)
{
    public Season At(long now) => Season.At(now, Length);

    public int KeyAt(long now) => FirstKey + At(now).Number;

    /// <summary>On the first day of a round, tells the player that the one before has ended.</summary>
    public void CloseIfOver(Player player)
    {
        var now = player.World.Now;
        if (KeyAt(now - Time.Day) is var yesterday && yesterday != KeyAt(now))
            player.Send(new SCActivityClose { sn = yesterday });
    }
}
