/// <summary>The ground above the board. An enemy stands over the middle of his columns, in one of three rows.</summary>
public class EnemyStage : Component
{
    const float ColumnWidth = 1039 / 7f;
    const int MiddleColumn = 4;

    /// <summary>How much wider than its columns a figure may be.</summary>
    const float Elbows = 40;

    /// <summary>Heads and countdowns stay below the buttons.</summary>
    const float Ceiling = 780;
    const float BoardEdge = 128;

    /// <summary>How far the front row's feet stand below the formation's own line.</summary>
    const float FrontDrop = 31;

    readonly List<EnemyItem> views = [];
    ConfArray formation = null!;

    /// <summary>Just above a column of the board, counted from 0.</summary>
    public static Vector2 WeakPointOf(int column) => new((column + 1 - MiddleColumn) * ColumnWidth, BoardEdge + 14);

    public void Show(IReadOnlyList<BattleEnemy> enemies, ConfArray formation)
    {
        Clear();
        this.formation = formation;
        foreach (var enemy in enemies)
        {
            var view = BattlePreLoadRes.Make<EnemyItem>("Battle/EnemyItem", Transform);
            var place = view.Transform.AnchoredPosition = PlaceOf(enemy);
            view.Init(enemy, room: new(enemy.positionX.Count * ColumnWidth + Elbows, Ceiling - place.Y));
            views.Add(view);
        }
        SortByRow();
    }

    public void Move(BattleEnemy enemy)
    {
        views.Find(view => view.enemyData == enemy)?.MoveTo(PlaceOf(enemy));
        SortByRow();
    }

    /// <summary>Where a card that climbs at this x strikes the enemy.</summary>
    public float? HitHeightOf(BattleEnemy? enemy, Transform space) =>
        views.Find(view => view.enemyData == enemy) is { } view ? space.ToLocal(view.getSkillEndPoint()).Y : null;

    /// <summary>They mark columns, and mean nothing once the board is gone.</summary>
    public void HideWeakPoints()
    {
        foreach (var view in views)
            view.WeakPoint.SceneObject.SetActive(false);
    }

    public void Clear()
    {
        foreach (var view in views)
            view.Remove();
        views.Clear();
    }

    Vector2 PlaceOf(BattleEnemy enemy)
    {
        var rowsBack = BattleMap.Y_GRID - enemy.positionY;
        var height = formation.posAdjust + rowsBack * formation.totalHigh / (float)BattleMap.Y_GRID;
        return new(((float)enemy.positionX.Average() - MiddleColumn) * ColumnWidth, height * BattleLayer.Unit - FrontDrop);
    }

    void SortByRow()
    {
        foreach (var view in views.OrderBy(static view => view.enemyData.positionY))
            view.Transform.SetAsLastSibling();
    }
}
