namespace Hot_Project;

/// <summary>The player fights as they like: to the end, or until the wave that the row names as its start has come.</summary>
sealed class FightStep(ConfGuideClient row) : Step(row)
{
    protected override bool WaitsForTurn => false;

    protected override IEnumerable<Until> Script()
    {
        Mask.HideTransparentCover();
        yield return Row.startPos is [var wave] ? new(() => HasCome(wave), "its wave comes", Ever) : Told;
    }

    static bool HasCome(int wave) => LessonBattle.IsPlayersTurn && BattleManager.Instance.battleInfo!.waveAmount >= wave;
}
