namespace Kettlehelm.Servers.Game;

/// <summary>What a contest owes a player.</summary>
interface IContestState<TResult>
{
    /// <summary>When the round in which the player has fought will be decided; 0 without one.</summary>
    long DecidedAt { get; set; }

    /// <summary>Results whose prizes have not been taken yet, the oldest first.</summary>
    List<TResult> Waiting { get; }
}
