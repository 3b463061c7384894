/// <summary>Sets the board up for a battle, knows whether the player may operate it, and takes it down.</summary>
public static partial class Match3Manager
{
    const int LastPresetLine = 29;

    /// <summary>The battle whose board is open.</summary>
    public static IBoardHost? Battle => Board.Session?.Battle;

    /// <summary>The board plays by itself; touches are ignored.</summary>
    public static bool isAutoBattle { get; set; }

    /// <summary>The player can't operate. Set by every accepted move, taken back when the player's turn opens.</summary>
    public static bool isLocked
    {
        get;
        set
        {
            field = value;
            if (value)
                Locks++;
        }
    }

    /// <summary>How often it has been locked. An unlock that waits is void when this has changed meanwhile.</summary>
    public static int Locks { get; private set; }

    /// <summary>The level of the battle. The first four of the tutorial give no hints.</summary>
    public static int guideLevelId { get; set; } = 1;

    /// <summary>The steps that the tutorial's battle has resolved.</summary>
    public static int matchStep { get; set; }

    /// <summary>The tutorial's colours, by column.</summary>
    public static Dictionary<int, ConfElement> CurElementDic { get; } = [];

    /// <summary>The number of each column's next preset colour.</summary>
    public static Dictionary<int, int> CurElementUseDic { get; } = [];

    static SysModel Board => SysModel.Instance;

    /// <summary>Lays out the board of a battle, without pictures.</summary>
    public static void Open(IBoardHost battle)
    {
        OnDestroy();
        isAutoBattle = isLocked = false;
        matchStep = 0;
        var options = LevelOptions(Guidance.Instance.IsOffline ? ConfLevelInfo.Get(guideLevelId) : null, battle.ComboBRtype);
        BattleRules.Of(battle.BattleType)!.WeighColours(HeroesOfEach(battle));
        Board.Session = new BoardSession(options, battle);
    }

    /// <summary>A board with all colours alike, or with those that a level of the tutorial has laid out.</summary>
    /// <param name="comboColumn">Of the combo table.</param>
    public static BoardOptions LevelOptions(ConfLevelInfo? tutorial, string comboColumn)
    {
        LevelModel.SetElement(tutorial?.element ?? [1, 2, 3, 4, 5]);
        CurElementDic.Clear();
        CurElementUseDic.Clear();
        foreach (var (column, preset) in (tutorial?.elementBoard ?? []).Index())
        {
            CurElementDic[column] = ConfElement.Get(preset)!;
            CurElementUseDic[column] = 1;
        }
        return new()
        {
            Colours = LevelModel.Colours,
            ForcedRunWeights = [.. Enumerable.Range(1, 3).Select(runs => ConfSpecialBlock.Get(runs)!.SpecialBlockRate)],
            ForcedComboChance = combo => tutorial != null ? null : ForcedComboChance(combo, comboColumn),
            PresetColour = tutorial != null ? NextPreset : null,
        };
    }

    public static void OnDestroy() => Board.OnDestroy();

    static int[] HeroesOfEach(IBoardHost battle)
    {
        var counts = new int[5];
        foreach (var element in battle.HeroElements())
            counts[element - 1]++;
        return counts;
    }

    static int? ForcedComboChance(int combo, string column) =>
        ConfCombos.Get(combo) is { } row ? ConfigUtil.GetFieldValue<int>(row, column) : null;

    static int NextPreset(int column)
    {
        if (!CurElementUseDic.TryGetValue(column, out var line) || line > LastPresetLine)
            return 0;
        CurElementUseDic[column] = line + 1;
        return ConfigUtil.GetFieldValue<int>(CurElementDic[column], $"line{line}");
    }
}
