/// <summary>
/// Chooses the level of mines in little room: a button that unfolds the levels one from under the other. Its host has the children
/// of the template "MineListLvSelector".
/// </summary>
public class MineListLvAnim
{
    /// <summary>
    /// Levels stack downwards from 0: level 1 stands at 0, level 3 at -200.
    /// </summary>
    const float Step = -100;

    /// <summary>So many levels show at once; the others slide out from under them.</summary>
    const int FirstShown = 2;

    readonly MineListLvAnimParam animParam = new();
    readonly Dictionary<int, MineListLvItem> lvItemDict = [];
    GameButton GameButton_Level = null!;
    SceneObject levelListGroupGo = null!;
    Transform levelListLvItemParent = null!;
    Tween? currentTweener;
    /// <summary>
    /// The level whose item slides now. ShowItems shows the items up to it and hides those beyond.
    /// </summary>
    int curPlayItemLv;

    /// <summary>No level can be tapped while any selector moves.</summary>
    public static bool isPlaying { get; private set; }

    static int MaxLevel => MineBattleModel.Instance.maxMineLv;

    public void Init(Transform root)
    {
        GameButton_Level = root.Bind<GameButton>("Rect_Sort/GameButton_Lv");
        levelListGroupGo = root.Bind<SceneObject>("Rect_Sort/LevelListGroup");
        levelListLvItemParent = root.Bind<Transform>("Rect_Sort/LevelListGroup/ItemParent");
    }

    public void OnOpen()
    {
        GameButton_Level.onEnableClick.Add(OnLevelClick);
        UpdateMineLevelList();
        ShowFolded(true);
        // From this guide step on, the selector unfolds by itself. It must already be built and
        // folded by then, as OnLevelClick animates the items in lvItemDict.
        if (GuideManager.Instance.Id >= GuideId.Guide_1120002)
            OnLevelClick();
    }

    /// <summary>
    /// Undoes the subscription made in OnOpen; without it, opening again would run OnLevelClick
    /// twice for a tap.
    /// </summary>
    public void OnClose() => GameButton_Level.onEnableClick.Remove(OnLevelClick);

    static float GetItemPosY(int level) => (level - 1) * Step;

    void UpdateMineLevelList()
    {
        // The slide writes to an item's transform, so it has to stop before the items are cleared
        // away.
        currentTweener?.Stop();
        EngineUtil.ClearChildrenImmediate(levelListLvItemParent);
        lvItemDict.Clear();
        for (var level = 1; level <= MaxLevel; level++)
        {
            var item = lvItemDict[level] = MineListLvItem.GetItem(levelListLvItemParent);
            item.Init(level, HideLevelGroup);
            item.Transform.LocalPosition = new(0, GetItemPosY(level), 0);
            // Each slides out from under the one before.
            item.Transform.SiblingIndex = 0;
        }
    }

    /// <summary>
    /// Also ends the animation by resetting isPlaying. The button's label is read from curMineLv
    /// here, so a newly chosen level appears once the list has folded.
    /// </summary>
    void ShowFolded(bool isFolded)
    {
        isPlaying = false;
        GameButton_Level.Transform.Bind<Text>("Text").SetI18N("minewar_mining_area_name", MineBattleModel.Instance.curMineLv);
        GameButton_Level.SceneObject.SetActive(isFolded);
        levelListGroupGo.SetActive(!isFolded);
    }

    void OnLevelClick()
    {
        WindowManager.HideWindow(WindowType.Window_MineOperate);
        if (isPlaying)
            return;
        ShowFolded(false);
        Begin(FirstShown);
        OpenAnim();
    }

    void HideLevelGroup()
    {
        // During a slide, folding starts from the item that was moving. After a full unfolding
        // curPlayItemLv is one past the last level and has no item, so MaxLevel is used instead.
        Begin(isPlaying ? curPlayItemLv : MaxLevel);
        CloseAnim();
    }

    void Begin(int level)
    {
        isPlaying = true;
        curPlayItemLv = level;
        currentTweener?.Stop();
    }

    /// <summary>
    /// Unfolds one item per call and is called again by Slide. With three levels, item 2 goes from
    /// 0 to -100, then item 3 from -100 to -200; at 4 there is no item and the animation ends. With
    /// a single level it ends at once.
    /// </summary>
    void OpenAnim()
    {
        ShowItems();
        if (lvItemDict.ContainsKey(curPlayItemLv))
            Slide(curPlayItemLv - 1, curPlayItemLv, next: curPlayItemLv + 1, OpenAnim);
        else
            isPlaying = false;
    }

    /// <summary>
    /// Folds from the last level up. With three levels, item 3 goes from -200 to -100 and is then
    /// hidden; at 2 the loop stops and the whole list gives way to the button.
    /// </summary>
    void CloseAnim()
    {
        ShowItems();
        if (curPlayItemLv > FirstShown && lvItemDict.ContainsKey(curPlayItemLv))
            Slide(curPlayItemLv, curPlayItemLv - 1, next: curPlayItemLv - 1, CloseAnim);
        else
            ShowFolded(true);
    }

    void ShowItems()
    {
        foreach (var (level, item) in lvItemDict)
        {
            item.SceneObject.SetActive(level <= curPlayItemLv);
            item.RefreshItem();
        }
    }

    /// <summary>Moves the current item from the place of one level to that of another.</summary>
    void Slide(int from, int to, int next, Action then)
    {
        var item = lvItemDict[curPlayItemLv].Transform;
        // Puts the item at its start before the tween's first step, since an earlier fold may have
        // left it elsewhere.
        Place(0);
        currentTweener = new Tween(animParam.AnimPlayTime, Place, item)
            .SetEase(animParam.AnimPlayEase)
            .OnEnd(() =>
            {
                // The next level must be set before the callback, which reads it to pick its item.
                curPlayItemLv = next;
                then();
            });

        void Place(float share) => item.LocalPosition = new(0, float.Lerp(GetItemPosY(from), GetItemPosY(to), share), 0);
    }
}
