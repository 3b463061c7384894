/*
 * Turns a target type into the list of fighters whom an impact meets. selectTargets takes the
 * chosen target or finds a main one, and for several types Around adds those whom he brings along;
 * selectFriends works from the caster or from the candidates as a whole. A type that a method
 * doesn't know gives an empty list. The results are lists of their own, but RANDOM_OTHER_TARGET
 * also changes the list that was passed in.
 */
using static SelectTargetType;

// Whom an impact meets. Without candidates nothing is drawn and nobody is met.
public static partial class BattleUtils
{
    const int MarkedBuffGroup = 139;

    /// <param name="target">The chosen one, if there is one.</param>
    public static List<BattleHuman> selectTargets(List<BattleHuman> allTargets, BattleHuman? target, int targetType, ConfImpact confImpact)
    {
        switch (targetType)
        {
            case SELECT_ENEMY_ALL:
                return [.. allTargets];
            case SELECT_HP_HIGH:
                // A chosen target goes before the highest value. Among equals the first in the
                // list is taken, and an empty list gives null, which Only turns into nobody.
                return Only(target ?? allTargets.MaxBy(static h => h.hp));
            case SELECT_HP_LOW:
                return Only(target ?? allTargets.MinBy(static h => h.hp));
            case SELECT_POW_HIGH:
                return Only(target ?? allTargets.MaxBy(static h => h.power));
            case SELECT_POW_LOW:
                return Only(target ?? allTargets.MinBy(static h => h.power));
            case >= SELECT_RED and <= SELECT_GOLD:
                return CheckTypeItem(allTargets, targetType);
            case TWO_SIDE_HIT:
                return TwoSideTarget(allTargets);
            case RANDOM_OTHER_TARGET:
                return RandomOtherTarget(target, allTargets);
            case SELECT_ENEMY_ONE or SELECT_ENEMY_NEAR_HALF or SELECT_ENEMY_NEAR_ONE or STUNED_HIT or RANDOM_SELECT_FIVE:
            case RANDOM_HIT or RANDOM_OWN_SIDE or RANDOM_HIT_ADDBUFF or RANDOM_HIT_HAVE_MINION:
                // Draws only when nobody was chosen. If there are no candidates either, Around
                // isn't reached.
                return (target ?? Pick(allTargets, targetType)) is { } main ? Around(main, allTargets, targetType, confImpact) : [];
            default:
                return [];
        }
    }

    /// <param name="mine">The caster, or the hero whom an item was used on.</param>
    public static List<BattleHuman> selectFriends(List<BattleHuman> allTargets, BattleHuman? mine, int targetType, bool onlyDead)
    {
        switch (targetType)
        {
            // The guard covers both types; with an empty list they fall to the default, and no
            // draw from zero candidates is asked for. The friend is drawn without regard to the
            // caster.
            case SELECT_ENEMY_ONE or SELECT_ENEMY_NEAR_HALF when allTargets.Count > 0:
                var count = allTargets.Count;
                var friend = allTargets[
                    RandomBattle.GetRandomValue(count, BattleRandomType.SELECT_FRIENDS, targetType, count, true, onlyDead)
                ];
                return targetType == SELECT_ENEMY_ONE ? [friend] : [friend, .. friend.getNearTarget(false)];
            case SELECT_ENEMY_ALL or SELECT_MINE_ALL:
                return [.. allTargets];
            case SELECT_MINE_ONE or MATCH3:
                return Only(mine);
            case SELECT_MINE_NEAR when mine != null:
                return [mine, .. mine.getNearTarget(onlyDead)];
            case >= SELECT_RED and <= SELECT_GOLD:
                return CheckTypeItem(allTargets, targetType);
            case ALL_FRIEND:
                // Without a caster nobody is left out.
                return Others(allTargets, mine);
            case HAVE_BUFF_GROUP139:
                return allTargets.FindAll(static h => IsHaveBuffWithGroup(h, MarkedBuffGroup));
            case LESS_50P_HP:
                // Exactly half doesn't count as less.
                return allTargets.FindAll(static h => h.GetCurPerHp() < 0.5f);
            default:
                return [];
        }
    }

    /// <summary>One of the candidates, by a draw.</summary>
    public static BattleHuman? Pick(List<BattleHuman> candidates, int targetType) =>
        candidates.Count == 0
            ? null
            : candidates[RandomBattle.GetRandomValue(candidates.Count, BattleRandomType.SELECT_TARGET, targetType, candidates.Count, true)];

    /// <summary>
    /// The main target comes first in each list that isn't empty. RANDOM_SELECT_FIVE draws four
    /// more from all candidates, so he can be met again. STUNED_HIT gives nobody unless he is an
    /// enemy with IsWeaked set; such an enemy falls through to the last arm and is met alone.
    /// </summary>
    static List<BattleHuman> Around(BattleHuman main, List<BattleHuman> all, int targetType, ConfImpact impact) =>
        targetType switch
        {
            SELECT_ENEMY_NEAR_HALF or SELECT_ENEMY_NEAR_ONE => [main, .. main.getNearTarget(false)],
            RANDOM_HIT => [main, .. RandomHitTarget(impact, all)],
            RANDOM_HIT_ADDBUFF => [main, .. RandomHitBuffTarget(main, all)],
            RANDOM_HIT_HAVE_MINION => [main, .. RandomHitMinionTarget(main, all)],
            RANDOM_SELECT_FIVE => [main, .. Enumerable.Range(0, 4).Select(_ => Pick(all, targetType)).OfType<BattleHuman>()],
            STUNED_HIT when main is not BattleEnemy { IsWeaked: true } => [],
            _ => [main],
        };

    static IEnumerable<BattleHuman> RandomHitTarget(ConfImpact impact, List<BattleHuman> all)
    {
        // At least one jump is tried, even with data2 at 0; with data2 at 3 up to four blows fall,
        // the main target's included.
        for (var jumps = 0; jumps < Math.Max(impact.data2, 1); jumps++)
        {
            // The chance is rolled before each jump, and a failed roll ends the chain without
            // drawing a fighter. The draw is from all, so a jump may return to somebody already
            // met.
            if (!isHit(impact.data1, 1, BattleRandomType.RANDOM_HIT, impact.sn) || Pick(all, RANDOM_HIT) is not { } next)
                yield break;
            yield return next;
        }
    }

    static List<BattleHuman> RandomHitBuffTarget(BattleHuman t, List<BattleHuman> all)
    {
        if (!t.HaveGoodBuff())
            return [];
        var others = Others(all, t);
        var buffed = others.FindAll(static h => h.HaveGoodBuff());
        // If no other has a good buff, the impact still goes on to one of them by a draw, or to
        // nobody if the main target stands alone.
        return buffed.Count > 0 ? MathUtil.randomize(buffed, true) : Only(Pick(others, RANDOM_HIT_ADDBUFF));
    }

    static List<BattleHuman> RandomHitMinionTarget(BattleHuman t, List<BattleHuman> all)
    {
        if (t.MinionList.Count == 0)
            return [];
        var others = MathUtil.randomize(Others(all, t), true);
        var last = others.FindIndex(static h => h.MinionList.Count == 0);
        // The first without minions is still met and ends the chain: shuffled minion counts of 2,
        // 1, 0, 3 give last = 2 and the first three fighters. With -1 all have minions, and all
        // are met.
        return last < 0 ? others : others[..(last + 1)];
    }

    /// <summary>The target leaves the caller's own list.</summary>
    static List<BattleHuman> RandomOtherTarget(BattleHuman? target, List<BattleHuman> all)
    {
        // Later impacts that use the same list spare him because of this removal; a copy here
        // would bring him back for them.
        if (target != null)
            all.Remove(target);
        // With one or none left there is nothing to choose, so no draw is made.
        return all.Count < 2 ? [.. all] : Only(Pick(all, RANDOM_OTHER_TARGET));
    }

    static List<BattleHuman> CheckTypeItem(List<BattleHuman> all, int colourKind) =>
        all.FindAll(h => h.relation == colourKind - SELECT_RED + 1);

    static List<BattleHuman> Others(List<BattleHuman> all, BattleHuman? one) => all.FindAll(h => h != one);

    /// <summary>
    /// Lets callers pass on the null of an empty search or draw without a check of their own.
    /// </summary>
    static List<BattleHuman> Only(BattleHuman? one) => one == null ? [] : [one];

    /// <summary>The two ends of a side; one who stands alone is met twice.</summary>
    static List<BattleHuman> TwoSideTarget(List<BattleHuman> allTargets) => allTargets.Count == 0 ? [] : [allTargets[0], allTargets[^1]];
}
