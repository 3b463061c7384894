/// <summary>The banner over the tasks: heroes who have something to say, and more as tasks get done.</summary>
public class ChapterMissionTop : Component
{
    public HeroDisplayHandle heroDisplayTemplate = null!;
    public Text chapterNumText = null!;
    public Text chapterName = null!;
    public Transform chapterBg = null!;
    public Transform heroSkeletonParent = null!;
    public Transform bubbleBg = null!;
    public Text bubbleText = null!;
    public GameButton leftArrowBtn = null!;
    public GameButton rightArrowBtn = null!;

    readonly List<HeroDisplayHandle> _heroDisplayHandles = [];
    /// <summary>
    /// The stage on show, from which the arrows count. SetTop must have found one before an arrow
    /// is tapped.
    /// </summary>
    ConfChapterInfo _confChapterInfo = null!;

    /// <summary>The latest stage that so many finished tasks reach.</summary>
    public static ConfChapterInfo? GetConfChapterInfo(int chapter, int completed) =>
        ConfChapterInfo.array.Where(row => row.chapter == chapter && row.taskFinshNum <= completed).MaxBy(static row => row.taskFinshNum);

    /// <summary>
    /// Going left asks for one task fewer, so that the stage doesn't find itself. With stages at 0,
    /// 3 and 6 tasks, left of 3 looks up to 2 and finds 0, and right of 3 takes the smallest above
    /// it, 6. Left of 0 finds nothing and gives null. Going right isn't limited by the tasks done,
    /// so later stages can be looked at early.
    /// </summary>
    public static ConfChapterInfo? NextTo(ConfChapterInfo stage, bool left) =>
        left
            ? GetConfChapterInfo(stage.chapter, stage.taskFinshNum - 1)
            : ConfChapterInfo
                .array.Where(row => row.chapter == stage.chapter && row.taskFinshNum > stage.taskFinshNum)
                .MinBy(static row => row.taskFinshNum);

    public void SetData(int chapter, int completed)
    {
        chapterNumText.Content = $"{chapter}";
        SetTop(GetConfChapterInfo(chapter, completed));
    }

    protected override void OnCreate()
    {
        leftArrowBtn.onEnableClick.Add(() => SetTop(NextTo(_confChapterInfo, left: true)));
        rightArrowBtn.onEnableClick.Add(() => SetTop(NextTo(_confChapterInfo, left: false)));
    }

    /// <summary>
    /// Null leaves the banner's stage as it was. Otherwise everything is redrawn from the row,
    /// including the arrows, which show only where NextTo finds a stage.
    /// </summary>
    void SetTop(ConfChapterInfo? stage)
    {
        if (stage == null)
            return;
        _confChapterInfo = stage;
        chapterName.SetI18N(stage.chapterName);
        chapterBg.LocalScale = new(stage.backPngScale);
        // Pivot and both anchors share one point, so the position set next is an offset from the
        // same relative height in the parent.
        chapterBg.Pivot = chapterBg.AnchorMin = chapterBg.AnchorMax = new(0.5f, stage.backPngPivot);
        chapterBg.AnchoredPosition = new(stage.backPngXPos, stage.backPngYpos);
        SetBubble(stage);
        SetHeroes(stage);
        leftArrowBtn.SceneObject.SetActive(NextTo(stage, left: true) != null);
        rightArrowBtn.SceneObject.SetActive(NextTo(stage, left: false) != null);
    }

    /// <summary>
    /// The first number of bubbleType flips the bubble upside down if it is 1, the second flips it
    /// sideways if it is 4. So [1, 4] flips both ways, [2, 4] only sideways, and an empty list not
    /// at all.
    /// </summary>
    void SetBubble(ConfChapterInfo stage)
    {
        bubbleBg.SceneObject.SetActive(!string.IsNullOrEmpty(stage.bubbleText));
        if (!bubbleBg.SceneObject.ActiveSelf)
            return;
        bubbleBg.Size = new(stage.bubbleWidth, stage.bubbleHeight);
        bubbleBg.AnchoredPosition = new(stage.bubbleXPos, stage.bubbleYPos);
        bubbleText.SetI18N(stage.bubbleText);
        // The words lie in the bubble, so that flipping both leaves them readable.
        bubbleBg.LocalScale = bubbleText.Transform.LocalScale = new(
            stage.bubbleType is [_, 4, ..] ? -1 : 1,
            stage.bubbleType is [1, ..] ? -1 : 1,
            1
        );
    }

    void SetHeroes(ConfChapterInfo stage)
    {
        // Figures are only ever added; a stage with fewer heroes hides the rest for later use.
        while (_heroDisplayHandles.Count < stage.heroImg.Length)
            _heroDisplayHandles.Add(heroDisplayTemplate.SceneObject.Copy(heroSkeletonParent).GetComponent<HeroDisplayHandle>()!);
        foreach (var (i, figure) in _heroDisplayHandles.Index())
        {
            figure.SceneObject.SetActive(i < stage.heroImg.Length);
            if (i >= stage.heroImg.Length)
                continue;
            if (ConfHero.Get(stage.heroImg[i]) is { } hero)
                figure.SetData(hero);
            else
                LogHub.Error($"confHero is null:{stage.heroImg[i]}");
            // The columns for position, scale and mirroring run parallel to heroImg, so each needs
            // an entry for every hero or the index throws.
            figure.Transform.AnchoredPosition = new(stage.xPos[i], stage.yPos[i]);
            // Mirroring turns only the width: scale 0.8 with isMirror 1 gives -0.8, 0.8, 0.8.
            figure.Transform.LocalScale = stage.scale[i] * new Vector3(stage.isMirror[i] == 1 ? -1 : 1, 1, 1);
        }
    }
}
