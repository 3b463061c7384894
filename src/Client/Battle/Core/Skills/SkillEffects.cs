/// <summary>The effects that impacts show on fighters. An effect without a row shows nothing.</summary>
public static class SkillEffects
{
    /// <summary>Runs a step after the delay of the row's hit effect.</summary>
    public static void Delayed(ConfImpact row, Action step) => CurrentBattle.Scheduler.SetTimeOut(row.delayEffect2 / 1000f, step);

    /// <summary>The row's hit effect after its delay, turned away from the caster if one is named.</summary>
    public static void Hit(ConfImpact row, BattleHuman t, BattleHuman? caster = null, bool flashes = false)
    {
        if (CurrentBattle.View == null)
            return;
        Delayed(row, () =>
        {
            Play(row.HitEffect, t, caster);
            if (flashes)
                t.Show.ShowWhiteColor(row.FlashTime);
        });
    }

    public static void Play(int effectId, BattleHuman t, BattleHuman? caster)
    {
        if (CurrentBattle.View is { } view && ConfEffect.Get(effectId) is { } effect)
            view.showSKillEffect(t, effect, caster);
    }

    public static void Play(int effectId, BattleHuman t)
    {
        if (CurrentBattle.View is { } view && ConfEffect.Get(effectId) is { } effect)
            view.showSKillEffectNew(t, effect);
    }

    /// <summary>The row's hit effect with the white flash, now.</summary>
    public static void Flash(ConfImpact row, BattleHuman t)
    {
        Play(row.HitEffect, t);
        t.Show.ShowWhiteColor(row.FlashTime);
    }

    public static void DelayedFlash(ConfImpact row, BattleHuman t) => Delayed(row, () => Flash(row, t));

    /// <summary>A talent's row is shown on its owner, any other on its target.</summary>
    public static void OnOwnerOrTarget(ConfImpact row, BattleHuman t, BattleHuman? caster)
    {
        if (caster != null && caster.GetEquipmentSkillTalentImpact() == row)
            ArtifactTalent(caster);
        else if (caster != null && row.talentRate.Length > 0)
            HeroTalent(row, caster);
        else
            Play(row.HitEffect, t);
    }

    public static void HeroTalent(ConfImpact row, BattleHuman owner)
    {
        // Both talents that save from death look the same.
        var talent =
            owner.TalentsSkillId == BattleConstants.TALENTS_Revive_75_new ? BattleConstants.TALENTS_Revive_75 : owner.TalentsSkillId;
        Play(row.HitEffect, owner);
        if (talent > 0)
            CurrentBattle.View?.showSKillEffectNew2(owner, $"effect_talentAnimation{talent - BattleConstants.TALENTS_Revive_75_new}");
    }

    public static void ArtifactTalent(BattleHuman owner)
    {
        if (owner.GetEquipmentSkillTalentEffect() is not "" and var name)
            CurrentBattle.View?.showSKillEffectNew2(owner, name);
    }

    /// <summary>Buffs have come to him from another fighter, or gone there; the row's data1 is the effect of that.</summary>
    public static void BuffsMoved(ConfImpact row, BattleHuman fighter)
    {
        Play(row.data1, fighter);
        fighter.Show.ShowWhiteColor(row.FlashTime);
        fighter.ShowMarksOfBuffs();
    }
}
