/*
 * Turns one plan row into the wave row of a chapter's fight, and adds the quicker formations that
 * later steps call for. Add picks the fight's formations by the plan's key, then deals the plan's
 * monsters onto their places, wave by wave. From step 6 on it writes formation numbers 22 to 26,
 * which AddSwiftFormations makes. AddTwin copies a row that must already be in the table.
 */
namespace Kettlehelm.Content.Tables.Formulas;

/// <summary>The waves of a chapter's five fights. The first shows the chapter's first monster alone; later ones mix more in.</summary>
static class CampaignWaves
{
    const int Pair = 2;
    const int Line = 3;
    const int TwoBeforeOne = 4;
    const int ThreeBeforeTwo = 5;
    const int TwoBeforeTwo = 6;
    const int BossAlone = 11;
    const int BossAndGuards = 12;

    // Further on, monsters attack a turn sooner and more often: formation 23 is the swift 3.
    const int Swift = 20;
    const int FirstSwiftStep = 6;

    // Monsters end at level 99. At the road's end a first fight needs more of them instead.
    const int FirstCrowdedStep = 40;
    static readonly int[] Crowd = [TwoBeforeTwo, ThreeBeforeTwo];

    static readonly string[] Lists = ["enemyList1", "enemyList2", "enemyList3", "enemyList4", "enemyListEnd"];

    /// <summary>For each fight the formations that chapters take in turn.</summary>
    static readonly int[][][] Formations =
    [
        [
            [Pair, Line],
            [Pair, TwoBeforeOne],
        ],
        [
            [Line, TwoBeforeOne],
            [Pair, TwoBeforeTwo],
            [TwoBeforeOne, Line],
        ],
        [
            [Pair, Pair, Line],
            [ThreeBeforeTwo, Pair],
            [Line, TwoBeforeTwo],
            [Pair, ThreeBeforeTwo],
        ],
        [
            [Line, ThreeBeforeTwo],
            [Pair, Line, TwoBeforeTwo],
            [TwoBeforeTwo, TwoBeforeTwo],
        ],
        [
            [Line, BossAndGuards],
            [Pair, Line, BossAlone],
            [Pair, BossAndGuards],
        ],
    ];

    public static void AddSwiftFormations(Table formations)
    {
        // ToList ends the query before the loop adds rows to the same table. Formations 2 to 6 are
        // copied as 22 to 26; the boss's 11 and 12 get no copy, so Add leaves those two numbers
        // unchanged.
        foreach (var usual in formations.Rows.Where(formation => formation.Key is >= Pair and <= TwoBeforeTwo).ToList())
        {
            var swift = formations.AddCopy(usual.Key + Swift, usual);
            swift["atkFrist"] = usual.Ints("atkFrist").Select(turns => turns - 1).ToArray();
            swift["atkPool"] = usual.Int("atkPool") - 1;
        }
    }

    public static void Add(Table levels, Row plan, int key, int fight)
    {
        var isCrowded = fight == 0 && plan.Int("step") >= FirstCrowdedStep;
        // Consecutive plan keys take different sets. The second fight has three, so key 4 gives 4
        // % 3 = 1: a pair, then two before two.
        var formations = isCrowded ? Crowd : Formations[fight][plan.Key % Formations[fight].Length];
        int[] kinds = [.. plan.Ints("monsters").Take(fight + 2)];
        var strength = plan.Ints("normal")[fight];
        var waves = levels.Add(key, plan);
        waves["battleNum"] = formations.Length;
        var pace = plan.Int("step") >= FirstSwiftStep ? Swift : 0;
        int[] paced = [.. formations.Select(formation => formation < BossAlone ? formation + pace : formation)];
        waves["monsterArray"] = paced[..^1];
        waves["endArray"] = paced[^1];

        // Places are counted on from wave to wave, so a wave starts with the kind after the last
        // one used. In the second fight with three kinds, a pair takes places 1 and 2 and so kinds
        // 1 and 2; four more take places 3 to 6 and so kinds 0, 1, 2 and 0.
        var next = fight;
        foreach (var (wave, formation) in formations.Index())
        {
            var isBossWave = formation is BossAlone or BossAndGuards;
            var monsters = Enumerable.Range(next, Places(formation)).Select(place => kinds[fight + wave == 0 ? 0 : place % kinds.Length]);
            next += Places(formation);
            if (isBossWave)
                monsters = monsters.Append(plan.Int("boss"));
            // Kind 21 at strength 5 becomes monster 2105. A boss wave goes to enemyListEnd, any
            // other to the list with its number.
            waves[isBossWave ? Lists[^1] : Lists[wave]] = monsters.Select(kind => kind * 100 + strength).ToArray();
        }
    }

    /// <summary>The same waves with monsters of another level.</summary>
    public static void AddTwin(Table levels, Row level, int key, int strength)
    {
        var waves = levels.AddCopy(key, levels.Find(level.Key) ?? throw level.Wrong("LevelData has no waves for it"));
        // The division drops the old level: 2105 at strength 30 becomes 2100 + 30 = 2130. A
        // strength of 100 or more would change the kind.
        foreach (var list in Lists)
            waves[list] = waves.Ints(list).Select(monster => (monster / 100 * 100) + strength).ToArray();
    }

    /// <summary>Without the boss's own.</summary>
    static int Places(int formation) =>
        formation switch
        {
            BossAlone => 0,
            Pair or BossAndGuards => 2,
            Line or TwoBeforeOne => 3,
            TwoBeforeTwo => 4,
            _ => 5,
        };
}
