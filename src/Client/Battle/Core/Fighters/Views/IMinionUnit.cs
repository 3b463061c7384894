/// <summary>A minion's icon beside its owner; made by <see cref="IBattleUnit.AddMinion"/>.</summary>
public interface IMinionUnit
{
    /// <summary>Draws the minion's own hit points.</summary>
    void RefreshHp();

    void ShowWhiteColor();

    /// <summary>The blow lands after <see cref="BattleMinionData.BlowSeconds"/>.</summary>
    void AttackAction();

    /// <summary>The death. The view hears no more of the minion.</summary>
    void SetDead();

    /// <summary>Gone at once, because a newer minion needs the place. The view hears no more of the minion.</summary>
    void DeadAnimEnd();
}
