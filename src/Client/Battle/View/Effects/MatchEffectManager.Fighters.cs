// Marks, blows, charges and deaths. What is returned stays until its fighter gives it back.
public static partial class MatchEffectManager
{
    const int HeroDeathSound = 29;
    const int ChargeSound = 33;
    const float ChargeSeconds = 1.5f;
    const float DeathSeconds = 2;

    /// <summary>
    /// Sound ids for a card's blow; each strike draws one of them at random.
    /// </summary>
    static readonly int[] baseHitInts = [22, 23];

    public static SceneObject? selectTargetEffect(Transform parent) => SpawnFigure(parent, "guangbiao");

    public static SceneObject? selectTargetEffect_UseItem(Transform parent) => SpawnFigure(parent, "guangquan");

    public static SceneObject? TauntTargetEffect(Transform parent) => SpawnOn(parent, "effect_buff_taunt");

    public static SceneObject? ShowEnemyWillAttackEff(Transform parent) => SpawnOn(parent, "effect_battle_hitready");

    /// <summary>A burst, and the glow that stays.</summary>
    public static SceneObject? showHeroenergyfullburst(Transform parent)
    {
        // The burst lies on the effect layer at the parent's place and gives itself back when its
        // time is over. The glow hangs on the parent without a timer, so the caller has to release
        // it.
        Spawn("effect_battle_energyfull", parent.Position);
        return SpawnOn(parent, "effect_battle_energyfulling");
    }

    /// <summary>A card strikes an enemy.</summary>
    public static void showBingzhongzhuangji(Vector3 pos)
    {
        // Next(10) yields 0 to 9, so the spark leans by -45 to -36 degrees.
        var spark = Spawn("effect_battle_gold_nick", pos, angle: MathUtil.Chance.Next(10) - 45);
        // Mirrors three sparks in four: 0, 1 and 2 pass, 3 does not. Multiplying keeps the size
        // that Spawn has set, so an X scale of 0.72 becomes -0.72. Spawn answers null without a
        // layer, hence the check.
        if (spark != null && MathUtil.Chance.Next(4) < 3)
            spark.Transform.LocalScale *= new Vector3(-1, 1, 1);
        PlaySound(baseHitInts[MathUtil.Chance.Next(baseHitInts.Length)], pos);
    }

    public static void showBingzhongzhuangji_hero(Vector3 pos) => Spawn("effect_battle_red_nick", pos, angle: 180);

    public static void BossSkillJuqiEff(Vector3 pos, int type)
    {
        PlaySound(ChargeSound);
        // The fixed time replaces the length that Spawn would otherwise take from the particles.
        Spawn($"effect_gather_{type}", pos, seconds: ChargeSeconds);
    }

    public static void HeroSkillJuqiEff(Vector3 pos, int type) => BossSkillJuqiEff(pos, type);

    public static void ShowReviveHeroEffect(Vector3 pos) => Spawn("effect_buff_gold_01", pos);

    public static void ShowAddPowerEffect(Vector3 pos) => Spawn("effect_buff_blue_01", pos);

    public static void HeroDeadSkill(Vector3 pos)
    {
        PlaySound(HeroDeathSound, pos);
        Spawn("effect_battle_deathhero", pos);
    }

    public static void PlayDeadEffect(Vector3 pos) => Spawn("effect_battle_deathmonster", pos, seconds: DeathSeconds);

    public static void PlayDeadWuEffect(Vector3 pos) => Spawn("effect_battle_deathfog", pos);

    /// <summary>
    /// Size 1 replaces Spawn's default of 0.72, as it does for the boss and titan blasts below.
    /// </summary>
    public static void PlayBossDeadStartEffect(Vector3 pos) => Spawn("effect_battle_deathgather", pos, size: 1);

    public static void PlayBossDeadEffect(Vector3 pos) => Spawn("effect_battle_deathboss", pos, size: 1, seconds: DeathSeconds);

    public static void PlayTitanDeadEffect(Vector3 pos) => Spawn("effect_battle_deathtitan", pos, size: 1, seconds: DeathSeconds);
}
