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

        if (!battle.CastReadySkill(chance))
            PlayMove(session.Rules.Grid, columns, columns[chance.Next(columns.Count)]);

        return true;
    }

    static void PlayMove(BoardGrid grid, List<int> enemyColumns, int target)
    {
        (BoardTile Tile, BoardTile Partner)? belowEnemy = null;
        (BoardTile Tile, BoardTile Partner)? anywhere = null;
        foreach (var tile in grid.Cells)
        {
            if (tile.Level > 1)
            {
                Board.Tap(tile);
                return;
            }

            if (grid.PartnerOf(tile) is not { } partner)
                continue;

            if (partner.Column + 1 == target)
            {
                Board.Swap(tile, partner);
                return;
            }

            if (enemyColumns.Contains(partner.Column + 1))
                belowEnemy = (tile, partner);
            else
                anywhere ??= (tile, partner);
        }

        if ((belowEnemy ?? anywhere) is { } move)
            Board.Swap(move.Tile, move.Partner);
    }
}
