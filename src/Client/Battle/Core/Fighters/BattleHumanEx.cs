public static class BattleHumanEx
{
    public static int getPower2(this BattleHuman h) => h.power2;

    public static int getPower3(this BattleHuman h) => h.power3;

    public static bool IsFullPower2(this BattleHuman h) => h.power2 >= h.maxPower;

    public static bool IsFullPower3(this BattleHuman h) => h.power3 >= h.maxPower;

    /// <summary>1 to 3: with how many bars he would cast now.</summary>
    public static int GetStackLevel(this BattleHuman h) =>
        h.IsFullPower3() ? 3
        : h.IsFullPower2() ? 2
        : 1;

    /// <summary>His last bar is full.</summary>
    public static bool IsFullPowerMax(this BattleHuman h) =>
        h.maxPower > 0 && (h.ManaStack == 1 && h.power == h.maxPower || h.ManaStack == 3 && h.power3 == h.maxPower);

    public static BattleBuff? GetBuffWithSn(this BattleHuman self, int sn) => self.BuffsDic.GetValueOrDefault(sn);

    /// <summary>His element's strength and weakness are turned round.</summary>
    public static bool IsHaveImpact155(this BattleHuman self) => self.GetBuffWithType(ImpactType.CHANGE_RELATION_FACT) != null;
}
