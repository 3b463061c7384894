/// <summary>The first season's map. The way home lies on it, too.</summary>
public class Screen_WorldMapScript() : WorldMapScreen(Season.S1)
{
    const int UsualChapters = 23;

    protected override int m_MapListCount => ConfConstants.Int("S1_CHAPTER_SUM", UsualChapters);

    protected override string ChapterTemplate => "WorldMap/FirstMapChapterItem";

    protected override Vector2? FocusPoint
    {
        get => Model.CurWorldMapPoint;
        set => Model.SetWorldMapPoint(value);
    }

    protected override void OnInit()
    {
        // Has to come first: the base adds the chapters, and the titan's new index below must
        // count them.
        base.OnInit();
        // ChapterItem0 is the way home and no chapter, so it gets a handler of its own.
        Bind<PolygonButton>("Rect_MapRoot/Rect_MapList/ChapterItem0/ImageButton").onClick = static _ => OnClickChapterItem();
        // The titan stands before the chapters, which were added behind it.
        var titan = Bind<Transform>("Rect_MapRoot/Rect_MapList/BossItem");
        titan.SiblingIndex = titan.Parent!.ChildCount - 1;
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // Moving the map by the opposite of the titan's position brings the titan to the centre.
        // The position is in unscaled map units, hence the factor: at a scale of 2, a titan at
        // (300, -100) needs (-600, 200).
        WhileOpen.Add(ApplicationCMD.WorldMapMoveToTitan, () =>
            MoveTo(-Bind<Transform>("Rect_MapRoot/Rect_MapList/BossItem").AnchoredPosition * Rect_MapRoot.LocalScale.X)
        );
    }

    protected override void OnClose()
    {
        ObjectDictionary.DetainIcon(IconType.WorldMap);
        base.OnClose();
    }

    protected override void EnterMapChapter(ChapterInfo chapter, bool isEffect)
    {
        // Puts out the effect on each chapter, so that none left from an earlier choice stays lit.
        foreach (var item in WorldMapChapterItems.Cast<WorldMapChapterItem>())
            item.Rect_Effect.SetActive(false);
        base.EnterMapChapter(chapter, isEffect);
    }

    protected override void SetChapterAlpha(float value, bool play, float duration)
    {
        base.SetChapterAlpha(value, play, duration);
        // The way home doesn't fade: it shows at exactly 1 and is gone at any lower value, while
        // the titan and its button take the value itself.
        Bind<SceneObject>("Rect_MapRoot/Rect_MapList/ChapterItem0").SetActive(value == 1);
        Bind<AllianceTitanBossItemScript>("Rect_MapRoot/Rect_MapList/BossItem").CrossFadeAlpha(value);
        Bind<AllianceTitanBossItemButtonScript>("Rect_View/BossItemButton").CrossFadeAlpha(value, play, duration);
    }

    static void OnClickChapterItem()
    {
        SoundManager.Instance.PlaySound(SoundType.MUSIC_Click);
        NotificationManager.Instance.Notify(ApplicationCMD.OPEN_HOME_SCHOOL);
    }
}
