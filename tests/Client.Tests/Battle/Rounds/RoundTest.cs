using System.Collections;
using msg;
using Orvex.UI;

/// <summary>The arena with whole rounds: the test clears the tiles itself, and hears what server and disk would.</summary>
public abstract class RoundTest : ArenaTest
{
    protected const int Red = 1;
    protected const int Green = 2;

    /// <summary>The board's column without an enemy.</summary>
    protected const int EmptyColumn = 6;

    const int Key = 800_000_000;

    protected static BattleManager Battle => BattleManager.Instance;

    private protected NotingLine Line { get; private set; } = new();

    /// <summary>The positions of the enemies who have cast or struck, in order.</summary>
    protected static int[] EnemyCasts =>
        [.. Entries(BattleLogType.NewSkillLog).Where(static cast => cast[2] == 1).Select(static cast => cast[1])];

    /// <summary>One step of the board that ends the move: a tile of the colour in each of these columns.</summary>
    protected static void Clear(int colour, params int[] columns) =>
        NotificationManager.Instance.NotifyImmediate(
            ApplicationCMD.MATCH3_RESULT,
            new Hashtable
            {
                ["sl"] = columns.Select((column, row) => new MatchFightData(column, row, colour)).ToList(),
                ["iscombonext"] = false,
                ["comboNum"] = 1,
                ["removePreDic"] = new Dictionary<int, MoveTeam>(),
            }
        );

    /// <summary>Rounds in which the heroes strike nobody.</summary>
    protected static void Idle(int rounds = 1)
    {
        for (var i = 0; i < rounds; i++)
        {
            Assert.True(Battle.canOperate());
            Clear(Red);
            Settle();
        }
    }

    protected static void Charge(BattleHuman fighter) => fighter.power = fighter.maxPower;

    /// <summary>Begins a battle whose first four monsters stand above the columns 0 to 3, and the fifth behind the first.</summary>
    protected void Begin(Action<ConfMonster>? change = null, Func<BattleStart, BattleStart>? vary = null, int waves = 1)
    {
        Open(change);
        var formation = ConfArray.dic[Key] = Blank<ConfArray>();
        (formation.pos1, formation.pos2, formation.pos3, formation.pos4, formation.pos5) = ([1], [2], [3], [4], [1]);
        formation.posRow = [1, 1, 1, 1, 3];
        formation.atkPool = 3;
        ConfLevelData.dic[Key] = Blank<ConfLevelData>();
        ConfLevelData.dic[Key].battleNum = waves;
        ConfLevelInfo.dic[Key] = Blank<ConfLevelInfo>();
        ConfLevelInfo.dic[Key].battleData = Key;
        var start = BattleServerModel.Instance.Start!;
        var monsters = start.Waves[0].monsters;
        start = start with
        {
            LevelId = Key,
            HasFamily = true,
            Waves =
            [
                .. Enumerable
                    .Range(1, waves)
                    .Select(wave => new DBattleRoundInfo
                    {
                        wave = wave,
                        arraySn = Key,
                        monsters = [.. monsters],
                    }),
            ],
        };
        Battle.OnDestroy();
        BattleServerModel.Instance.Take(vary?.Invoke(start) ?? start, line: Line = new());
        Battle.OpenByHand();
        Settle();
    }

    protected static ConfHero RowOf(BattleStart start, int slot) => ConfHero.Get(start.Team!.battleHero[slot].sn)!;
}
