/// <summary>Where a level is fought, for those who don't know its kind.</summary>
public static class Battlefields
{
    /// <summary>A titan's level is in neither table.</summary>
    public static ConfBattleMap? OfLevel(int levelId) =>
        ConfBattleMap.Get(
            ConfLevelInfo.Get(levelId)?.battlefield
                ?? ConfActiveInfo.Get(levelId)?.battlefield
                ?? BattleServerModel.Instance.TitanBattlefield
        );
}
