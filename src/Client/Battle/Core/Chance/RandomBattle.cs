/// <summary>
/// The one random stream of the battle. The server hands out its seed; seed and inputs give the same battle again,
/// as long as every draw comes at its place.
/// </summary>
public class RandomBattle
{
    static int randomNum;
    static XRandom recordRandom = new(0);

    public static long RandomSeed { get; private set; }

    public static void InitRandomSeed(long seed)
    {
        randomNum = 0;
        RandomSeed = seed;
        recordRandom = new XRandom(seed);
    }

    /// <summary>The next number from 0 to maxValue - 1; counted and written into the battle's log with its reason.</summary>
    public static int GetRandomValue(int maxValue, BattleRandomClass randomType, params object[] msgParam)
    {
        randomNum++;
        var result = recordRandom.nextInt(maxValue);
        if (GameConfigManager.Instance.IsFightingMsgLog)
            LogHub.Error(
                $"使用随机==========> {randomNum}. randResult:{result}, range:[0, {maxValue}], info: {randomType.builtStr(msgParam)}"
            );
        BattleServerModel.Instance.SetBattleResultLog(BattleLogType.Random, [randomType.reason, (int)RandomSeed, randomNum]);
        return result;
    }

    /// <summary>A number from minValue to maxValue - 1, neither counted nor logged.</summary>
    public static int GetRandomValue(int minValue, int maxValue) => minValue + recordRandom.nextInt(maxValue - minValue);

    /// <summary>A counted number from 0 to maxValue - 1 without an entry in the log.</summary>
    public static int GetRandomValueRun(int maxValue)
    {
        randomNum++;
        return recordRandom.nextInt(maxValue);
    }

    /// <summary>Any 32-bit number, neither counted nor logged.</summary>
    public static int GetRandomValue() => recordRandom.nextInt();
}
