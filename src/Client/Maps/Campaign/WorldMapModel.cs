/// <summary>The campaign's maps, chapters and levels, and the player's way through them.</summary>
public partial class WorldMapModel : Singleton<WorldMapModel>, IPlayerData
{
    /// <summary>From this stage of a chapter on, the stories that its first level names are fetched.</summary>
    const int StoryFetchStage = 4;

    /// <summary>
    /// InitConfig puts new objects into these three, so a map, chapter or level kept from before it
    /// is no longer the one that the model answers with.
    /// </summary>
    readonly Dictionary<int, WorldMapData> maps = [];
    readonly Dictionary<int, ChapterInfo> chapters = [];
    readonly Dictionary<int, LevelInfo> levels = [];
    /// <summary>
    /// Holds ids even without a row in the table, and lets SetPassLevel add a repeated id to the
    /// lists only once.
    /// </summary>
    readonly HashSet<int> passedLevels = [];
    readonly HashSet<int> receivedBoxes = [];
    readonly Dictionary<Season, List<int>> passedHardLevels = [];

    public WorldMapModel() => InitConfig();

    /// <summary>The passed normal levels of the first map.</summary>
    public List<int> PassNomalLevelIds { get; } = [];

    /// <summary>The chapter that the player is in on the first map, whichever map shows.</summary>
    public ChapterInfo? CurChapterInfo => GetCurChapterInfo((int)Season.S1);

    /// <summary>0 without one.</summary>
    public int CurChapterId => CurChapterInfo?.Id ?? 0;

    public LevelInfo? CurLevelInfo => CurChapterInfo?.CurLevelInfo;

    /// <summary>0 without one.</summary>
    public int CurLevelId => CurLevelInfo?.Id ?? 0;

    public WorldMapData? GetWorldMapData(int mapId) => maps.GetValueOrDefault(mapId);

    public ChapterInfo? GetChapterInfo(int chapterId) => chapters.GetValueOrDefault(chapterId);

    public LevelInfo? GetLevelInfo(int levelId) => levels.GetValueOrDefault(levelId);

    public bool IsPassLevel(int levelId) => passedLevels.Contains(levelId);

    public bool IsReceiveChapterBox(int chapterId) => receivedBoxes.Contains(chapterId);

    /// <summary>
    /// Stores an empty list at the first request, so the caller holds the live list to which
    /// SetPassLevel adds. ClearProgress drops the lists, after which a kept one no longer grows.
    /// </summary>
    public List<int> GetPassHardLevels(Season season) =>
        passedHardLevels.TryGetValue(season, out var passed) ? passed : passedHardLevels[season] = [];

    /// <summary>The map's last open chapter, else its last passed one.</summary>
    public ChapterInfo? GetCurChapterInfo(int mapId)
    {
        // The last in table order counts: Pass, Unlock, Unlock, Lock gives the third chapter, and
        // Pass, Pass, NotOpen the second. Null when none is open or passed.
        var all = ChaptersOf(mapId);
        return all.FindLast(static chapter => chapter.ChapterState == ChapterState.Unlock)
            ?? all.FindLast(static chapter => chapter.ChapterState == ChapterState.Pass);
    }

    public void SCStageLevelInfoInit(SCStageLevelInfoInit message)
    {
        // Tables may have been loaded or updated since the model was made.
        InitConfig();
        // The message carries the whole progress, so the old one goes first. The tables have to be
        // ready before the loop, because SetPassLevel looks up each level's mode and map, and the
        // story check comes last because it needs the current chapter.
        ClearProgress();
        foreach (var level in message.stageLevels)
            SetPassLevel(level.levelId);
        receivedBoxes.UnionWith(message.chapterBoxRewards);
        CheckStoryResDownload();
    }

    /// <summary>
    /// A hard level joins its season's list, a level of another mode only the list of the first
    /// map. An id that is already known or has no row joins neither, but the watchtower is told in
    /// each case.
    /// </summary>
    public void SetPassLevel(int levelId)
    {
        if (passedLevels.Add(levelId) && GetLevelInfo(levelId) is { } level)
        {
            if (level.LevelMode == LevelMode.Hard)
                GetPassHardLevels((Season)level.MapId).Add(levelId);
            else if (level.MapId == (int)Season.S1)
                PassNomalLevelIds.Add(levelId);
        }
        WatchtowerModel.Instance.SetCompleteOutposts(levelId);
    }

    public void SetReceiveChapterBox(int chapterId) => receivedBoxes.Add(chapterId);

    public void SCObtainChapterBoxReward(SCObtainChapterBoxReward message)
    {
        // A refusal changes nothing in the model and sends no notice.
        if (!message.result || message.dropInfo == null)
        {
            Dialogs.Refused();
            return;
        }
        // Marked before the notice below, so that whoever refreshes on it already finds the box
        // received.
        SetReceiveChapterBox(message.chapterId);
        // The window in which it was taken has shown all that it holds.
        SoundManager.Instance.PlaySound(SoundType.MUSIC_Win);
        Dialogs.Toast("get_reward_panel_desc_001");
        NotificationManager.Instance.Notify(ApplicationCMD.ChapterLevel_RefreshBox, message);
    }

    public void CheckStoryResDownload()
    {
        // Also returns when there is no current chapter or level. Past this line the chapter has a
        // level, so its first one can be relied on.
        if (CurChapterInfo is not { CurLevelInfo.Index: >= StoryFetchStage } chapter)
            return;
        foreach (var story in chapter.GetFristLevelInfo()!.ConfLevelInfo.storyDownload)
            GuideManager.Instance.StoryResourceDownload(story);
    }

    /// <summary>
    /// Progress and view are reset; the tables stay.
    /// </summary>
    public void ClearData()
    {
        ClearProgress();
        ClearView();
    }

    void ClearProgress()
    {
        passedLevels.Clear();
        PassNomalLevelIds.Clear();
        passedHardLevels.Clear();
        receivedBoxes.Clear();
        // SetPassLevel fills the outposts too, so they have to be emptied together with the
        // levels.
        WatchtowerModel.Instance.ClearOutposts();
    }

    void InitConfig()
    {
        chapters.Clear();
        levels.Clear();
        // New maps start without chapters; with the old ones kept, the numbers given below would
        // count on from the last run.
        foreach (var season in Enum.GetValues<Season>())
            maps[(int)season] = new((int)season);
        foreach (var row in ConfChapterList.array)
        {
            var map = GetWorldMapData(row.isFormal);
            // The number is taken before the chapter joins its map: with two chapters there, the
            // next becomes 3. A row whose isFormal names no map gets 0 and is found only by its
            // id.
            var chapter = chapters[row.sn] = new(row, map == null ? 0 : map.ChapterIds.Count + 1);
            map?.SetChapterInfo(chapter);
        }
        // Runs after the chapters, since each level is handed to its chapter. A level without one
        // is still found by its id.
        foreach (var row in ConfLevelInfo.array)
        {
            var level = levels[row.sn] = new(row);
            GetChapterInfo(level.ChapterId)?.SetLevelInfo(level);
        }
    }

    /// <summary>
    /// Builds a new list at each call, so changing it leaves the map alone. Empty for an unknown
    /// map.
    /// </summary>
    List<ChapterInfo> ChaptersOf(int mapId) => GetWorldMapData(mapId)?.ChapterIds.ConvertAll(id => chapters[id]) ?? [];
}
