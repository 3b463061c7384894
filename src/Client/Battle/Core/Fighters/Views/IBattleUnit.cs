/// <summary>
/// The view of a hero or an enemy. It is told at the moment when something is to be seen, and never calls back: the waits and the
/// hit points that a bar shows are kept by <see cref="FighterShow"/>. Times are milliseconds.
/// </summary>
public interface IBattleUnit
{
    /// <summary>
    /// Floats a translated word in a skin of <see cref="DamageUI"/>; without <paramref name="repeat"/>, not while it still floats.
    /// </summary>
    void showHurtText(string damageText, string damageSkin, bool repeat);

    /// <summary>Floats a damage above 0. The icon may be empty.</summary>
    void showDamageUI(int damage, string buffImage, bool isBuff);

    /// <summary>Floats a heal or a gain of shield. The icon may be empty.</summary>
    void skillRecover(int amount, string buffImage, string lableType);

    /// <summary>The flash and recoil of one blow.</summary>
    void hurtEffect(float hitTime);

    /// <summary>The white flash of a skill that deals no damage; the time is above 0.</summary>
    void ShowWhiteColor(float hitTime);

    /// <summary>
    /// Draws <see cref="FighterShow.Hp"/>, <see cref="FighterShow.Shield"/> and the maximum, which was just cut by the amount.
    /// </summary>
    void RefreshHp(int cutCurHp);

    /// <summary>The size of the power bar has changed.</summary>
    void RefreshMana();

    void setPower(int power);

    void fullPower();

    void clearPower();

    /// <summary>The lights of full power go out, unless he still has it.</summary>
    void clearPowerFullEffect();

    void ShowSilenceUI(bool isSilence);

    /// <summary>
    /// Draws <see cref="BattleHuman.ShownBuffs"/> and what they keep him from. The one whose row is <see cref="BattleHuman.AddbuffId"/>
    /// flashes.
    /// </summary>
    void refreshBuffUI();

    void DodgeDamage();

    void AddTauntMovie();

    void RemoveTauntMovie();

    void itemChoose();

    void clearItemChoose();

    /// <summary>Makes a minion's icon and shows it as the first of the row.</summary>
    IMinionUnit AddMinion(BattleMinionData minion);

    /// <summary>Removes the minions' icons from the fourth on.</summary>
    void CheckMinionGroup();

    /// <summary>Told once for each death.</summary>
    void playDead();

    /// <summary>Pale and without hit points: he is about to come back, or to cast a last skill.</summary>
    void DeadGhost();

    /// <summary>Pale by a buff.</summary>
    void SkillGhost();

    void GhostToNormal();

    /// <summary>May come in the middle of the death, or before it was shown.</summary>
    void revive();

    /// <summary>The fighter has left the battle; the view hears no more of him.</summary>
    void DestroyResource();
}
