/// <summary>Who carries a level's boxes and materials is only shown, so the battle's stream isn't asked.</summary>
public static class WaveDrops
{
    /// <summary>Spreads a wave's share of what is left over its enemies. The last wave takes the rest.</summary>
    public static void GiveOut(ref int left, int wavesLeft, IReadOnlyList<BattleEnemy> enemies, Action<BattleEnemy> give)
    {
        if (enemies.Count == 0)
            return;
        var share = (int)Math.Ceiling(left / (double)wavesLeft);
        left -= share;
        for (var i = 0; i < share; i++)
            give(enemies[MathUtil.Chance.Next(enemies.Count)]);
    }
}
