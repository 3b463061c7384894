/// <summary>Announces the next chapter of the story. For its first second it takes no tap.</summary>
public class Window_NewChapterOpen : BoundWindow
{
    bool _canClose;

    public override bool IsAutoClose => false;

    public override void OnBack() => CloseUI();

    protected override void bindingData() => BindButton("GameButton_BlackBg", CloseUI);

    protected override void initUI()
    {
        _canClose = false;
        SetTimeout(() => _canClose = true, 1);
        if (ChapterMissionModel.Instance.ChapterInfo is not { } chapter)
        {
            _canClose = true;
            CloseUI();
            return;
        }
        Bind<Text>("AniObj/iconGroup/TitleText").Content = $"{chapter.chapterId}";
        Bind<Text>("AniObj/panelGroup/DescText").Content = ConfChapterInfo.Get(chapter.chapterId) is { } story
            ? TextOf(story.chapterName)
            : "";
    }

    void CloseUI()
    {
        if (!_canClose)
            return;
        ChapterMissionModel.ShowPendingLevelUp();
        WindowManager.HideWindow(Id, dispose: true);
    }
}
