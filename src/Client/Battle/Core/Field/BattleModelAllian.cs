/// <summary>The field of an attack in an alliance war, whose defenders don't heal between attacks.</summary>
public class BattleModelAllian(BattleManager driver, BattleStart start) : BattleModel(driver, start)
{
    public override void refreshEnemy() => PlaceOpponents(keepWounds: true);
}
