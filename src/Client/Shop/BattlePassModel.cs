/// <summary>The battle pass that runs now.</summary>
public class BattlePassModel : Singleton<BattlePassModel>, IPlayerData
{
    /// <summary>Null while there is none.</summary>
    public BattlePassData? BattlePassData { get; set; }

    void IPlayerData.ClearData() => BattlePassData = null;
}

/// <param name="EndTime">Unix milliseconds on the server's clock.</param>
public sealed record BattlePassData(int Id, long EndTime);
