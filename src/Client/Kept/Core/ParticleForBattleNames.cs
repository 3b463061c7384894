/// <summary>The particle effects of the battle.</summary>
public static class ParticleForBattleNames
{
    public const string boss_006 = "boss_006";
    public const string guaiwubaozha = "guaiwubaozha";
    public const string jianshe = "jianshe";
    public const string nengliangdian = "nengliangdian";
    public const string shandian = "shandian";
    public const string siwang = "siwang";
    public const string siwanwu = "siwanwu";
    public const string tuowei = "tuowei";
}
