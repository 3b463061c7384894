/// <summary>A level in its chapter: the dots that lead to it, its marker, its boss, and at the chapter's end the box.</summary>
public class ChapterLevelItemScript : Component
{
    /// <summary>
    /// The level whose attack button can start a guide instead of opening the level's window; see
    /// CheckArmySummonAccwiz.
    /// </summary>
    const int TroopLessonLevel = 10203;
    const float OpenLevelScale = 1.1f;
    const float BossScale = 0.8f;

    /// <summary>
    /// The guide that points at the attack button of each of these levels. SetData registers the
    /// button, and WithdrawGuideTargets takes all of them back when the chapter's window closes.
    /// </summary>
    static readonly Dictionary<int, int> guideOfLevel = new()
    {
        [10101] = GuideId.Guide_180001,
        [10102] = GuideId.Guide_230001,
        [10103] = GuideId.Guide_290001,
        [10104] = GuideId.Guide_330002,
        [10105] = GuideId.Guide_370002,
        [TroopLessonLevel] = GuideId.Guide_1051007,
    };

    public ChapterPointItemScript Rect_Points = null!;
    public Transform Rect_State = null!;
    public Transform Rect_ModelParent = null!;
    public GameButton GameButton_Atk = null!;
    public SceneObject Rect_Unlock = null!;
    public SceneObject Rect_Working = null!;
    public GameButton Rect_Lock = null!;
    public Image Image_Skill = null!;

    public Text Text_Level = null!;
    public SceneObject Rect_Coin = null!;
    public Text Text_Coin = null!;
    public Transform Rect_Box = null!;
    public GameButton GameButton_BoxLock = null!;
    public GameButton GameButton_BoxUnlock = null!;

    /// <summary>What the chapter's window comes back with.</summary>
    Window_ChapterInfoScript.Param m_Data;
    /// <summary>
    /// The number of the latest call to SetBoss. A load that comes back with an older number is
    /// dropped, so an item given another level doesn't show the boss of its earlier one.
    /// </summary>
    int bossRequest;

    public LevelInfo LevelInfo { get; private set; } = null!;

    ChapterInfo Chapter => m_Data.ChapterInfo;

    public static void WithdrawGuideTargets()
    {
        foreach (var guide in guideOfLevel.Values)
            GuideManager.Instance.Remove(guide);
    }

    /// <summary>
    /// Runs again on the same item, since the chapter's window reuses its items and refreshes them
    /// when a box changes. Each part must therefore undo what the last level left. LevelInfo and
    /// m_Data are set first, because the helpers below read them.
    /// </summary>
    public void SetData(LevelInfo level, bool isLast, Window_ChapterInfoScript.Param data)
    {
        LevelInfo = level;
        m_Data = data;
        var state = level.LevelState;
        Rect_State.AnchoredPosition = level.Pos;
        Rect_State.LocalScale = new(state == LevelState.Unlock ? OpenLevelScale : 1);
        Text_Level.Content = level.LevelType == LevelType.Pvp ? "" : $"{level.Index}";
        var (coins, maxCoins) = Chapter.GetLevelCoinNum(level.Index);
        // A level that has no coins to earn hides the counter instead of showing 0/0.
        Rect_Coin.SetActive(maxCoins > 0);
        Text_Coin.Content = $"{coins}/{maxCoins}";
        GameButton_Atk.SceneObject.SetActive(state != LevelState.Lock);
        SetSkill(level.ConfLevelInfo.battleSkill);
        Rect_Points.SetData(level);
        SetLevelState();
        SetBox(isLast);
        SetBoss();
        if (guideOfLevel.TryGetValue(level.Id, out var guide))
            GuideManager.Instance.Add(guide, GameButton_Atk.Transform);
    }

    protected override void OnCreate()
    {
        GameButton_Atk.onEnableClick.Add(OnAtkClick);
        Rect_Lock.onEnableClick.Add(static () => Dialogs.Toast("level_locked"));
        GameButton_BoxLock.onEnableClick.Add(() => OpenBox(canGet: false));
        GameButton_BoxUnlock.onEnableClick.Add(() => OpenBox(canGet: true));
    }

    /// <summary>
    /// True only if the guide has been started, in which case OnAtkClick opens no window. SetAccwiz
    /// stands last because it acts: it is reached only for the lesson's level, with no guide
    /// running and that level being the player's current one.
    /// </summary>
    static bool CheckArmySummonAccwiz(int levelId) =>
        levelId == TroopLessonLevel
        && !GuideManager.Instance.IsGuide
        && WorldMapModel.Instance.CurLevelId == levelId
        && GuideManager.Instance.SetAccwiz(GuideId.Guide_1051001);

    void SetSkill(int skillId)
    {
        // An id below 1 means no skill and hides the icon. An id of 1 or more without a row shows
        // the icon with the sprite it had.
        Image_Skill.SceneObject.SetActive(skillId >= 1);
        if (ConfSkill.Get(skillId) is { } skill)
            Image_Skill.SetSprite(IconType.Buff, skill.icon);
    }

    /// <summary>Each state has a marker with one child for each type of level.</summary>
    void SetLevelState()
    {
        var state = LevelInfo.LevelState;

        Text_Level.Color = state == LevelState.Unlock ? Color.Parse("#3A1B12") : Color.Parse("#FFF3DC");
        foreach (
            var (marker, its) in new[]
            {
                (Rect_Unlock, LevelState.Pass),
                (Rect_Working, LevelState.Unlock),
                (Rect_Lock.SceneObject, LevelState.Lock),
            }
        )
        {
            marker.SetActive(state == its);
            // The children are matched by name with the values of LevelType, so renaming either
            // one alone leaves the marker empty for that type.
            foreach (var variant in marker.Transform.Bind<Transform>("Types").Children)
                variant.SceneObject.SetActive(variant.Name == LevelInfo.LevelType.ToString());
        }
    }

    /// <summary>
    /// Shows the box at the last level only, if the chapter has one that hasn't been received. The
    /// move to the other side keeps the distance, so repeating it does no harm: from an X of 90, a
    /// bossPosX of 50 gives -90, and one of -50 gives 90.
    /// </summary>
    void SetBox(bool isLast)
    {
        Rect_Box.SceneObject.SetActive(
            isLast && Chapter.ConfChapterList.chapterBoxUnlock > 0 && Chapter.ChapterBoxState != ChapterBoxState.Receive
        );
        var isPassed = LevelInfo.LevelState == LevelState.Pass;
        GameButton_BoxLock.SceneObject.SetActive(!isPassed);
        GameButton_BoxUnlock.SceneObject.SetActive(isPassed);
        // A boss has the box on his other side.
        Rect_Box.AnchoredPosition = Rect_Box.AnchoredPosition with
        {
            X = float.CopySign(Rect_Box.AnchoredPosition.X, -LevelInfo.ConfLevelInfo.bossPosX),
        };
    }

    void SetBoss()
    {
        var row = LevelInfo.ConfLevelInfo;
        var request = ++bossRequest;
        // Clearing and counting come before the return, so that an item reused for a level without
        // a boss loses the old model and ignores a load still under way.
        EngineUtil.ClearChildrenImmediate(Rect_ModelParent);
        if (LevelInfo.LevelType != LevelType.Boss || string.IsNullOrEmpty(row.bossAnimation))
            return;
        Rect_ModelParent.AnchoredPosition = new(row.bossPosX, row.bossPosY);
        AssetManager.Instance.LoadOneAssetItemAsync<SceneObject>(row.bossAnimation, AssetType.Skeleton, loaded =>
        {
            // The load can end after the item is destroyed, after a later SetBoss, or without a
            // usable object. In each case nothing is copied.
            if (this == null || request != bossRequest || loaded.Obj is not SceneObject template)
                return;
            var boss = template.Copy(Rect_ModelParent).Transform;
            // bossSize is a percentage: 100 gives a scale of 0.8, and 150 gives 1.5 * 0.8 = 1.2.
            boss.LocalScale = new(row.bossSize / 100f * BossScale);
            boss.LocalPosition = Vector3.Zero;
        });
    }

    /// <summary>
    /// An outpost goes its own way whatever the guide is doing. During the two guides named here
    /// the tap only moves the guide on, and no window opens. Otherwise the level's window opens,
    /// unless the tap has just started the troop guide.
    /// </summary>
    void OnAtkClick()
    {
        var guide = GuideManager.Instance;
        if (LevelInfo.LevelType == LevelType.Pvp)
            OpenOutpost();
        else if (guide.Id is GuideId.Guide_180001 or GuideId.Guide_230001)
            guide.Next();
        else if (!CheckArmySummonAccwiz(LevelInfo.Id))
        {
            Window_LevelInfoScript.Open(LevelInfo.Id);
            if (guide.IsGuide)
                guide.Next();
        }
    }

    /// <summary>
    /// Leaves StagePvpFrom at its default, Stage, so an outpost not yet won begins with a search
    /// for an opponent.
    /// </summary>
    void OpenOutpost()
    {
        if (WatchtowerModel.WatchtowerValid)
            GoOn(
                WindowType.WINDOW_STAGEPVP,
                new Window_StagePvpScript.Param
                {
                    levelInfo = LevelInfo.ConfLevelInfo,
                    isComplete = LevelInfo.LevelState == LevelState.Pass,
                }
            );
        else
            WatchtowerModel.TellMissing("outpost_unlock_title_001", "outpost_unlock_desc_001");
    }

    void OpenBox(bool canGet) =>
        GoOn(WindowType.Window_ChapterBox, new Window_ChapterBoxScript.Param { chapterInfo = Chapter, canGet = canGet });

    /// <summary>
    /// Passes m_Data along for the chapter's window to come back with. Its IsEffect is false, so on
    /// the return the levels don't wait for the zoom.
    /// </summary>
    void GoOn(int window, object data) => WindowMemoryManager.ShowWindow(WindowType.Window_ChapterInfo, m_Data, window, data);
}
