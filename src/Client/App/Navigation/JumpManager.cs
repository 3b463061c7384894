using System.Collections;
using System.Globalization;

public enum eJumpType
{
    None,
    HomeBuilding,
    HomeGrid,
    MapS1Chapter,
    MapS2Chapter,
    QuestMap,
    MineWar,
    MapS3Chapter,
    HomeScreenPos,
}

/// <summary>
/// Takes the player from anywhere to a map screen and a place on it. A screen that is open already gets the place by an event; any other
/// is opened, if wished behind a short black cover, and asks for its place itself.
/// </summary>
public class JumpManager : Singleton<JumpManager>
{
    const float CoverSeconds = 0.16f;
    const float UncoverDelay = 0.1f;
    const float UncoverSeconds = 0.3f;
    const int CoverOrder = 9;

    object? jumpBuildingParam;
    int jumpGridId = -1;
    int jumpChapterId = -1;
    int jumpQuestId = -1;
    int jumpLevelId = -1;
    bool jumpGridIsMove;
    bool jumpChapterIsEffect;
    bool jumpQuestIsEffect;

    /// <summary>The screen that the last switch went to.</summary>
    public int ChangeToScreen { get; set; }

    public bool ChangeToScreenIsWorldMap =>
        ChangeToScreen is ScreenType.SELECT_GATE or ScreenType.SELECT_GATE_S2 or ScreenType.SELECT_GATE_S3;

    /// <summary>The season whose map the player entered last, from 1.</summary>
    public int WorldMapSeason => Math.Max(1, SettingsStore.GetInt(SeasonKey));

    static string SeasonKey => string.Create(CultureInfo.InvariantCulture, $"WorldMapSeason_{PlayerModel.Instance.ID}");

    /// <param name="datas">What the kind of jump needs, such as a building's id; what is missing at the end takes its default.</param>
    public void Jump(eJumpType type, params object[] datas)
    {
        if (type == eJumpType.None)
            return;
        WindowManager.HideAllWindow();
        switch (type)
        {
            case eJumpType.HomeBuilding:
                jumpBuildingParam = datas[0];
                JumpHome(Get(datas, 1, true));
                break;
            case eJumpType.HomeGrid:
                jumpGridId = (int)datas[0];
                jumpGridIsMove = (bool)datas[1];
                JumpHome(Get(datas, 2, true));
                break;
            case eJumpType.HomeScreenPos when ScreenManager.IsOpen(ScreenType.HOME_SCREEN):
                NotificationManager.Instance.Notify(ApplicationCMD.MOVE_TO_POS, datas[..4]);
                break;
            case eJumpType.HomeScreenPos:
                EnterHomeScreen(Get(datas, 4, true), true);
                break;
            case eJumpType.MapS1Chapter:
                JumpChapter(datas, ScreenType.SELECT_GATE, isMask => EnterMapS1Screen(isMask, jumpChapterId, jumpChapterIsEffect, true));
                break;
            case eJumpType.MapS2Chapter:
                JumpChapter(datas, ScreenType.SELECT_GATE_S2, isMask => EnterMapS2Screen(isMask, jumpChapterId, jumpChapterIsEffect));
                break;
            case eJumpType.MapS3Chapter:
                JumpChapter(datas, ScreenType.SELECT_GATE_S3, isMask => EnterMapS3Screen(isMask, jumpChapterId, jumpChapterIsEffect));
                break;
            case eJumpType.QuestMap:
                jumpQuestId = Get(datas, 0, 0);
                jumpLevelId = Get(datas, 1, 0);
                jumpQuestIsEffect = Get(datas, 2, false);
                if (ScreenManager.IsOpen(ScreenType.SCREEN_QUEST))
                    CheckQuestMapJump();
                else
                    EnterQuestScreen(Get(datas, 3, false), jumpQuestId, jumpLevelId, jumpQuestIsEffect);
                break;
        }
    }

    /// <summary>Goes to a chapter on the map of the season entered last.</summary>
    public void JumpMapChapter(params object[] datas) =>
        Jump(
            WorldMapSeason switch
            {
                1 => eJumpType.MapS1Chapter,
                2 => eJumpType.MapS2Chapter,
                _ => eJumpType.MapS3Chapter,
            },
            datas
        );

    public void EnterHomeScreen(bool isMask, bool isHideAllWindow)
    {
        if (IsCurrent(ScreenType.HOME_SCREEN))
            return;
        if (isHideAllWindow)
            WindowManager.HideAllWindow();
        Switch(ScreenType.HOME_SCREEN, null, isMask);
    }

    /// <param name="questId">0 shows the whole event map.</param>
    public void EnterQuestScreen(bool isMask, int questId, int levelId, bool isEffect) =>
        EnterQuestScreen(isMask, new(questId < 1 ? QuestMapState.QuestMap : QuestMapState.QuestLevel, questId, levelId, isEffect, 0));

    /// <param name="isLevelInfo">Open the mine war itself instead of its entry on the map.</param>
    public void EnterQuestMineBattleScreen(bool isMask, bool isLevelInfo, int pageId, bool isEffect)
    {
        if (!isLevelInfo && ScreenManager.CurrentScreen != ScreenType.SCREEN_QUEST)
            QuestMapModel.Instance.SetMineWarQuestPoint();
        EnterQuestScreen(isMask, new(isLevelInfo ? QuestMapState.QuestMineBattle : QuestMapState.QuestMap, 0, 0, isEffect, pageId));
    }

    /// <summary>Enters the map of the season entered last; while a later one still has to be downloaded, an earlier one.</summary>
    public void EnterMapScreen(bool isMask, int chapterId, bool isEffect)
    {
        if (WorldMapSeason == 1 || S2ResourceNeedDownLoad())
            EnterMapS1Screen(isMask, chapterId, isEffect, true);
        else if (WorldMapSeason == 2 || S3ResourceNeedDownLoad())
            EnterMapS2Screen(isMask, chapterId, isEffect);
        else
            EnterMapS3Screen(isMask, chapterId, isEffect);
    }

    public bool EnterMapS1Screen(bool isMask, int chapterId, bool isEffect, bool isHideAllWindow) =>
        EnterMap(1, ScreenType.SELECT_GATE, isMask, chapterId, isEffect, isHideAllWindow);

    public bool EnterMapS2Screen(bool isMask, int chapterId, bool isEffect) =>
        EnterMap(2, ScreenType.SELECT_GATE_S2, isMask, chapterId, isEffect, true);

    public bool EnterMapS3Screen(bool isMask, int chapterId, bool isEffect) =>
        EnterMap(3, ScreenType.SELECT_GATE_S3, isMask, chapterId, isEffect, true);

    public void SaveSeason(int season) => SettingsStore.SetInt(SeasonKey, season);

    public bool S2ResourceNeedDownLoad() => RemoteResourcesManager.Instance.NeedDownLoad(ScreenManager.GetS2MapResourcePath() + ".prefab");

    public bool S3ResourceNeedDownLoad() => RemoteResourcesManager.Instance.NeedDownLoad(ScreenManager.GetS3MapResourcePath() + ".prefab");

    /// <summary>Tells the home screen where to go. It asks for this when it opens.</summary>
    public void CheckHomeJump()
    {
        if (jumpBuildingParam != null)
        {
            NotificationManager.Instance.Notify(ApplicationCMD.MOVE_TO_BUILDING, jumpBuildingParam);
            jumpBuildingParam = null;
        }
        else if (jumpGridId >= 1)
        {
            NotificationManager.Instance.Notify(ApplicationCMD.MOVE_TO_GRID, jumpGridId, jumpGridIsMove);
            jumpGridId = -1;
            jumpGridIsMove = false;
        }
    }

    public void CheckMapJump()
    {
        if (jumpChapterId < 1)
            return;
        NotificationManager.Instance.Notify(ApplicationCMD.JumpToChapter, jumpChapterId, jumpChapterIsEffect);
        jumpChapterId = -1;
        jumpChapterIsEffect = false;
    }

    public void CheckQuestMapJump()
    {
        if (jumpQuestId < 1)
            return;
        NotificationManager.Instance.Notify(ApplicationCMD.JumpToQuestInfo, jumpQuestId, jumpLevelId, jumpQuestIsEffect);
        jumpQuestId = -1;
        jumpLevelId = -1;
        jumpQuestIsEffect = false;
    }

    static T Get<T>(object[] datas, int index, T whenMissing) => index < datas.Length ? (T)datas[index] : whenMissing;

    static bool IsCurrent(int screen)
    {
        if (ScreenManager.CurrentScreen != screen)
            return false;
        LogHub.Warning($"CurrentScreen == {screen}");
        return true;
    }

    void JumpHome(bool isMask)
    {
        if (ScreenManager.IsOpen(ScreenType.HOME_SCREEN))
            CheckHomeJump();
        else
            EnterHomeScreen(isMask, true);
    }

    /// <summary>A map that is on its way already asks for the chapter when it opens.</summary>
    void JumpChapter(object[] datas, int screen, Func<bool, bool> enter)
    {
        jumpChapterId = Get(datas, 0, WorldMapModel.Instance.CurChapterId);
        jumpChapterIsEffect = Get(datas, 1, false);
        if (ScreenManager.IsOpen(screen))
            CheckMapJump();
        else if (enter(Get(datas, 2, false)))
            jumpChapterId = -1;
    }

    void EnterQuestScreen(bool isMask, Screen_QuestMapScript.Param param)
    {
        if (IsCurrent(ScreenType.SCREEN_QUEST))
            return;
        WindowManager.HideAllWindow();
        QuestMapModel.Instance.SetCurQuestMapState(param.QuestMapState);
        Switch(ScreenType.SCREEN_QUEST, param, isMask);
    }

    bool EnterMap(int season, int screen, bool isMask, int chapterId, bool isEffect, bool isHideAllWindow)
    {
        SaveSeason(season);
        if (ScreenManager.CurrentScreen == screen)
            return false;
        if (isHideAllWindow)
            WindowManager.HideAllWindow();
        var state = chapterId < 1 ? WorldMapState.WorldMap : WorldMapState.ChapterLevel;
        WorldMapModel.Instance.SetWorldMapState(state);
        Switch(screen, new WorldMapParam(state, chapterId, isEffect), isMask);
        return true;
    }

    void Switch(int screen, object? data, bool isMask)
    {
        ChangeToScreen = screen;
        if (!isMask)
        {
            ScreenManager.ShowScreen(screen, data);
            return;
        }
        var cover = BlackTransitionsManager.Instance;
        if (cover.State is TransitionsState.Open or TransitionsState.Hiding)
            RunTimer.Instance.StartRoutine(SwitchWhenUncovered(screen, data));
        else
            cover.ShowBlack(() => RunTimer.Instance.StartRoutine(SwitchBehindCover(screen, data)), CoverSeconds, CoverOrder);
    }

    /// <summary>The main display lies over the cover and takes taps while that lifts from the last switch.</summary>
    IEnumerator SwitchWhenUncovered(int screen, object? data)
    {
        yield return Wait.Until(static () => BlackTransitionsManager.Instance.State is TransitionsState.None or TransitionsState.Showing);
        Switch(screen, data, isMask: true);
    }

    /// <summary>Nobody else lifts the cover: it goes once the screen is there, or has turned out not to come.</summary>
    static IEnumerator SwitchBehindCover(int screen, object? data)
    {
        EventHelper.Instance.Do(() => ScreenManager.ShowScreen(screen, data));
        yield return Wait.Until(() => ScreenManager.IsOpen(screen) || !ScreenManager.IsActive(screen));
        BlackTransitionsManager.Instance.HideBlack(null, UncoverDelay, UncoverSeconds);
    }
}
