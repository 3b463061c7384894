/// <summary>An enemy's figure with its bar and countdown. It binds itself with <see cref="BattleEnemy.setUI"/>.</summary>
public interface IEnemyUnit : IBattleUnit
{
    /// <summary>A card has struck: the recoil, the number if it is above 0 and the translated word unless it is empty.</summary>
    void commonHurt(int damage, string damageText, string damageSkin, bool atWeakPoint);

    /// <summary>The lunge; it has <see cref="BattleEnemy.LungeSeconds"/>.</summary>
    void attackAction();

    void attackEndAction();

    void refreshRound();

    void ShowSkillName(string textKey);

    void select();

    void cancelSelect();

    /// <summary>The weak point now lies above this column of the board.</summary>
    void UpdateWeakPoint(int column);

    /// <summary>Stunned, he stands still under the word <see cref="BattleConstants.BATTLE_TEXT_STUNNED"/>.</summary>
    void WeakAnim(bool isWeak);

    /// <summary>He entered the battle without hit points and goes without a death.</summary>
    void PlayDeadQuickly();
}
