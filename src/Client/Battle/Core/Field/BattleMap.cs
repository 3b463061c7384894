/// <summary>The enemies' stage as cells above the board's columns. A big enemy stands in several, and a cell may hold several.</summary>
public class BattleMap
{
    public const int X_GRID = 7;
    public const int Y_GRID = 3;

    /// <summary>By column, then by row from the back; null while nobody has stood there.</summary>
    readonly BattleGrid?[,] grids = new BattleGrid?[X_GRID, Y_GRID];

    /// <summary>The columns, from 1, above which living enemies stand: each once, in their order.</summary>
    public static List<int> ColumnsOf(IReadOnlyList<BattleEnemy> enemies)
    {
        var columns = new List<int>(X_GRID);
        foreach (var enemy in enemies)
        foreach (var column in enemy.positionX)
        {
            if (enemy.getHp() > 0 && !columns.Contains(column))
                columns.Add(column);
        }
        return columns;
    }

    public void clearMap()
    {
        foreach (var cell in grids)
            cell?.clearAll();
    }

    public void addEnemy(BattleEnemy enemy)
    {
        foreach (var column in enemy.positionX)
            (grids[column - 1, enemy.positionY - 1] ??= new()).addEnemy(enemy);
    }

    /// <summary>Whom a tile of the column, counted from 0, strikes: the foremost cell's living enemies. Null without any.</summary>
    public List<BattleEnemy>? getAliveEnemys(int gridX)
    {
        for (var row = Y_GRID - 1; row >= 0; row--)
        {
            if (grids[gridX, row]?.getAliveEnemys() is { } living)
                return living;
        }
        return null;
    }
}
