/// <summary>
/// A tap on a hero or an item while tiles or enemies move. It counts as soon as they rest, unless another wave comes first or the board
/// plays by itself.
/// </summary>
public class EarlyTap
{
    int? wave;

    public void Remember() => wave = BattleManager.Instance.battleInfo?.waveAmount;

    public void Forget() => wave = null;

    /// <summary>To be asked every frame.</summary>
    public bool StillCounts()
    {
        if (wave != null && (Match3Manager.isAutoBattle || wave != BattleManager.Instance.battleInfo?.waveAmount))
            Forget();
        return wave != null;
    }
}
