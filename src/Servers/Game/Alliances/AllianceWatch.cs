namespace Kettlehelm.Servers.Game;

/// <summary>Lets a domain look after an alliance every few seconds, however many of its members are on line.</summary>
sealed class AllianceWatch
{
    const long Pause = 5 * Time.Second;

    readonly Dictionary<long, long> nextLook = [];

    /// <summary>The player's alliance if it is time to look at it again.</summary>
    public Alliance? Due(Player player)
    {
        var alliance = player.Get<MembershipState>().Alliance;
        var now = player.World.Now;
        if (now < nextLook.GetValueOrDefault(alliance))
            return null;
        nextLook[alliance] = now + Pause;
        return player.World.Alliance(alliance);
    }
}
