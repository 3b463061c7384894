using static BattleConstants;

// What the battle asks of an impact's row.
public partial class ConfImpact
{
    public bool DealsDamage => ImpactType.IMPACT_HURT_LIST.Contains(type);

    public bool IsGood => buffType == BUFF_TYPE_BUFF || buffType2 == BUFF_TYPE_BUFF;

    public bool IsBad => buffType == BUFF_TYPE_DEBUFF || buffType2 == BUFF_TYPE_DEBUFF;

    /// <summary>A good buff that the player sees.</summary>
    public bool CountsAsBoon => impactType == BUFF_TYPE_BUFF && hide != 1 && buffGroup != 0;

    /// <summary>0 for none.</summary>
    public int HitEffect => hitEffect.FirstOrDefault();

    /// <summary>Milliseconds for which its target flashes.</summary>
    public float FlashTime => cutTime.FirstOrDefault();

    /// <summary>The rows of those keys that have one.</summary>
    public static IEnumerable<ConfImpact> All(int[] keys) => keys.Select(Get).OfType<ConfImpact>();

    public int Num(int level) => At(num, level);

    public int Rate(int level) => At(rate, level);

    /// <summary>As a defence: a blow with this pass type goes through it.</summary>
    public bool IsPiercedBy(int passType) => Covers(Math.Max(passType, 0), buffGroup2);

    /// <summary>As a resistance: it holds against that impact.</summary>
    public bool Resists(ConfImpact impact)
    {
        BattleTrace.Info($"Impact_{type}: {impact.sn}|{impact.resistGroup}|{data1}");
        return Covers(data1, impact.resistGroup);
    }

    /// <summary>As a defending talent: it may stop that impact.</summary>
    public bool Wards(ConfImpact impact) => Covers(data1, impact.buffGroup2);

    /// <summary>No groups at all are never covered.</summary>
    static bool Covers(int mask, int groups) => groups != 0 && (mask & groups) == groups;

    /// <summary>An artifact can lift a skill beyond the table's last level.</summary>
    static int At(int[] byLevel, int level) => byLevel.Length == 0 ? 0 : byLevel[Math.Clamp(level, 1, byLevel.Length) - 1];
}
