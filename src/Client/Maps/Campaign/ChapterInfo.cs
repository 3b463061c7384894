using System.Globalization;

/// <summary>A chapter of the campaign with its levels, and where the player stands with it.</summary>
/// <param name="index">Its number on its map, from 1.</param>
public class ChapterInfo(ConfChapterList row, int index)
{
    const string DateForm = "yyyy-MM-dd HH:mm:ss";

    readonly List<LevelInfo> normalLevels = [];
    readonly List<LevelInfo> hardLevels = [];

    public ConfChapterList ConfChapterList { get; } = row;

    public int Index { get; } = index;

    public int Id => ConfChapterList.sn;

    public int MapId => ConfChapterList.isFormal;

    public string Name => TextOf(ConfChapterList.chapterName);

    public string NumberedName => $"{Index}  {Name}";

    public string NumName => TextOf(ConfChapterList.chapterNumber);

    public List<int> HardLevelIds => hardLevels.ConvertAll(static level => level.Id);

    public float MapScale => ConfChapterList.mapScale;

    /// <summary>Where the map lies when the chapter is in the middle.</summary>
    public Vector2 Pos => new(-ConfChapterList.mapPosX, -ConfChapterList.mapPosY);

    /// <summary>Where it lies when it has zoomed into the chapter.</summary>
    public Vector2 ScalePos => MapScale * new Vector2(-ConfChapterList.iconPosX, -ConfChapterList.iconPosY);

    public int MaxCoin => ConfChapterList.coinNum;

    public int CurCoin => Earned(normalLevels.Concat(hardLevels));

    /// <summary>The last normal level that is open; of a passed chapter its last.</summary>
    public LevelInfo? CurLevelInfo => normalLevels.FindLast(static level => level.LevelState == LevelState.Unlock) ?? GetLastLevelInfo();

    /// <summary>The chapter whose boss opens it.</summary>
    public ChapterInfo? Opener =>
        WorldMapModel.Instance.GetLevelInfo(ConfChapterList.unlock) is { } level
            ? WorldMapModel.Instance.GetChapterInfo(level.ChapterId)
            : null;

    public ChapterState ChapterState =>
        OpenTime > 0 ? ChapterState.NotOpen
        : IsPassLevel(GetLastLevelInfo()?.Id ?? 0) ? ChapterState.Pass
        : ConfChapterList.unlock == 0 || IsPassLevel(ConfChapterList.unlock) ? ChapterState.Unlock
        : ChapterState.Lock;

    public bool CanEnter => ChapterState is ChapterState.Unlock or ChapterState.Pass;

    public ChapterBoxState ChapterBoxState =>
        WorldMapModel.Instance.IsReceiveChapterBox(Id) ? ChapterBoxState.Receive
        : ConfChapterList.chapterBoxUnlock != 0 && IsPassLevel(ConfChapterList.chapterBoxUnlock) ? ChapterBoxState.Unlock
        : ChapterBoxState.Lock;

    /// <summary>Seconds until its date; 0 or less once that has come, and without one.</summary>
    public int OpenTime
    {
        get
        {
            if (string.IsNullOrEmpty(ConfChapterList.chapterOpen) || AreDatesLifted)
                return 0;
            var date = DateTimeOffset.ParseExact(
                ConfChapterList.chapterOpen,
                DateForm,
                CultureInfo.InvariantCulture,
                DateTimeStyles.AssumeUniversal
            );
            return (int)Math.Min(date.ToUnixTimeSeconds() - PlayerInfoModel.Instance.CurrentTimestamp, int.MaxValue);
        }
    }

    /// <summary>The game master's window can do that.</summary>
    static bool AreDatesLifted =>
        GameConfigManager.Instance.TestPattern && SettingsStore.GetInt($"WorldMapUnlock{PlayerModel.Instance.ID}") != 0;

    public void SetLevelInfo(LevelInfo level) => (level.LevelMode == LevelMode.Hard ? hardLevels : normalLevels).Add(level);

    public List<LevelInfo> GetNomalLevelInfoList() => [.. normalLevels];

    public List<LevelInfo> GetHardLevelInfoList() => [.. hardLevels];

    public LevelInfo? GetFristLevelInfo() => normalLevels.FirstOrDefault();

    public LevelInfo? GetLastLevelInfo() => normalLevels.LastOrDefault();

    public bool IsLastLevel(int stage) => GetLastLevelInfo()?.Index == stage;

    /// <summary>The ids of a stage's twins; 0 for one that it lacks.</summary>
    public (int Normal, int Hard) GetLavelInfos(int stage) => (At(normalLevels, stage)?.Id ?? 0, At(hardLevels, stage)?.Id ?? 0);

    /// <summary>The coins of a stage, both twins together.</summary>
    public (int Current, int Max) GetLevelCoinNum(int stage)
    {
        var twins = new[] { At(normalLevels, stage), At(hardLevels, stage) }.OfType<LevelInfo>().ToList();
        return (Earned(twins), twins.Sum(static level => level.Coin));
    }

    public bool IsPassLevel(int levelId) => WorldMapModel.Instance.IsPassLevel(levelId);

    static LevelInfo? At(List<LevelInfo> levels, int stage) => levels.FindLast(level => level.Index == stage);

    static int Earned(IEnumerable<LevelInfo> levels) =>
        levels.Where(static level => level.LevelState == LevelState.Pass).Sum(static level => level.Coin);
}
