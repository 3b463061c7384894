/// <summary>The rows of a won level. They come one by one, the rare ones with a pause, unless the player skips the show.</summary>
public class VictoryRewards : Component
{
    const float TokenPause = 0.3f;
    const float RowPause = 0.5f;
    const float ScrollSeconds = 0.5f;

    public Transform Rect_LayoutToken = null!;
    public SceneObject Rect_Items = null!;
    public ScrollRect Scroll_Items = null!;
    public SceneObject Rect_HeroAndTroop = null!;
    public ScrollRect Scroll_Heros = null!;

    /// <summary>Covers the rows while they come.</summary>
    public GameButton GameButton_EffectBg = null!;

    /// <summary>
    /// Null until Present. Both iterators read it as they run, so it is set before they start.
    /// </summary>
    LevelRewards? rewards;

    public IEnumerable<TokenForBattleResult> Tokens => Rect_LayoutToken.SceneObject.GetComponentsBelow<TokenForBattleResult>();

    public void Present(LevelRewards won)
    {
        rewards = won;
        Clear();
        Rect_LayoutToken.SceneObject.SetActive(won.Tokens.Count > 0);
        Rect_Items.SetActive(won.Items.Count > 0);
        Rect_HeroAndTroop.SetActive(won.Recruits > 0);
        GameButton_EffectBg.SceneObject.SetActive(true);
        // The two routines run side by side: tokens fill their list while items, and after them
        // recruits, fill theirs.
        StartRoutine(initVicToryTok(isPresented: true).GetEnumerator());
        StartRoutine(initItems(isPresented: true).GetEnumerator());
    }

    /// <summary>Shows at once what is still to come.</summary>
    public void closeEffect()
    {
        // An active cover is also the mark that the show is unfinished. Without it, or before
        // Present, there is nothing to do, so the window can call this on every close.
        if (rewards == null || !GameButton_EffectBg.SceneObject.ActiveSelf)
            return;
        // The rows already shown go too, because fresh iterators begin again at the first reward
        // and would double them.
        Clear();
        GameButton_EffectBg.SceneObject.SetActive(false);
        // Running through the iterators without heeding their waits builds all rows before this
        // call returns.
        foreach (var _ in initVicToryTok(isPresented: false).Concat(initItems(isPresented: false))) { }
    }

    protected override void OnCreate() => GameButton_EffectBg.onEnableClick.Add(closeEffect);

    /// <summary>Brings the newest row of a list into view.</summary>
    /// <param name="rows">How many there will be.</param>
    static void Reveal(ResultRow row, int rows, ScrollRect list, int sound, bool isPresented)
    {
        var content = list.Content!;
        if (content.ChildCount == 1)
            PutInMiddle(rows, row.Transform, list.Transform.Size.X);
        // The content's size takes in the new row only after a rebuild, and the scroll target
        // below depends on it.
        Layout.Rebuild(content);
        // A list 600 wide with 900 of content moves to -300, which brings the last row into view;
        // content that fits stays at 0.
        var end = new Vector2(Math.Min(list.Transform.Size.X - content.Size.X, 0), 0);
        Tween.StopOf(content);
        if (!isPresented)
        {
            content.AnchoredPosition = Vector2.Zero;
            return;
        }
        row.StartAnimation();
        SoundManager.Instance.PlaySound(sound);
        content.MoveTo(end, ScrollSeconds).SetEase(Ease.OutQuad);
    }

    /// <summary>Few rows leave as much room before them as behind them, from the first one on.</summary>
    static void PutInMiddle(int rows, Transform first, float width)
    {
        var layout = first.Parent!.GetComponent<RowLayout>()!;
        // Counts the rows still to come, each taken to be as wide as the first, so that early rows
        // don't shift later. Width 1000 with 3 rows of 200 and a spacing of 20 leaves 360, so 180
        // goes before them. When the rows don't fit, the right padding is used on the left as
        // well.
        var room = width - rows * first.Size.X - (rows - 1) * layout.Spacing;
        layout.Padding = layout.Padding with { Left = MathF.Max(room / 2, layout.Padding.Right) };
    }

    void Clear()
    {
        // A routine left running would go on adding its rows to the emptied lists.
        StopAllRoutines();
        foreach (var list in new[] { Rect_LayoutToken, Scroll_Items.Content!, Scroll_Heros.Content! })
            EngineUtil.ClearChildrenImmediate(list);
    }

    IEnumerable<Wait> initVicToryTok(bool isPresented)
    {
        foreach (var token in rewards!.Tokens)
        {
            yield return Wait.Seconds(TokenPause);
            var row = TokenForBattleResult.GetTokenItem(Rect_LayoutToken);
            PutInMiddle(rewards.Tokens.Count, row.Transform, Rect_LayoutToken.Size.X);
            row.InitUI(token.IconName, token.NeedNum, isPresented);
        }
    }

    IEnumerable<Wait> initItems(bool isPresented)
    {
        // The extra time the latest row's stars ask for. It holds back the row after it, so the
        // first one waits only RowPause.
        var pause = 0f;
        foreach (var item in rewards!.Items)
        {
            yield return Wait.Seconds(RowPause + pause);
            var row = ItemForBattleResultScript.GetItemForBattleResult(Scroll_Items.Content!);
            row.InitUI(item);
            Reveal(row, rewards.Items.Count, Scroll_Items, CommonUtil.GetItemStarSound(row.Stars), isPresented);
            pause = CommonUtil.GetDropAniTime(row.Stars);
        }
        // The first recruit still waits for the last item's stars, then the loop's step clears the
        // pause. Heroes come before troops: with 2 heroes, i = 2 is Troops[0].
        for (var i = 0; i < rewards.Recruits; i++, pause = 0)
        {
            yield return Wait.Seconds(RowPause + pause);
            var row = HeroOrTroopForBattleResult.GetheroOrTroopForBag(Scroll_Heros.Content!);
            if (i < rewards.Heroes.Count)
                row.InitUI(rewards.Heroes[i]);
            else
                row.InitUI(rewards.Troops[i - rewards.Heroes.Count]);
            Reveal(row, rewards.Recruits, Scroll_Heros, SoundType.MUSIC_Item_Appear, isPresented);
        }
        // Gems are tokens and don't count here: with gems alone the cover stays until closeEffect
        // takes it away.
        if (rewards.Recruits > 0 || rewards.Items.Exists(static item => item.IconType != IconType.Token))
            GameButton_EffectBg.SceneObject.SetActive(false);
        // A skipped show ends here, as Reveal has put the lists at their start without a tween.
        if (!isPresented)
            yield break;
        yield return Wait.Seconds(RowPause + pause);
        // What came first may have left the list, and gems always come first.
        foreach (var list in new[] { Scroll_Items, Scroll_Heros })
            list.Content!.MoveTo(Vector2.Zero, ScrollSeconds).SetEase(Ease.OutQuad);
    }
}
