namespace Kettlehelm.Servers.Game;

/// <summary>A domain whose battles have rules of their own: what they cost and what their end brings.</summary>
abstract class BattleMode : Domain
{
    /// <summary>The kinds of battle that it begins.</summary>
    public abstract int[] Types { get; }

    /// <summary>
    /// Whether a fight that ends with the game costs nothing. Not where that would save a try: against the clock, for points, or against
    /// others.
    /// </summary>
    public virtual bool CanBreakOff(Player player, BattleState battle) => false;

    /// <summary>Whether a beaten player may still stand up when the result has come: its window offers that after a level.</summary>
    public virtual bool CanGoOnAfterResult => false;

    /// <summary>What its battles cost, by a name of <see cref="TokenType"/>.</summary>
    public virtual string Energy => TokenType.PveEnergy;

    /// <summary>Takes the energy of a battle in which something has happened.</summary>
    public virtual void Pay(Player player, BattleState battle) => Energies.Change(player, Energy, -battle.Energy);

    /// <summary>
    /// Ends a battle, won or lost, and completes the answer. Called once for each battle, and once more for each revival after a lost
    /// level.
    /// </summary>
    public abstract void Settle(Player player, BattleState battle, DBattleResult result, SCBattleResult answer);
}
