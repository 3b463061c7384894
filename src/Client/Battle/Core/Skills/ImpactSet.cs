/// <summary>The impacts of one cast, each with the <see cref="SelectTargetType"/> at the same index.</summary>
public readonly record struct ImpactSet(int[] EnemyKinds, int[] EnemyImpacts, int[] FriendKinds, int[] FriendImpacts)
{
    /// <summary>A skill's first, second or third set.</summary>
    public static ImpactSet Of(ConfSkill skill, int number) =>
        number switch
        {
            1 => new(skill.targetEnemy, skill.impactEnemy, skill.targetFriend, skill.impactFriend),
            2 => new(skill.targetEnemy2, skill.impactEnemy2, skill.targetFriend2, skill.impactFriend2),
            _ => new(skill.targetEnemy3, skill.impactEnemy3, skill.targetFriend3, skill.impactFriend3),
        };

    public IEnumerable<(ConfImpact Row, int Kind)> OnEnemies => Pair(EnemyKinds, EnemyImpacts);

    public IEnumerable<(ConfImpact Row, int Kind)> OnFriends => Pair(FriendKinds, FriendImpacts);

    /// <summary>
    /// Pairs by index and stops at the shorter array, so a kind without an impact, or an impact
    /// without a kind, is dropped. The rows are looked up anew on each enumeration.
    /// </summary>
    static IEnumerable<(ConfImpact, int)> Pair(int[] kinds, int[] impacts)
    {
        for (var i = 0; i < kinds.Length && i < impacts.Length; i++)
        {
            // A skipped impact leaves the index alone, so later ones keep their own kind: kinds 4
            // and 7, with no row for the first impact, give only the second row with 7.
            if (ConfImpact.Get(impacts[i]) is { type: not ImpactType.IMPACT_NO_EFFECT } row)
                yield return (row, kinds[i]);
        }
    }
}
