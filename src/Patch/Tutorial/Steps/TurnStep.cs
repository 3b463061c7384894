namespace Hot_Project;

/// <summary>Waits until the board is the player's: after a move, or in a battle that is still to load.</summary>
sealed class TurnStep(ConfGuideClient row) : Step(row)
{
    protected override bool KeepsDialog => true;

    protected override bool WaitsForTurn => false;

    protected override IEnumerable<Until> Script()
    {
        Listens = true;
        yield return PlayersTurn;
    }
}
