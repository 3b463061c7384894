/// <summary>A hero's card. It binds itself with <see cref="BattleHeroData.setUI"/>.</summary>
public interface IHeroUnit : IBattleUnit
{
    /// <summary>The charge and the card's jump. The skill is released after its <see cref="ConfSkill.bulletTime"/>.</summary>
    void skillAttackMovie(ConfSkill skill);

    /// <summary>The bar grows by the amount, but not beyond the hero's power.</summary>
    void AddPower(int power);

    void ResetPowerAnim();

    void RefreshFamilyIcon();

    /// <summary>The heroes have changed places: the card goes to where the hero's new position stood at the start.</summary>
    void RefreshOtherPos();
}
