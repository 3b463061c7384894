/// <summary>Automatic play. Its choices are not drawn from the battle's stream: they are recorded like the player's.</summary>
public static class AutoPlayer
{
    static SysModel Board => SysModel.Instance;

    /// <summary>Casts a ready skill, else fires a special tile or swaps below the enemies. False when it isn't the moment.</summary>
    public static bool Play(Random chance)
    {
        if (Board.Session is not { Battle: { isSkillCom: true } battle } session || !Board.CanOperate)
            return false;
        var columns = battle.EnemyColumns();
        if (columns.Count == 0)
            return false;
        if (battle.CastReadySkill(chance))
            return true;
        var move = FindMove(session.Rules.Grid, columns, chance);
        if (move is (var tile, { } partner))
            Board.Swap(tile, partner);
        else if (move is (var special, _))
            Board.Tap(special);
        return move != null;
    }

    /// <summary>
    /// The first special tile, which has no partner, or swap into one enemy's column that is chosen by chance; else the last swap
    /// below any enemy; else the first of all.
    /// </summary>
    public static (BoardTile Tile, BoardTile? Partner)? FindMove(BoardGrid grid, List<int> enemyColumns, Random chance)
    {
        var target = enemyColumns[chance.Next(enemyColumns.Count)];
        (BoardTile Tile, BoardTile Partner)? belowEnemy = null;
        (BoardTile Tile, BoardTile Partner)? anywhere = null;
        foreach (var tile in grid.Cells)
        {
            if (tile.Level > 1)
                return (tile, null);
            if (grid.PartnerOf(tile) is not { } partner)
                continue;
            if (partner.Column + 1 == target)
                return (tile, partner);
            if (enemyColumns.Contains(partner.Column + 1))
                belowEnemy = (tile, partner);
            else
                anywhere ??= (tile, partner);
        }
        return belowEnemy ?? anywhere;
    }
}
