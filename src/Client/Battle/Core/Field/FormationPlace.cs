/// <summary>Where a formation puts the enemy of one position.</summary>
/// <param name="Columns">The columns that he covers, counted from 1.</param>
/// <param name="Row">3 is the front row, 1 the back row.</param>
/// <param name="FirstAttack">The rounds until he strikes, unless the server says otherwise.</param>
public readonly record struct FormationPlace(int[] Columns, int Row, int FirstAttack, float RingScale)
{
    /// <summary>Null when the formation has no such position on the map.</summary>
    public static FormationPlace? Of(ConfArray formation, int position)
    {
        var columns = position switch
        {
            1 => formation.pos1,
            2 => formation.pos2,
            3 => formation.pos3,
            4 => formation.pos4,
            5 => formation.pos5,
            _ => [],
        };
        var row = BattleMap.Y_GRID + 1 - formation.posRow.ElementAtOrDefault(position - 1);
        if (columns.Length == 0 || row is < 1 or > BattleMap.Y_GRID || Array.Exists(columns, static x => x is < 1 or > BattleMap.X_GRID))
            return null;
        return new(
            columns,
            row,
            formation.atkFrist.ElementAtOrDefault(position - 1),
            formation.ringSize.ElementAtOrDefault(position - 1) / 100f
        );
    }
}
