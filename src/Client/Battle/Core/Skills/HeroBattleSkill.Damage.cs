/*
 * Turns a hit on an opponent into lost health, heals and counterblows. Damage leads each blow
 * through formula, jinx, ward, sharing, rebound and hurt, and each step works on the number the
 * one before has left, so their order is part of the result. Health changes at once, while the
 * returned Actions are joined in the order in which they are to be shown. What a life steal is to
 * heal, and the rebounds held back for it, gather in two lists that ReceiveDamage reads when the
 * friends' impacts run. CommonDamage, FormulaDamage and Hurt also serve HurtFriend.
 */
using static ImpactType;
using static SelectTargetType;

// A damage that has landed on an opponent, from its formula to the talents that follow it.
public partial class HeroBattleSkill
{
    /// <summary>The friend impact that heals by the cast's damage.</summary>
    ConfImpact? damageReceiveImpact;

    // What that impact heals, and the rebounds that wait until it has
    readonly List<int> damageList = [];
    /// <summary>
    /// Despite the name it holds amounts of damage, already rounded down, and not rates.
    /// </summary>
    readonly List<int> reboundHurtRateList = [];

    static float Pvp => CurrentBattle.Driver.GetPvpExtraDamage();

    Action Damage(ImpactUse use)
    {
        var t = use.Target;
        Pace(use);
        var extras = GhostWord(t);
        var damage = commonAttack ? CommonDamage(use) : SkillDamage(use, ref extras);
        // Worked out before jinx, ward and sharing change the damage, and not from that number. It
        // is paid out further down only if at least 1 damage is left by then.
        var stolenLife = commonAttack ? BattleUtils.GetNormalAttackReceive(mine, t, Pvp, 1, use.PassType) : 0;
        extras += Impact_78.Instance.Execute(t, mine, out var jinx);
        // Integer arithmetic that drops the fraction: a jinx of 10 turns 55 into 110 * 55 / 100 =
        // 60.
        if (jinx >= 1)
            damage = (jinx + 100) * damage / 100;
        var answers = Ward(use, ref damage);
        // The heal is based on what the ward let through, but before others take their share of
        // it.
        if (damageReceiveImpact != null)
            damageList.Add(BattleUtils.GetDamageRecive(damage, damageReceiveImpact, level));
        if (BattleUtils.hasShareBuff(t, use.PassType))
            extras += Share(t, Sides.Living(t.IsEnemy), ref damage);
        if (damage >= 1 && stolenLife >= 1)
            extras += StealLife(stolenLife);
        // Has to precede Hurt, as the rebound is capped by the health the target has before this
        // blow.
        answers += Rebound(use, damage);
        if (use is { Kind: RANDOM_HIT, IsLast: true })
            extras += Impact_48.Instance.Execute(mine, use.Row, use.Count);
        // From here on damage is the shown number, and the talents are asked only if that is at
        // least 1.
        var blow = Hurt(use, ref damage);
        if (damage >= 1)
            extras += TalentsAfterDamage(use, damage);
        return blow + answers + t.PlayImpact107Action + extras;
    }

    /// <summary>When the blows of an impact with several targets are shown.</summary>
    void Pace(ImpactUse use)
    {
        switch (use.Kind)
        {
            // For the two jumping kinds the gap between blows comes from a different column of the
            // row: data3 here, data1 for the next.
            case RANDOM_HIT:
                ShowAsJump(use, use.Row.data3);
                break;
            case RANDOM_HIT_ADDBUFF:
                ShowAsJump(use, use.Row.data1);
                break;
            case RANDOM_HIT_HAVE_MINION:
                ShowAfterJumps(use);
                break;
            case RANDOM_OTHER_TARGET:
                use.BulletDelay = use.Row.data1;
                SkillExtroAddTime = use.Row.data1 + AfterJumps;
                break;
        }
    }

    int CommonDamage(ImpactUse use) => BattleUtils.CommonAttack(mine, use.Target, 1, Pvp, use.PassType, Details(use));

    int SkillDamage(ImpactUse use, ref Action? extras)
    {
        var row = use.Row;
        var t = use.Target;
        // A share of the target's current health skips the formula, and with it the attack,
        // defence, element and pierce changes below.
        if (row.type == DAMAGE_PERCENT)
            return BattleUtils.RateSkillHurt(t.hp, row.Rate(level));
        var percent = PercentOf(row, t) + BattleUtils.GetHpPercent(mine, row);
        // The bonus against the weak multiplies what has been summed so far, rounded down: 150
        // percent at 125 becomes 187. The minions' percentage is added afterwards and so isn't
        // multiplied.
        if (BattleUtils.GetHpPercent2(t, row) is >= 1 and var againstWeak)
            percent = (int)MathF.Floor(againstWeak * percent * 0.01f);
        percent += BattleUtils.GetMinionPercent(mine, row);

        var passType = BattleUtils.GetRangerDamage(row, use.PassType, mine, t);
        if (passType != use.PassType)
            use.ShowPierce = () => t.Show.Word(BattleConstants.BATTLE_TEXT_BYPASS, DamageUI.recoverSkin);
        // Written back because Ward, sharing and Rebound read it after the formula has used it.
        use.PassType = passType;

        extras += Impact_104.Instance.Execute(t, row, out var elementBonus);
        var damage = FormulaDamage(use, percent, elementBonus);
        // The formula, which is handed a random type, is run even for an immune target, and only
        // its result is replaced by 0.
        return elementBonus == Impact_104.Immune ? 0 : damage;
    }

    /// <summary>The row's percentage, changed by the types that work on either side.</summary>
    int PercentOf(ConfImpact row, BattleHuman t)
    {
        // Two cases depend on running state: deadFriends, and ClearBuffNum, which TakeStock sets
        // and ClearAndCount raises. An impact that clears buffs must therefore come earlier in the
        // set to count here.
        var percent = row.Rate(level);
        return row.type switch
        {
            DAMAGE_POWER_PERCENT => percent + BattleUtils.GetPowerPercent(t, row),
            BEHEAD_KILL => BattleUtils.BeheadRate(t, percent, row),
            BEHEAD_KILL_EXTRA => BattleUtils.BeheadRate_extra(t, percent, row),
            ADD_ATK_DEAD_FRIEND => BattleUtils.AddAtkWithDeadfriend(deadFriends.Count, percent, row),
            ADD_ATK_DEAD_ENEMY => BattleUtils.AddAtkWithDeadEnemy(mine.IsEnemy, percent, row),
            CLEAR_BUFF_HURT or CLEAR_DEBUFF_DAMAGE => BattleUtils.AddAtkWithBuffNum(ClearBuffNum, percent, row),
            _ => percent,
        };
    }

    int FormulaDamage(ImpactUse use, int percent, int elementBonus)
    {
        var row = use.Row;
        var t = use.Target;
        var damage = BattleUtils.countSkillHurt(
            t,
            BattleUtils.getAtk(mine, true, row.type != CLEAR_BUFF_HURT, t),
            BattleUtils.getDef(t, true, use.PassType),
            row.Num(level),
            percent,
            use is { Kind: RANDOM_HIT or SELECT_ENEMY_NEAR_HALF, IsMain: false }
                ? BattleConstants.SUB_HURT_FACT
                : BattleConstants.MAIN_HURT_FACT,
            BattleUtils.GetElementDef(t, mine.relation, use.PassType),
            elementBonus + BattleUtils.GetElementExtraDamage(row.type, t.relation),
            Pvp,
            mine.GetEquipmentSkillDamageValue(),
            t.GetEquipmentSkillDamageValue(),
            BattleRandomType.SKILL_HURT_TARGET,
            Details(use)
        );
        // The percentage shifts by data2 with each position, counted from 0. With data2 at -20 the
        // third target takes 60 percent, so 500 becomes 300, and from the sixth on the floor of 0
        // holds.
        return row.type == HIT_RANDOM_ADDBUFF ? damage * Math.Max(use.Position * row.data2 + 100, 0) / 100 : damage;
    }

    /// <summary>The target's defences that let no damage through; most of them turn it on the caster.</summary>
    Action? Ward(ImpactUse use, ref int damage)
    {
        var t = use.Target;
        var (counter, isProtected, reflect) = use.Defences;
        var bearable = Math.Min(damage, (float)t.hp);
        // The first defence that applies wins, and a negative value means there is none. The
        // values are percentages, so the product is a hundredfold until it is divided at the end.
        // With 300 damage, 200 health and a counter of 50, bearable is 200 and 200 * 50 / 100 =
        // 100 comes back; the mirror and the new reflection count the full 300 instead.
        float? returned =
            BattleUtils.GetReflectBuffSkill_Damage(t, use.PassType) is >= 0 and var mirror ? mirror * damage
            : counter >= 0 ? bearable * counter
            : reflect < 0 ? null
            : BattleUtils.GetReflectBuffSkill_New(t, mine.relation) ? damage * reflect
            : bearable * reflect;
        // A return of 0 still counts as a defence and stops the whole blow; only null lets it
        // pass.
        if (returned != null || isProtected)
            damage = 0;
        Action? show = isProtected ? t.Show.Protected : null;
        return returned is { } hundredfold ? show + StrikeBack(t, (int)MathF.Floor(hundredfold / 100)) : show;
    }

    /// <summary>A part of the damage comes back, and the target takes it all the same.</summary>
    Action? Rebound(ImpactUse use, int damage)
    {
        var t = use.Target;
        var rate = BattleUtils.getReboundHurt(t, use.PassType);
        // The first rate is a fraction, the fallback a percentage, hence the division. At 0.5, a
        // blow of 500 on a target with 120 health sends back 60.
        if (rate == 0)
            rate = BattleUtils.IsBebound_New(t) / 100f;
        if (rate <= 0)
            return null;
        var rebound = (int)MathF.Floor(Math.Min(damage, (float)t.hp) * rate);
        Action show;
        if (damageReceiveImpact == null)
        {
            show = StrikeBack(t, rebound);
        }
        else
        {
            // With a life steal in the cast the caster isn't hurt yet. The amount is shown now
            // with a real loss of 0, and ReceiveDamage takes it off after the heals.
            reboundHurtRateList.Add(rebound);
            show = ShowStrikeBack(t, 0, rebound);
        }
        return BattleUtils.IsHaveBuff_ReflectGetMana(t) ? show + (() => t.addPowerMovie(0)) : show;
    }

    /// <summary>
    /// The caster loses the health at once; only the display waits.
    /// </summary>
    Action StrikeBack(BattleHuman t, int damage)
    {
        mine.hurt(damage, out var realDamage, out var shownDamage);
        return ShowStrikeBack(t, realDamage, shownDamage);
    }

    Action ShowStrikeBack(BattleHuman t, int realDamage, int shownDamage)
    {
        // Read now, because the Action runs later and must show the fighter who bore this blow.
        var struck = mine.Bearer;
        return () =>
        {
            t.Show.Word(BattleConstants.BATTLE_TEXT_COUNTERATK);
            struck.ShowStruckBack(realDamage, shownDamage);
        };
    }

    Action StealLife(int amount)
    {
        var thief = mine;
        var showTheft = thief.recover(amount, out var healed);
        return showTheft + (() => thief.Show.LifeSteal(healed));
    }

    /// <summary>The damage itself; <paramref name="damage"/> becomes the number that is shown.</summary>
    Action Hurt(ImpactUse use, ref int damage)
    {
        var t = use.Target;
        var caster = mine;
        var raisesDust = commonAttack && !mine.IsMinion;
        t.hurt(damage, out var realDamage, out var shownDamage);
        damage = shownDamage;
        var landed = AwaitHit(t);
        if (damage >= 1)
        {
            mine.AddAttackList(t);
            t.IsNormalAttcked = true;
        }
        return () =>
        {
            SkillEffects.Hit(use.Row, t, caster);
            if (raisesDust)
                CurrentBattle.View?.showBingzhongzhuangji_hero(t);
            // ShowMiss passes -1 to the same method for a miss, so a landed blow is kept from
            // going below 0.
            t.Show.skillHurt(use.Row, Math.Max(shownDamage, 0), realDamage, landed);
        };
    }

    Action? TalentsAfterDamage(ImpactUse use, int damage)
    {
        var t = use.Target;
        // The two wound talents follow normal attacks only; the other two follow special skills as
        // well.
        var wounds = commonAttack
            ? Impact_70.Instance.Execute(use.Defences, t, mine) + Impact_70_Epm.Instance.Execute(use.Defences, t, mine)
            : null;
        return wounds + Impact_103.Instance.Execute(t, mine, damage) + Impact_102.Instance.Execute(t);
    }
}
