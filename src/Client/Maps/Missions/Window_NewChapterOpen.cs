/// <summary>Announces the next chapter of the story. For its first second it takes no tap.</summary>
public class Window_NewChapterOpen : BoundWindow
{
    /// <summary>
    /// While this is false, CloseUI ignores both the back key and taps on the background.
    /// </summary>
    bool _canClose;

    public override bool IsAutoClose => false;

    public override void OnBack() => CloseUI();

    protected override void bindingData() => BindButton("GameButton_BlackBg", CloseUI);

    protected override void initUI()
    {
        // Reset on each run, before the timer of one second is started, so that an earlier opening
        // doesn't leave the window closable at once.
        _canClose = false;
        SetTimeout(() => _canClose = true, 1);
        if (ChapterMissionModel.Instance.ChapterInfo is not { } chapter)
        {
            // The flag has to be set before the call, as CloseUI would otherwise return and leave
            // an empty window standing.
            _canClose = true;
            CloseUI();
            return;
        }
        Bind<Text>("AniObj/iconGroup/TitleText").Content = $"{chapter.chapterId}";
        Bind<Text>("AniObj/panelGroup/DescText").Content = ConfChapterInfo.Get(chapter.chapterId) is { } story
            ? TextOf(story.chapterName)
            : "";
        ShowPlace(chapter.chapterId);
        ShowGains(chapter);
    }

    /// <summary>The battlefield of the chapter's first level, with those who will fight there.</summary>
    void ShowPlace(int chapter)
    {
        // Find takes the first matching row in table order. If the chapter has no level, the
        // battlefield is looked up with 0.
        var level = ConfLevelInfo.array.Find(level => level.chapter == chapter);
        Bind<BattleBackdrop>("Backdrop").Show(ConfBattleMap.Get(level?.battlefield ?? 0));
        Bind<ResultStage>("AniObj/Panel/Stage").Show("victory", Cheerers.OfOwnTeam, []);
    }

    void ShowGains(SCSyncChapterInfo chapter)
    {
        Bind<Text>("AniObj/panelGroup/Tasks").SetI18N("chapter_gains", chapter.chapterTaskInfos.Count);
        if (ConfChapterReward.Get(chapter.chapterId) is { } reward)
            AwardForMission.ShowAll(Bind<Transform>("AniObj/panelGroup/Rect_Rewards"), DropHelper.GetReqBaseDatas(reward.dropId));
    }

    void CloseUI()
    {
        if (!_canClose)
            return;
        // A level-up that was held back is shown before this window is hidden, and only once
        // closing is allowed.
        ChapterMissionModel.ShowPendingLevelUp();
        WindowManager.HideWindow(Id, dispose: true);
    }
}
