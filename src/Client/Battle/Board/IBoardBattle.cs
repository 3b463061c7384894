/// <summary>What the board's rules ask the battle.</summary>
public interface IBoardBattle
{
    /// <summary>The battle runs.</summary>
    bool IsInBattle { get; }

    /// <summary>One side has already won, whatever is still under way.</summary>
    bool IsDecided { get; }

    bool HasLivingEnemy { get; }

    /// <summary>Runs of four and more may make special tiles.</summary>
    bool AllowsSpecials { get; }
}
