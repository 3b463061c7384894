/// <summary>Where a team is to fight, and whom.</summary>
/// <param name="Monsters">The greatest first.</param>
public sealed record Encounter(int Battlefield, int[] Monsters)
{
    public static Encounter? Of(ConfLevelInfo? level) =>
        level == null ? null : new(level.battlefield, [.. level.bossList, .. level.enemyList]);

    public static Encounter? Of(ConfActiveInfo? level) =>
        level == null ? null : new(level.battlefield, [.. level.bossList, .. level.enemyList]);
}
