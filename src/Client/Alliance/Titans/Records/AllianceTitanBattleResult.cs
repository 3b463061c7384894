/// <summary>What the player's last attack has done.</summary>
/// <param name="CurTitanHp">After it.</param>
/// <param name="FinishTime">In milliseconds: when the titan escapes.</param>
public sealed record AllianceTitanBattleResult(int TitanId, int CurTitanHp, int Damge, string TopName, long FinishTime)
{
    public AllianceTitanInfo Titan =>
        new()
        {
            Id = TitanId,
            CurHp = CurTitanHp,
            EndTime = FinishTime,
        };
}
