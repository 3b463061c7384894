namespace Kettlehelm.Servers.Game;

/// <summary>
/// What the rankings of race and tower have in common. Whoever first notices that a round is decided hands everybody their result, on
/// line or not, to keep until they come for the prize.
/// </summary>
/// <param name="settle">Hands out the results if the round is over and they still wait.</param>
abstract class ContestRankings<TState, TResult>(Action<World> settle) : Domain
    where TState : class, IContestState<TResult>, new()
    where TResult : msg_base
{
    public override void Enter(Player player)
    {
        Tick(player);
        ShowResult(player);
    }

    public override void Tick(Player player)
    {
        var state = player.Get<TState>();
        if (state.DecidedAt == 0 || player.World.Now < state.DecidedAt)
            return;
        state.DecidedAt = 0;
        settle(player.World);
    }

    protected static void Hand(Player player, TResult result)
    {
        var waiting = player.Get<TState>().Waiting;
        waiting.Add(result);
        if (waiting.Count == 1 && player.IsListening)
            ShowResult(player);
    }

    /// <summary>One at a time: the request for the prize doesn't say which result it means.</summary>
    protected static void ShowResult(Player player)
    {
        if (player.Get<TState>().Waiting is [var oldest, ..])
            player.Send(oldest);
    }

    /// <summary>The result whose prize the player comes for; null when none waits.</summary>
    protected static TResult? Take(Player player)
    {
        if (player.Get<TState>().Waiting is not [var oldest, ..] waiting)
            return null;
        waiting.RemoveAt(0);
        return oldest;
    }
}
