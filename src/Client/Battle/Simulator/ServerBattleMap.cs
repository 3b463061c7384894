/// <summary>The map of a simulated battle, on which only simulated enemies stand.</summary>
public class ServerBattleMap : BattleMap
{
    /// <inheritdoc cref="BattleMap.getAliveEnemys"/>
    public new List<ServerBattleEnemy>? getAliveEnemys(int gridX) =>
        base.getAliveEnemys(gridX)?.ConvertAll(static enemy => (ServerBattleEnemy)enemy);
}
