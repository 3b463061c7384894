// What skills show outside the fighters' own views. The rows exist; fighters may be minions.
public partial interface IBattleView
{
    /// <summary>An effect on a fighter, now; turned away from its caster if one is named.</summary>
    void showSKillEffect(BattleHuman target, ConfEffect effect, BattleHuman? caster);

    /// <summary>An effect on a fighter, now, turned only by its row's angle.</summary>
    void showSKillEffectNew(BattleHuman target, ConfEffect effect);

    /// <summary>The effect of this name at the fighter's end point.</summary>
    void showSKillEffectNew2(BattleHuman target, string effectName);

    /// <summary>The dust at the feet of a fighter whom a common attack has struck.</summary>
    void showBingzhongzhuangji_hero(BattleHuman target);

    void ShowAddPowerEffect(BattleHuman fighter);

    void ShowReviveHeroEffect(BattleHuman fighter);

    /// <summary>A skill's screen effect, now.</summary>
    void ShowTotemEffect(SkillTotem totem);

    void ShowBullet(BulletFlight flight);
}
