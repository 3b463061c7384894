namespace Kettlehelm.Journeys;

// The arena.
public abstract partial class Journey
{
    /// <summary>Attacks the opponent who is on offer, and waits for the first turn.</summary>
    protected void AttackOpponent()
    {
        Tap("Attack");
        AwaitBattle();
    }

    protected void AttackAndFlee()
    {
        AttackOpponent();
        Back();
        Tap("battle_exit_button_quit");
        See("gameButton_Next");
    }
}
