/// <summary>Sets the simulated board up with its automatic player, and takes it down again.</summary>
public static partial class ServerMatch3Manager
{
    const int SetupDraws = 101;

    public static ServerSupporter? supporter { get; private set; }

    public static bool isAutoBattle { get; set; }

    /// <summary>The board refuses moves: from the start of one until the player's next turn.</summary>
    public static bool isLocked { get; set; }

    /// <summary>The level of the battle. One of the tutorial has its colours laid out beforehand.</summary>
    public static int guideLevelId { get; set; } = 1;

    /// <param name="chance">What the automatic player chooses by.</param>
    public static void Init(Random chance)
    {
        isAutoBattle = isLocked = false;
        var tutorial = BattleServerModel.Instance.Start is { IsTutorial: true } ? ConfLevelInfo.Get(guideLevelId) : null;
        var options = Match3Manager.LevelOptions(tutorial, nameof(ConfCombos.CombobonusRate)) with
        {
            SetupDraws = SetupDraws,
            SetupFallback = 0,
            FreeSwapEitherWay = true,
            StopsAfterRefill = true,
        };
        ServerMatch3Model.Instance.Fill(options);
        supporter = new ServerSupporter(chance);
    }

    public static void OnDestroy()
    {
        curSelected = null;
        supporter = null;
        ServerMatch3Model.Instance.OnDestroy();
    }
}
