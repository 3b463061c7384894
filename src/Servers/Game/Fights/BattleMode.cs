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

    /// <summary>Takes the energy of a battle in which something has happened.</summary>
    public virtual void Pay(Player player, BattleState battle) =>
        player.Human.pveEnergy = Math.Max(0, player.Human.pveEnergy - battle.Energy);

    /// <summary>
    /// Ends a battle, won or lost, and completes the answer. Called once for each battle, and once more for each revival after a lost
    /// level.
    /// </summary>
    public abstract void Settle(Player player, BattleState battle, DBattleResult result, SCBattleResult answer);
}
