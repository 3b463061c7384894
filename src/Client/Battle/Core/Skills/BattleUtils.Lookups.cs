using static ImpactType;

// Single impacts among those of a skill.
public static partial class BattleUtils
{
    /// <summary>The impact whose bullet the whole skill flies.</summary>
    public static ConfImpact? GetBulletImpact(int[] impactEnemy) => FirstImpact(impactEnemy, static row => row.bulletID.Length > 0);

    /// <summary>The skill's life steal.</summary>
    public static ConfImpact? GetXixueImpact(int[] impactFriend) =>
        FirstImpact(impactFriend, static row => row.type is DAMAGE_RECEIVE or DAMAGE_RECEIVE_NEW);

    public static bool GetImpact88(int[] impactEnemy) => FirstImpact(impactEnemy, static row => row.type == CLEAR_BUFF_HURT) != null;

    public static bool GetImpact133(int[] impacts) => FirstImpact(impacts, static row => row.type == KILL_UNIT_GET_MANA) != null;

    public static bool GetImpact168(int[] impactEnemy) => FirstImpact(impactEnemy, static row => row.type == CLEAR_DEBUFF_DAMAGE) != null;

    /// <summary>The key of the first impact on friends, else on opponents; 0 without any.</summary>
    public static int GetFirstImpact(ConfSkill confSkill) =>
        (confSkill.impactFriend.Length > 0 ? confSkill.impactFriend : confSkill.impactEnemy).FirstOrDefault();

    static ConfImpact? FirstImpact(int[] keys, Func<ConfImpact, bool> isMeant)
    {
        foreach (var key in keys)
        {
            if (ConfImpact.Get(key) is { } row && isMeant(row))
                return row;
        }
        return null;
    }
}
