/*
 * Turns the rows of Chapters into playable levels and completes the matching rows of ChapterList.
 * For each plan, Fill finds the levels or has AddLevels make them, then lays the road, adds the
 * hard twins and sums up the chapter. That order matters: twins copy the finished road dots, and
 * the sums need both lists. Waves come from CampaignWaves and drops from CampaignLoot. Chapters
 * depend on one another through chapterBoxUnlock, which SumUp writes and a later chapter reads as
 * its condition for opening.
 */
using System.Numerics;

namespace Kettlehelm.Content.Tables.Formulas;

/// <summary>
/// Makes the campaign from one line a chapter in plans/Chapters.tsv: its levels unless they are written by hand, their hard twins, and
/// what the chapter's own row sums up. A level's number is map × 10000 + chapter × 100 + stage, its twin's 50 more.
/// </summary>
public sealed class CampaignRoad : IFormula
{
    const int Ordinary = 1;
    const int Elite = 2;
    const int Boss = 3;
    const int Outpost = 4;

    const int Normal = 1;
    const int Hard = 2;
    const int TwinOffset = 50;
    const int OutpostStage = 4;
    const int SharedNames = 40;

    static readonly int[] Fights = [Ordinary, Ordinary, Ordinary, Elite, Boss];

    /// <summary>By the type of a level.</summary>
    static readonly int[] Coins = [0, 2, 4, 6, 2];

    /// <summary>The tutorial leads through these, and must not meet a choice of modes.</summary>
    static readonly int[] WithoutTwin = [10101, 10102, 10103, 10104, 10105, 10201, 10203];

    /// <summary>The rows of the analytics table are numbered in this order.</summary>
    static readonly string[] Reports =
    [
        "enterMissionData",
        "winMissionData",
        "attackMissionData",
        "victoryMissionData",
        "failedMissionData",
        "enterBattleData",
        "killWaveData",
        "firstEnterBattleData",
    ];

    /// <summary>The bends of the way up the chapter's view, as x from stage to stage.</summary>
    static readonly int[][] Bends =
    [
        [-280, 60, 300, -20, -290, 60],
        [-20, -300, -120, 260, 280, -80],
        [-300, -40, 280, 120, -250, -60],
    ];

    public void Fill(TableSet tables)
    {
        CampaignWaves.AddSwiftFormations(tables["Array"]);
        // The chapter handled last, which opens the next one unless the plan names another in its
        // column after.
        Row? before = null;
        foreach (var plan in tables["Chapters"].Rows)
        {
            var chapter = tables["ChapterList"].Find(plan.Key) ?? throw plan.Wrong("ChapterList has no such chapter");
            // The chapter named in after should stand earlier in the table, since its
            // chapterBoxUnlock is written when its own turn comes.
            var opener = plan.Int("after") > 0 ? tables["ChapterList"].Find(plan["after"]) : before;
            chapter.SetIfEmpty("unlock", opener?.Int("chapterBoxUnlock") ?? 0);

            // The list is copied before rows are added, so twins never get into it. Levels written
            // by hand must stand in playing order, as the last one counts as the chapter's end.
            List<Row> levels = [.. tables["LevelInfo"].Rows.Where(level => level.Int("chapter") == plan.Key)];
            if (levels.Count == 0)
                levels = AddLevels(tables, plan, chapter);
            LayWay(levels);
            var twins = AddTwins(tables, plan, levels);
            SumUp(tables, plan, chapter, levels, twins);
            before = chapter;
        }
    }

    static List<Row> AddLevels(TableSet tables, Row plan, Row chapter)
    {
        List<int> types = [.. Fights];
        // The outpost becomes stage 4 and pushes the elite and the boss to stages 5 and 6.
        if (plan.Int("outpost") > 0)
            types.Insert(OutpostStage - 1, Outpost);
        // An outpost has no fight, so the plan lists five strengths with or without one.
        if (plan.Ints("normal").Length != Fights.Length)
            throw plan.Wrong($"normal needs a monster level for each of the {Fights.Length} fights");
        var levels = new List<Row>();
        var fight = 0;
        foreach (var (index, type) in types.Index())
        {
            // Map 2 and plan 203 give 20301 for the first stage.
            var level = tables["LevelInfo"].Add(chapter.Int("isFormal") * 10000 + plan.Key % 100 * 100 + index + 1, plan);
            level["isFormal"] = chapter["isFormal"];
            level["chapter"] = plan.Key;
            level["stage"] = index + 1;
            level["difficult"] = Normal;
            level["type"] = type;
            // Each level opens after the one before it, and the first after whatever opens the
            // chapter.
            level["unlock"] = new[] { levels.LastOrDefault()?.Key ?? chapter.Int("unlock") };
            level["battlefield"] = plan["battlefield"];
            level["coinNum"] = Coins[type];
            level["showNum"] = 20;
            // Three bends, mirrored for even keys, give six different roads before one repeats. A
            // bend has six entries, enough for five fights and an outpost.
            level["posX"] = Bends[plan.Key % Bends.Length][index] * (plan.Key % 2 == 0 ? -1 : 1);
            // Spreads the stages evenly from -560 to 340, whatever their number: five stand at
            // -560, -335, -110, 115 and 340.
            level["posY"] = -560 + 900 * index / (types.Count - 1);
            foreach (var (number, report) in Reports.Index())
                level[report] = number + 1;

            if (type == Outpost)
                level["name"] = "level_name_outpost";
            else
                FillFight(tables, plan, level, fight++);
            // Needs the type, stage and difficulty set above.
            CampaignLoot.AddLevel(tables, plan, level);
            levels.Add(level);
        }
        return levels;
    }

    static void FillFight(TableSet tables, Row plan, Row level, int fight)
    {
        var type = level.Int("type");
        // The four fights before the boss take four names in a row, so neighbouring chapters don't
        // share any: chapter 12 has numbers 9 to 12. After ten chapters the names come round
        // again.
        level["name"] = type == Boss ? $"monster_name_{plan.Int("boss")}" : $"level_name_road_{(plan.Key * 4 + fight) % SharedNames + 1}";
        // At step 9 an ordinary fight costs 6, an elite 7 and a boss 8.
        level["energy"] = 5 + plan.Int("step") / 8 + (type - Ordinary);
        level["battleSkill"] = plan["spell"];
        // The plan counts fights from 1, so a 0 there marks none.
        level["superElement"] = fight + 1 == plan.Int("plain") ? 1 : 0;
        if (type != Ordinary && plan.Int("roundSpell") > 0)
        {
            level["battleSkill2"] = plan["roundSpell"];
            level["manaMax"] = type == Boss ? 6 : 5;
        }
        CampaignWaves.Add(tables["LevelData"], plan, level.Key, fight);
    }

    /// <summary>Three dots lead to each level on a winding road, which begins below the first. A boss waits behind its marker.</summary>
    static void LayWay(List<Row> levels)
    {
        List<Vector2> stops = [.. levels.Select(level => new Vector2(level.Int("posX"), level.Int("posY")))];
        // This extra stop shifts the list by one: stops[index] is where the road comes from, and
        // stops[index + 1] is the level itself.
        stops.Insert(0, new Vector2(stops[0].X / 2, stops[0].Y - 240));
        foreach (var (index, level) in levels.Index())
        {
            for (var dot = 1; dot <= 3; dot++)
            {
                // The dots stand at .3, .5 and .7 of the way, clear of the level's own place at
                // either end.
                var place = Bend(stops, index, .1f + dot * .2f);
                level.SetIfEmpty($"p{dot}xy", new[] { (int)place.X, (int)place.Y });
            }
            if (level.Int("type") == Boss)
            {
                // The marker stands on the side the road comes from: to the left of it if the road
                // runs left, else to the right.
                level.SetIfEmpty("bossPosX", stops[index + 1].X < stops[index].X ? -120 : 120);
                level.SetIfEmpty("bossPosY", 10);
            }
        }
    }

    /// <summary>A point between a stop and the next one, on a curve through all of them.</summary>
    static Vector2 Bend(List<Vector2> stops, int from, float share)
    {
        // A Catmull-Rom curve: share 0 gives start and share 1 gives end, while the stops on
        // either side shape the bow. At the two ends of the road the missing neighbour is replaced
        // by the end stop itself.
        var before = stops[Math.Max(from - 1, 0)];
        var start = stops[from];
        var end = stops[from + 1];
        var after = stops[Math.Min(from + 2, stops.Count - 1)];
        var bow = 2 * before - 5 * start + 4 * end - after;
        var twist = 3 * (start - end) + after - before;
        return start + share * ((end - before) + share * (bow + share * twist)) / 2;
    }

    static List<Row> AddTwins(TableSet tables, Row plan, List<Row> levels)
    {
        // Outposts and the tutorial's levels get no twin, so the plan's column hard must be
        // shorter by as many.
        List<Row> paired = [.. levels.Where(level => level.Int("type") != Outpost && !WithoutTwin.Contains(level.Key))];
        if (plan.Ints("hard").Length != paired.Count)
            throw plan.Wrong($"hard needs a monster level for each of the {paired.Count} twins");
        var twins = new List<Row>();
        foreach (var (level, strength) in paired.Zip(plan.Ints("hard")))
        {
            // The twin takes over all that isn't set anew below, such as its stage, type, coins
            // and road. Level 10305 gets 10355.
            var twin = tables["LevelInfo"].AddCopy(level.Key + TwinOffset, level);
            twin["difficult"] = Hard;
            // The first twin waits for the chapter's last ordinary level, and later ones for the
            // twin before them as well.
            twin["unlock"] = twins.Count == 0 ? new[] { levels[^1].Key } : [levels[^1].Key, twins[^1].Key];
            twin["energy"] = level.Int("energy") + 2;
            // Clears the copied key before the loot is made, which sets a new one for a boss.
            // Otherwise a twin would point at the ordinary level's first reward.
            twin["firstDropID"] = 0;
            CampaignWaves.AddTwin(tables["LevelData"], level, twin.Key, strength);
            CampaignLoot.AddLevel(tables, plan, twin);
            twins.Add(twin);
        }
        return twins;
    }

    static void SumUp(TableSet tables, Row plan, Row chapter, List<Row> levels, List<Row> twins)
    {
        chapter["chapterBoxUnlock"] = levels[^1].Key;
        // Five fights bring 2 + 2 + 2 + 4 + 6 = 16 coins, and as many again with all their twins.
        chapter["coinNum"] = levels.Concat(twins).Sum(level => level.Int("coinNum"));
        chapter["chapterNumber"] = new MadeTexts(tables["Key"]).Add(
            $"chapter_number_{chapter.Key}",
            of => string.Format(of("chapter_number"), chapter.Key % 100),
            chapter
        );
        chapter.SetIfEmpty("chapterBuildingIcon", $"chapter_place_{levels[0].Int("battlefield")}");
        chapter.SetIfEmpty("rewardBgImage", "chapter_coins");
        // Matches from the second map on and names its number map. Chapters of the first keep
        // their images as they are.
        if (chapter.Int("isFormal") is > 1 and int map)
        {
            chapter.SetIfEmpty("normalImage", $"chapter_map_{map}_open");
            chapter.SetIfEmpty("unlockImage", $"chapter_map_{map}");
        }
        chapter.SetIfEmpty("iconPosX", chapter["mapPosX"]);
        chapter.SetIfEmpty("iconPosY", chapter["mapPosY"]);
        // A box chosen by hand stays, and then the plan's prize isn't read.
        if (chapter.Int("chapterBoxDropID") == 0)
            chapter["chapterBoxDropID"] = CampaignLoot.AddBox(tables, plan);
    }
}
