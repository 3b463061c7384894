/// <summary>The field of a duel in the arena.</summary>
public class BattleModelPvp(BattleManager driver, BattleStart start) : BattleModel(driver, start)
{
    public override void refreshEnemy() => PlaceOpponents(keepWounds: false);
}
