/// <summary>
/// What has been shown of a fighter's health. The rules are ahead of it while cards and bullets fly, and a death waits for the bar,
/// so it runs with a view and without.
/// </summary>
public class FighterShow(BattleHuman fighter)
{
    public const string CounterIcon = "icon_buff_counterAtk";

    const int LifeStealFlash = 100;
    const int LifeStealDelay = 30;

    public long Hp { get; private set; }

    public int Shield { get; private set; }

    IBattleUnit? Unit => fighter.GetUI();

    bool LooksDead => fighter.dead || fighter.IsReviveGhost;

    public void Word([TextKey] string key, string skin = DamageUI.missSkin, bool repeat = false) =>
        Unit?.showHurtText(TextOf(key), skin, repeat);

    public void Protected() => Word(BattleConstants.DODGE_HURT_PRITECT);

    public void Resisted() => Word(BattleConstants.BATTLE_TEXT_RESIST);

    public void Dodged() => Word(BattleConstants.DODGE_HURT_TEXT);

    public void ShowWhiteColor(float hitTime)
    {
        if (hitTime > 0)
            Unit?.ShowWhiteColor(hitTime);
    }

    /// <summary>The blows of an impact, and after its delay the damage; a damage below 0 shows only the blows.</summary>
    public void skillHurt(ConfImpact impact, int damage, int realDamage, Action? landed)
    {
        if (Unit != null)
            ShowBlows(impact);
        CurrentBattle.Scheduler.SetTimeOut(impact.delayTime / 1000f, () =>
        {
            if (damage >= 0)
                showDamageUI(realDamage, damage);
            landed?.Invoke();
            if (impact.hitNum == 0)
                Unit?.hurtEffect(impact.FlashTime);
        });
    }

    public void showDamageUI(int realDamage, int damage, string buffImage = "", bool isBuff = false)
    {
        reduceHp(realDamage);
        if (damage > 0)
            Unit?.showDamageUI(damage, buffImage, isBuff);
    }

    public void buffHurt(int realDamage, int damage, ConfImpact buff)
    {
        showDamageUI(realDamage, damage, buff.buffIcon, isBuff: true);
        Unit?.hurtEffect(buff.FlashTime);
    }

    /// <summary>A heal, or in the skin <see cref="DamageUI.BlueSkin"/> a gain of shield. Only heroes wait for the delay.</summary>
    public void skillRecover(int amount, int delay, string buffImage = "", string lableType = DamageUI.recoverSkin) =>
        CurrentBattle.Scheduler.SetTimeOut(fighter.IsEnemy ? 0 : delay / 1000f, () =>
        {
            var isShield = lableType == DamageUI.BlueSkin;
            Set(Math.Min(Hp + (isShield ? 0 : amount), fighter.hp), Math.Min(Shield + (isShield ? amount : 0), fighter.shieldHp));
            Unit?.skillRecover(amount, buffImage, lableType);
        });

    /// <summary>What an attacker has drawn from his own blow.</summary>
    public void LifeSteal(int amount)
    {
        ShowWhiteColor(LifeStealFlash);
        skillRecover(amount, LifeStealDelay);
    }

    /// <summary>Takes a damage from the bar, the shield first; never below what the fighter really has.</summary>
    public void reduceHp(int damage)
    {
        if (damage <= 0)
            return;
        var absorbed = Math.Min(damage, Shield);
        Set(Math.Max(Hp - (damage - absorbed), fighter.hp), Math.Max(Shield - absorbed, fighter.shieldHp));
    }

    /// <summary>Brings the bar to the fighter's real values.</summary>
    public void RefreshHp(int cutCurHp = 0) => Set(fighter.hp, fighter.shieldHp, cutCurHp);

    void Set(long hp, int shield, int cutCurHp = 0)
    {
        Hp = LooksDead ? 0 : hp;
        Shield = LooksDead ? 0 : shield;
        Unit?.RefreshHp(cutCurHp);
    }

    void ShowBlows(ConfImpact impact)
    {
        for (var i = 0; i < impact.hitNum; i++)
        {
            var hitTime = impact.cutTime.ElementAtOrDefault(i);
            CurrentBattle.Scheduler.SetTimeOut(impact.hitTime.ElementAtOrDefault(i) / 1000f, () => Unit?.hurtEffect(hitTime));
        }
    }
}
