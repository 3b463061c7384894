/*
 * Puts a campaign of three chapters and five levels in place of the shipped one and checks what
 * WorldMapModel makes of it. The constructor swaps the rows and sets the clock before a test runs;
 * LogIn then hands the model the passed levels as the server would, and the assertions read
 * states, current positions and coins. Chapter 7 leads through level 12 to chapter 3 on the same
 * map and to chapter 50 on map 2. Tables, clock and model are shared singletons or statics, so
 * tests set what they depend on.
 */
using msg;

/// <summary>Which levels and chapters are open, on a small campaign of the test's own.</summary>
public sealed class WorldMapModelTests : ShippedContentTest
{
    /// <summary>
    /// Midnight of 1 January 2027 in UTC, in seconds: the same moment as the chapterOpen of chapter
    /// 3.
    /// </summary>
    const long NewYear = 1_798_761_600;

    public WorldMapModelTests()
    {
        Replace(
            ConfChapterList.array,
            [
                new()
                {
                    sn = 7,
                    isFormal = 1,
                    chapterBoxUnlock = 12,
                },
                new()
                {
                    sn = 50,
                    isFormal = 2,
                    unlock = 12,
                },
                new()
                {
                    sn = 3,
                    isFormal = 1,
                    unlock = 12,
                    chapterOpen = "2027-01-01 00:00:00",
                },
            ]
        );
        // Level 61 is the hard twin of 11, at the same stage, and needs both 11 and 12. Level 12
        // has no twin.
        Replace(
            ConfLevelInfo.array,
            [
                Level(11, chapter: 7, stage: 1),
                Level(12, chapter: 7, stage: 2, unlock: [11]),
                Level(61, chapter: 7, stage: 1, isHard: true, unlock: [11, 12]),
                Level(21, chapter: 3, stage: 1, unlock: [12]),
                Level(51, chapter: 50, stage: 1, map: 2, unlock: [12]),
            ]
        );
        // The clock stands exactly at the opening of chapter 3, so the date holds nothing back
        // unless a test turns it back.
        SetClock(NewYear);
    }

    static WorldMapModel Model => WorldMapModel.Instance;

    /// <summary>
    /// With 12 alone passed, 61 stays locked for want of 11, yet the player already stands at 21.
    /// Once 21 is passed too, nothing follows on this map and the position stays there.
    /// </summary>
    [Theory]
    [InlineData(new int[0], "Unlock Lock Lock", 7, 11)]
    [InlineData(new[] { 11 }, "Pass Unlock Lock", 7, 12)]
    [InlineData(new[] { 12 }, "Unlock Pass Lock", 3, 21)]
    [InlineData(new[] { 11, 12 }, "Pass Pass Unlock", 3, 21)]
    [InlineData(new[] { 11, 12, 21 }, "Pass Pass Unlock", 3, 21)]
    public void Passed_levels_open_the_next_ones(int[] passed, string states, int chapter, int level)
    {
        LogIn(passed);
        Assert.Equal(states, string.Join(' ', new[] { 11, 12, 61 }.Select(id => Model.GetLevelInfo(id)!.LevelState)));
        Assert.Equal((chapter, level), (Model.CurChapterId, Model.CurLevelId));
    }

    [Fact]
    public void A_dated_chapter_opens_at_its_second()
    {
        LogIn(11, 12);
        // One second early, OpenTime is the 1 second left, and the player is held at the passed
        // level 12 although 21 has its condition met.
        SetClock(NewYear - 1);
        Assert.Equal((ChapterState.NotOpen, 1), (Model.GetChapterInfo(3)!.ChapterState, Model.GetChapterInfo(3)!.OpenTime));
        Assert.Equal((7, 12), (Model.CurChapterId, Model.CurLevelId));
        SetClock(NewYear);
        Assert.Equal(ChapterState.Unlock, Model.GetChapterInfo(3)!.ChapterState);
    }

    [Fact]
    public void Each_map_counts_for_itself()
    {
        // Level 11 comes twice and 999 is in no table: the first counts once, the second is
        // ignored. Level 51 is missing from the normal levels below because it lies on map 2.
        LogIn(11, 11, 12, 51, 61, 999);
        // Index counts within a map, so chapter 50 is the first of map 2, while chapter 3 comes
        // after 7 on map 1.
        Assert.Equal([1, 1, 2], new[] { 7, 50, 3 }.Select(id => Model.GetChapterInfo(id)!.Index));
        Assert.Equal([11, 12], Model.PassNomalLevelIds);
        Assert.Equal([61], Model.GetPassHardLevels(Season.S1));
        Assert.Empty(Model.GetPassHardLevels(Season.S2));
        Assert.Equal(50, Model.GetCurChapterInfo(2)!.Id);
        Assert.Null(Model.GetCurChapterInfo(3));
    }

    [Fact]
    public void Coins_count_both_twins_and_the_box_follows_its_level()
    {
        LogIn(11);
        var chapter = Model.GetChapterInfo(7)!;
        // Stage 1 holds 11 and 61 with 3 coins apiece, so passing 11 gives 3 of 6. Stage 2 has no
        // hard level, which shows as id 0.
        Assert.Equal((3, 6), chapter.GetLevelCoinNum(1));
        Assert.Equal((12, 0), chapter.GetLavelInfos(2));
        Assert.Equal(ChapterBoxState.Lock, chapter.ChapterBoxState);

        // The chapter object fetched earlier must follow these changes: three passed levels make 9
        // coins, and level 12, its chapterBoxUnlock, opens the box.
        Model.SetPassLevel(12);
        Model.SetPassLevel(61);
        Assert.Equal((9, ChapterBoxState.Unlock), (chapter.CurCoin, chapter.ChapterBoxState));
        Model.SetReceiveChapterBox(7);
        Assert.Equal(ChapterBoxState.Receive, chapter.ChapterBoxState);
    }

    [Fact]
    public void The_next_account_inherits_nothing()
    {
        LogIn(11, 12);
        Model.SetReceiveChapterBox(7);
        Model.CurMapId = 2;
        Model.RefreshWorldMapPoint();
        Model.SetWorldMapState(WorldMapState.ChapterLevel);

        Model.ClearData();

        // With no login after ClearData, the model falls back to the first level, a locked box and
        // map 1.
        Assert.Equal((11, ChapterBoxState.Lock), (Model.CurLevelId, Model.GetChapterInfo(7)!.ChapterBoxState));
        Assert.Equal((1, WorldMapState.WorldMap), (Model.CurMapId, Model.CurWorldMapState));
    }

    static void LogIn(params int[] passed) =>
        Model.SCStageLevelInfoInit(new() { stageLevels = [.. passed.Select(id => new DStageLevel { levelId = id })] });

    static void SetClock(long seconds) => PlayerInfoModel.Instance.LoadServerTime(seconds * 1000);

    /// <summary>
    /// Refills the list itself instead of assigning a new one, so whoever holds the table sees the
    /// new rows.
    /// </summary>
    static void Replace<T>(List<T> table, List<T> rows)
    {
        table.Clear();
        table.AddRange(rows);
    }

    /// <summary>
    /// Without an unlock list a level is open from the start. The fixed 3 coins are what the coin
    /// test counts on.
    /// </summary>
    static ConfLevelInfo Level(int id, int chapter, int stage, int map = 1, bool isHard = false, int[]? unlock = null) =>
        new()
        {
            sn = id,
            chapter = chapter,
            stage = stage,
            isFormal = map,
            difficult = isHard ? 2 : 1,
            unlock = unlock ?? [],
            coinNum = 3,
        };
}
