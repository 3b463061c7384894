using System.Collections;

/// <summary>The levels of a chapter, along their road over the zoomed map.</summary>
public class Window_ChapterInfoScript : BoundWindow
{
    /// <summary>Until then the map is still on its way.</summary>
    const float ShowDelay = 0.43f;

    /// <summary>By then the cover has half lifted.</summary>
    const float UncoverDelay = 0.15f;
    const float PopSeconds = 0.1f;
    const float PopFrom = 0.97f;

    /// <summary>In steps between two dots, so that the road begins out of sight.</summary>
    const float StretchBelow = 8;

    /// <param name="IsEffect">The levels wait for the zoom, and pop up.</param>
    public readonly record struct Param(ChapterInfo ChapterInfo, bool IsEffect);

    static readonly Vector2 tipAbove = new(0, 0.7f);

    readonly List<ChapterLevelItemScript> items = [];
    Transform Rect_Level = null!;
    Transform content = null!;
    GameButton GameButton_BackMap = null!;

    Param param => DataAs<Param>();

    public static void Open(Param param) => WindowManager.ShowWindow(WindowType.Window_ChapterInfo, param);

    public override void OnBack() => OnBackMapClick();

    protected override void bindingData()
    {
        Rect_Level = Bind<Transform>("Scroll View");
        content = Bind<Transform>("Scroll View/Content");
        GameButton_BackMap = BindButton("GameButton_BackMap", OnBackMapClick);
        Bind<GameButton>("Rect_Bottom/Coins").Explains("item_name_6001", "item_text_6001", tipAbove);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Add(ApplicationCMD.ChapterLevel_RefreshBox, UpdateData);
        WhileOpen.AtEnd(ChapterLevelItemScript.WithdrawGuideTargets);
        GameButton_BackMap.SceneObject.SetActive(GuideManager.Instance is not { IsGuide: true, Id: <= GuideId.Guide_20001 });
    }

    protected override void OnLaterOpen()
    {
        base.OnLaterOpen();
        DriftScreenBottomHelper.Fit(ViewRoot!);
    }

    protected override void initUI()
    {
        var chapter = param.ChapterInfo;
        Rect_Level.LocalScale = new(chapter.ConfChapterList.scale);
        Bind<Text>("Rect_Top/Text_ChapterNum").Content = chapter.NumName;
        Bind<Text>("Rect_Top/Text_ChapterName").Content = chapter.Name;
        Bind<Text>("Rect_Bottom/Coins/Text").Content = $"{chapter.CurCoin}/{chapter.MaxCoin}";
        Bind<Image>("Rect_Bottom/Bar/Fill").FillAmount = chapter.CurCoin / (float)Math.Max(1, chapter.MaxCoin);
        UpdateData();
        SetEffect();
    }

    void UpdateData()
    {
        var levels = param.ChapterInfo.GetNomalLevelInfoList();
        while (items.Count < levels.Count)
        {
            items.Add(UITemplate.Add<ChapterLevelItemScript>("WorldMap/ChapterLevelItem", content));
            // Just above the road: the dots that lead on from a level begin below its marker.
            items[^1].Transform.SiblingIndex = 1;
        }
        foreach (var (index, item) in items.Index())
        {
            item.SceneObject.SetActive(index < levels.Count);
            if (index < levels.Count)
                item.SetData(levels[index], isLast: index == levels.Count - 1, param with { IsEffect = false });
        }
        if (levels.Count > 0)
            LayRoad(levels);
    }

    /// <summary>Through the dots that lead to each level, and from below the screen to the first one.</summary>
    void LayRoad(List<LevelInfo> levels)
    {
        Vector2[] way =
        [
            levels[0].PointPos1 + StretchBelow * (levels[0].PointPos1 - levels[0].PointPos2),
            .. levels.SelectMany(static level => new[] { level.PointPos1, level.PointPos2, level.PointPos3, level.Pos }),
        ];
        foreach (var layer in content.Bind<Transform>("Road").Children)
            layer.GetComponent<WindingRoad>()!.Lead(way);
    }

    void SetEffect()
    {
        Tween.StopOf(content);
        content.LocalScale = Vector3.One;
        var isLate = param.IsEffect || BlackTransitionsManager.Instance.State == TransitionsState.Open;
        content.SceneObject.SetActive(!isLate);
        if (isLate)
            StartRoutine(PopUp());
    }

    /// <summary>The black cover of a change of screens lies over the map, but not over the road, which would hang in the dark.</summary>
    IEnumerator PopUp()
    {
        yield return Wait.Until(static () => BlackTransitionsManager.Instance.State != TransitionsState.Open);
        new Tween(PopSeconds, share => content.LocalScale = new(float.Lerp(PopFrom, 1, share)), content)
            .SetDelay(param.IsEffect ? ShowDelay : UncoverDelay)
            .OnStart(() => content.SceneObject.SetActive(true));
    }

    void OnBackMapClick()
    {
        closeUI();
        NotificationManager.Instance.Notify(ApplicationCMD.JumpChapterToMap);
    }
}
