/// <summary>One cell of the <see cref="BattleMap"/>. The dead stay in it until the next wave.</summary>
public class BattleGrid
{
    readonly List<BattleEnemy> enemys = [];

    public void addEnemy(BattleEnemy enemy) => enemys.Add(enemy);

    public void clearAll() => enemys.Clear();

    /// <summary>Those whom a tile can strike, in the order in which they came; null without any.</summary>
    public List<BattleEnemy>? getAliveEnemys() => enemys.Exists(CanBeStruck) ? enemys.FindAll(CanBeStruck) : null;

    static bool CanBeStruck(BattleEnemy enemy) => enemy.IsStanding && !enemy.IsGhostState();
}
