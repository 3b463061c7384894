/// <summary>Names of pools.</summary>
public class PoolConstantSetting : Singleton<PoolConstantSetting>
{
    /// <summary>
    /// Instance fields, not constants: they are read through the singleton and can be set.
    /// </summary>
    public string audioPoolName = "AudioPool";
    public string effectPoolName = "EffectPool";
    public string enemyPoolName = "EnemyPool";
    public string myHeroPoolName = "MyHeroPool";
}
