/// <summary>What the code must know of the battle screen's template.</summary>
public static class BattleLayer
{
    /// <summary>The board, the trails and the effects are drawn in units of this size.</summary>
    public const float Unit = 1.689f;

    // Sorting orders. Between them lie the enemies' bars and the effects; all stay below the windows.
    public const int Figures = 1;
    public const int Raised = 5;
}
