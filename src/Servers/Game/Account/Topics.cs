/*
 * Keeps topics in a table and sends a player the followed and the left ones when they differ from
 * what the session last got. Follow and Unfollow only write the table; Tick passes the change on
 * to players who are listening.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>The topics of notifications that the players' devices follow. Operators choose them, also while the servers run.</summary>
sealed class Topics : Domain
{
    public override void Enter(Player player) => TellChanges(player);

    public override void Tick(Player player)
    {
        if (player.IsListening)
            TellChanges(player);
    }

    public static void Follow(World world, string topic) => Set(world, topic, 1);

    public static void Unfollow(World world, string topic) => Set(world, topic, 0);

    /// <summary>
    /// A topic that is left keeps its row with 0, because cancelTopics is read from those rows.
    /// Deleting it would leave devices subscribed.
    /// </summary>
    static void Set(World world, string topic, int isFollowed) =>
        world.Database.Execute("INSERT OR REPLACE INTO topic (name, followed) VALUES ($0, $1)", topic, isFollowed);

    static void TellChanges(Player player)
    {
        var now = (Followed: List(player.World, 1), Left: List(player.World, 0));
        if (now == player.Session!.Topics)
            return;
        player.Session.Topics = now;
        player.Send(new SCPushTopics { newTopics = now.Followed, cancelTopics = now.Left });
    }

    static string List(World world, int isFollowed) =>
        string.Join(',', world.Database.Read("SELECT name FROM topic WHERE followed = $0", row => row.GetString(0), isFollowed));
}
