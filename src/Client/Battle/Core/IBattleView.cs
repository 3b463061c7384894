/// <summary>
/// The screen of a battle. It is told what has happened and how long it has to show it, and decides nothing.
/// Road, turns, combos and the item choice reach it as notifications, because the tutorial follows them too.
/// </summary>
public partial interface IBattleView
{
    void PlaySound(int soundId);

    /// <summary>Binds the five hero views to their slots; an empty slot is null.</summary>
    void ShowHeroes(IReadOnlyList<BattleHeroData?> slots);

    /// <summary>Binds the four item buttons.</summary>
    void ShowItems(IReadOnlyList<BattleItemSlot> slots);

    void ShowItemUsed(BattleItemSlot slot);

    /// <summary>The heroes set out for a wave, counted from 1. They arrive after <see cref="BattleTimes.Road"/>.</summary>
    void ShowWave(int wave, int waves, bool isBoss);

    /// <summary>Makes and binds the views of a wave, in place of the last one's. They have <see cref="BattleTimes.EnemyEntry"/>.</summary>
    void ShowEnemies(IReadOnlyList<BattleEnemy> enemies, ConfArray formation);

    /// <summary>The enemy has been given other columns or another row.</summary>
    void RefreshEnemyPos(BattleEnemy enemy);

    /// <summary>A cleared tile becomes a card, which flies after <see cref="BattleTimes.CardRest"/>.</summary>
    void ShowTroop(TroopFlight flight);

    /// <summary>The card has arrived: it goes, and its points of power fly for <see cref="BattleTimes.PowerPoint"/>.</summary>
    void LandTroop(TroopFlight flight);

    /// <summary>An enemy gathers himself for a special skill.</summary>
    void ShowCharge(BattleEnemy enemy, ConfSkill skill);

    /// <summary>The player has bought the heroes back after the end.</summary>
    void GoOn();

    void UpdateAllianceBattleSlidder(int power, int maxPower);

    void ClearAllianceBattleSlider();

    void UpdateS2Slider(int turnsLeft, int turns);

    void ResetS2Slider();

    /// <summary>The end sign with its sound. It stands for <see cref="BattleTimes.Ending"/> unless the player skips it.</summary>
    void ShowEnding(BattleEnding ending);

    void HideEnding();
}
