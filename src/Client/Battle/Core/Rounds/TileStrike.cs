/// <summary>
/// One tile's strike on one enemy. The heroes of its colour strike together, the dead among them too: one roll to hit, one for a
/// critical hit, one for the damage. The order of the steps is the order of the draws.
/// </summary>
public sealed class TileStrike(BattleModel field, BattleEnemy target, MatchFightData tile, List<BattleHeroData> heroes)
{
    /// <summary>
    /// Zero isn't this value: a counter of 0 percent still cancels the damage in Answer, and it
    /// bars the weak point.
    /// </summary>
    const int NoCounter = -1;

    /// <summary>
    /// Taken once, when the strike is made. A hero whom a counter fells during the strike stays in
    /// it, so the shares divided by its count keep the same divisor.
    /// </summary>
    readonly List<BattleHeroData> living = heroes.FindAll(static hero => !hero.isDead() && hero.getHp() != 0);

    /// <summary>
    /// Steps are appended while the rules run and are shown in that order when the caller invokes
    /// what Resolve returns. Adding null leaves it as it is.
    /// </summary>
    Action? shows;

    /// <summary>The defensive buffs that a hero's pierce passes.</summary>
    int passType;

    bool isProtected;
    int counterPercent;
    bool isCrit;
    int hitSum;

    /// <summary>2 on the weak point.</summary>
    int weakFactor = 1;

    /// <summary>The percentage that a hero's jinx adds.</summary>
    int jinx;

    /// <summary>Element, critical hit and bonuses as one factor of the damage.</summary>
    float fact;

    static float DuelFactor => CurrentBattle.Driver.GetPvpExtraDamage();

    /// <summary>Applies the strike; the action shows it.</summary>
    public Action Resolve()
    {
        // Comes first because the protection, counter, defence and rebound lookups all take
        // passType. With several piercing heroes the last one's value stands; they aren't
        // combined.
        foreach (var hero in living)
        {
            if (Impact_76.Pierce(hero, target, null, out var passed) is not { } show)
                continue;
            shows += show;
            passType = passed;
        }
        isProtected = BattleUtils.IsElementProtectBuff(target, tile.type, passType);
        counterPercent = BattleUtils.GetElementCounterNum(target, tile.type, passType);
        // Tests all heroes, not the living: Strike reads heroes[0], so it needs at least one, dead
        // or not.
        if (heroes.Count == 0)
            StrikeWithoutHero();
        else if (!Hits())
            Say(BattleConstants.NOT_HIT_TEXT);
        else if (BattleUtils.IsDodged_New_Normal(target))
            Say(BattleConstants.DODGE_HURT_TEXT);
        else
            Strike();
        // A miss or a dodge also gives the enemy power. A hit on the weak point doesn't, nor does
        // a strike that leaves it below 1 hp.
        if (weakFactor == 1 && target.getHp() >= 1)
            target.AddPowerNoCheckBuff(BattleUtils.getAddPower(target, BattleConstants.DEFAULT_POWER_ADD_VALUE));
        return Show;
    }

    void Show()
    {
        shows?.Invoke();
        target.addPowerMovie(0);
    }

    void Say(string key) => shows += () => target.Show.Word(key);

    /// <summary>What a developer's log tells of a draw.</summary>
    object[] Explain(params int[] values) =>
        BattleTrace.IsOn ? [tile.type, tile.Column, tile.Row, target.GetConfSn, target.GetPosition, .. values.Cast<object>()] : [];

    /// <summary>
    /// The factor stays 1 when the enemy counters or is protected, and AddHitWeakPoint isn't called
    /// then.
    /// </summary>
    void TryWeakPoint()
    {
        if (counterPercent == NoCounter && !isProtected)
            weakFactor = target.AddHitWeakPoint(tile.Column);
    }

    /// <summary>
    /// Deals a fixed 1 damage, which the weak point doesn't multiply; there the factor only
    /// withholds the enemy's power in Resolve. Unlike in Strike, the weak point is tried before the
    /// dodge.
    /// </summary>
    void StrikeWithoutHero()
    {
        TryWeakPoint();
        if (BattleUtils.IsDodged_New_Normal(target))
        {
            Say(BattleConstants.DODGE_HURT_TEXT);
            return;
        }
        target.commonHurt(1, out var real, out var shown);
        shows += target.commonHurtMovie(real, shown, BattleConstants.NO_HERO_HURT_TEXT, DamageUI.weakSkin);
    }

    /// <summary>
    /// The living heroes' values are summed and rolled once with their count: 90 and 80 go in as
    /// 170 and 2. If all are dead, the strike hits without a roll.
    /// </summary>
    bool Hits()
    {
        foreach (var hero in living)
            hitSum += BattleUtils.getHit(hero, target);
        return living.Count == 0 || BattleUtils.isHit(hitSum, living.Count, BattleRandomType.IS_HIT_GRID, Explain(hitSum, living.Count));
    }

    void Strike()
    {
        TryWeakPoint();
        var rebound = BattleUtils.getReboundHurt(target, passType);
        var damage = RollDamage(out var elementDefence);
        // Cleared after the roll, not instead of it, so that a protected enemy uses up the same
        // draws as any other.
        if (isProtected)
            damage = 0;
        damage = Share(Answer(damage, rebound));
        // Nothing left has three causes: a counter, a protection, or a damage that came to zero by
        // itself, which shows no word here. The counter's word goes before the protection's.
        if (damage >= 1)
            Wound(damage, elementDefence);
        else if (counterPercent >= 0)
            Say(BattleConstants.BATTLE_TEXT_COUNTERATK);
        else if (isProtected)
            Say(BattleConstants.DODGE_HURT_PRITECT);
    }

    int RollDamage(out int elementDefence)
    {
        // Must run before the return below, since it also sets jinx.
        var (attack, relation, matchBonus) = GatherAttack();
        var defence = BattleUtils.getDef(target, false, passType);
        isCrit = BattleUtils.IsCrit(heroes, BattleRandomType.IS_HIT_GRID, Explain(hitSum, living.Count));
        // Bonuses add up instead of multiplying. A relation of 0.5 without equipment gives 1.5; a
        // critical hit with a bonus of 0.25 makes it 2.75, and a match bonus of 20 makes it 2.95.
        fact = relation + 1 + BattleUtils.GetEquipmentElementDamage(heroes, target.getRelation());
        // A positive value is cut to 0, so this can just lower the factor: -200 takes off 0.2. The
        // first hero's element stands for all.
        fact += Math.Min(0, target.GetElementDamage(heroes[0].getRelation())) / 1000f;
        if (isCrit)
            fact += BattleUtils.GetEquipmenCritDamage(heroes) + 1;
        if (matchBonus >= 1)
            fact += matchBonus / 100f;
        elementDefence = BattleUtils.GetElementDef(target, tile.type, passType);
        var damage =
            weakFactor
            * BattleUtils.countCommonHurt(
                heroes[0],
                target,
                attack,
                defence,
                fact,
                heroes.Count,
                elementDefence,
                field.curComboNum,
                DuelFactor,
                BattleUtils.GetEquipmentAttackDamage(heroes),
                target.GetEquipmentAttackDamageValue(),
                BattleRandomType.GRID_ATTACK,
                Explain(0, 0, attack, defence)
            );
        // Multiplies before the integer division, to lose just the final fraction: 200 with a jinx
        // of 30 gives 260.
        return jinx >= 1 ? damage * (jinx + 100) / 100 : damage;
    }

    (int Attack, float Relation, int MatchBonus) GatherAttack()
    {
        var (attack, unreversed, matchBonus) = (0, 0, 0);
        foreach (var hero in heroes)
        {
            var own = BattleUtils.getAtk(hero, false, true, target);
            attack += own;
            if (!hero.IsHaveImpact155())
                unreversed += own;
            // The bonus isn't summed: if several heroes bring one, the last replaces those before.
            if (Impact_78.Instance.Execute(target, hero, out var bonus) is { } show)
            {
                shows += show;
                jinx = bonus;
            }
            matchBonus += BattleUtils.GetMatchFactBuff(hero);
        }
        // The share is the part of the attack from heroes without the reversing buff: 300 of 400
        // is 0.75. Without any attack it is set to 1, which avoids dividing by zero.
        return (attack, Relation(attack == 0 ? 1 : unreversed / (float)attack), matchBonus);
    }

    /// <summary>
    /// The colour's advantage over the enemy's element. A buff may reverse it, for the heroes by their share of the attack.
    /// </summary>
    float Relation(float unreversedShare)
    {
        // The enemy's relation counts from 1 and the array from 0. The tile's type must have a row
        // in the table.
        var relation = ConfRelation.Get(tile.type)!.relationData[target.getRelation() - 1];
        // The size of a positive table value doesn't matter, just its sign. Unreversed heroes
        // count as 1 and reversed ones as -0.5, so a share of 0.75 gives 0.75 - 0.125 = 0.625.
        if (relation > 0)
            return unreversedShare + (1 - unreversedShare) * -0.5f;
        return relation < 0 && target.IsHaveImpact155() ? 1 : relation;
    }

    /// <summary>Counter, reflection and rebound hurt the heroes; answers the damage that is left for the enemy.</summary>
    int Answer(int damage, float rebound)
    {
        if (counterPercent >= 0)
        {
            // Bounded by the hp that the enemy still has, as Wound comes later: 500 damage against
            // 300 hp at 50 percent costs each living hero 150. The zero below leaves nothing for
            // reflection and rebound to work on.
            HurtHeroes((int)(Math.Min(damage, target.getHp()) * counterPercent / 100f));
            damage = 0;
        }
        if (BattleUtils.GetReflectBuffSkill_Damage(target, passType) is >= 0 and var reflected)
        {
            // The product is taken as a long, since two ints could overflow. Each living hero gets
            // the whole amount, which isn't bounded by the enemy's hp.
            HurtHeroes((int)((long)reflected * damage / 100f));
            damage = 0;
        }
        // The rebound is a fraction, so the fallback's percentage is divided by 100.
        if (rebound <= 0)
            rebound = BattleUtils.IsBebound_New(target) / 100f;
        if (rebound > 0)
        {
            BattleUtils.IsHaveBuff_ReflectGetMana(target);
            // Unlike the counter, the rebound is split: 0.5 of 300 among three living heroes is 50
            // each. The damage to the enemy stays whole.
            if (living.Count > 0)
                HurtHeroes((int)(rebound * Math.Min(damage, target.getHp()) / living.Count));
        }
        return damage;
    }

    // A hero whose buff shrinks the damage shrinks it for those after him too.
    void HurtHeroes(int damage)
    {
        foreach (var hero in living)
        {
            hero.hurt(damage, out var real, out var shown);
            damage = shown;
            shows += () =>
            {
                target.Show.Word(BattleConstants.BATTLE_TEXT_COUNTERATK);
                hero.Show.showDamageUI(real, shown, FighterShow.CounterIcon);
                hero.HurtMovie();
            };
        }
    }

    /// <summary>Enemies who share their damage take their parts; answers the target's.</summary>
    int Share(int damage)
    {
        if (!BattleUtils.hasShareBuff(target, passType) || BattleUtils.getHumanHaveShareBuff(field.enemies) is not { Count: > 0 } sharers)
            return damage;
        // Integer division drops the remainder: 100 among three is 33 each. What each sharer shows
        // is passed to the next, and the last value becomes the target's part.
        damage /= sharers.Count;
        foreach (var sharer in sharers)
        {
            if (sharer == target)
                continue;
            sharer.hurt(damage, out var real, out var shown);
            damage = shown;
            shows += () =>
            {
                sharer.Show.showDamageUI(real, shown);
                sharer.HurtMovie();
            };
        }
        return damage;
    }

    void Wound(int damage, int elementDefence)
    {
        target.commonHurt(damage, out var real, out var shown);
        // The weak point outranks everything. A critical hit gets its look just when the factor is
        // above 1, and a factor of exactly 1 has no word.
        var (word, skin) = Look();
        shows += weakFactor == 1 ? target.commonHurtMovie(real, shown, word, skin) : target.commonHurtMoviePos(real, shown, word, skin);
        foreach (var hero in heroes)
            StealLife(hero, elementDefence);
        var defences = new Defences(counterPercent, isProtected);
        foreach (var hero in living)
        {
            shows += Impact_70.Instance.Execute(defences, target, hero);
            shows += Impact_70_Epm.Instance.Execute(defences, target, hero);
            hero.AddAttackList(target);
        }
        // Divides the damage left after sharing, not what commonHurt reports. The count can't be
        // zero inside this loop; 5 between two heroes is 2 each.
        foreach (var hero in living)
            shows += Impact_103.Instance.Execute(target, hero, damage / living.Count);
    }

    (string Word, string Skin) Look() =>
        (weakFactor, fact) switch
        {
            (not 1, _) => (BattleConstants.BATTLE_TEXT_CRITICAL, DamageUI.strickSkin),
            (_, > 1) when isCrit => (BattleConstants.BATTLE_TEXT_CRITICAL, DamageUI.strickSkin),
            (_, > 1) => (BattleConstants.STRONG_HURT_TEXT, DamageUI.strengthSkin),
            (_, < 1) => (BattleConstants.WEAK_HURT_TEXT, DamageUI.weakSkin),
            _ => ("", DamageUI.commonSkin),
        };

    void StealLife(BattleHeroData hero, int elementDefence)
    {
        var stolen = BattleUtils.GetGridHitAttackReceive(hero, target, fact, elementDefence, field.curComboNum, DuelFactor, passType);
        // The dead draw for it too, but it doesn't raise them.
        if (stolen <= 0 || !hero.IsStanding)
            return;
        // The weak point multiplies the healing as it does the damage: 40 stolen at factor 2 asks
        // for 80, and healed is what recover reports.
        shows += hero.recover(stolen * weakFactor, out var healed);
        shows += () => hero.Show.LifeSteal(healed);
    }
}
