using System.Collections;

/// <summary>Shows what a drop holds in a row of cells: revealed one after another, or all at once.</summary>
public class BoxRewardScript : CommonItemScript
{
    const int CellsInSight = 4;
    const float PauseSeconds = 0.5f;
    const float ScrollSeconds = 0.5f;
    const float WideGap = 30;

    /// <summary>Five still stand side by side.</summary>
    const int MostSideBySide = 5;
    const float NarrowGap = 16;

    /// <summary>Of more, one is cut at the edge, so that the row is seen to go on.</summary>
    const float TightGap = 3;

    static readonly Vector2 wideCell = new(180, 278);
    static readonly Vector2 narrowCell = new(160, 278);

    public ScrollViewLoop? Scroll_Rewards;
    public GridLayout? ContentGrid;

    /// <summary>Skips the reveal; switched off when that is over.</summary>
    public SceneObject? GameButton_EffectBg;

    Transform View => Scroll_Rewards!.Transform;

    /// <summary>The reveal, to be run by the window, so that it ends with the window's other routines.</summary>
    public IEnumerator RefreshAllContent(DDropInfo? dropInfo)
    {
        Clear();
        if (dropInfo == null)
        {
            LogHub.Error("dropInfo is null");
            yield break;
        }
        FitCells(RewardsOf(dropInfo).Count);
        var pause = ConfConstants.Float("DROP_ITEM_TIME_NORMAL", PauseSeconds);
        foreach (var resource in ResourcesOf(dropInfo))
        {
            // Ore comes together with what went before it.
            if (resource.amountType != GameResourceID.ORE)
                yield return Wait.Seconds(pause);
            Reveal(resource);
        }
        ScrollToLast();
        foreach (var bonus in dropInfo.bonus)
        {
            yield return Wait.Seconds(PauseSeconds);
            if (!Reveal(bonus))
                continue;
            ScrollToLast();
            yield return Wait.Seconds(StarsOf(bonus) is { } stars ? CommonUtil.GetDropAniTime(stars) : PauseSeconds);
        }
        if (GameButton_EffectBg != null)
            GameButton_EffectBg.SetActive(false);
    }

    /// <summary>Shows all cells at once, and of a long row its end, as the reveal would have left it.</summary>
    /// <param name="made">Is told of each reward's cell.</param>
    public void OnClickButtonEffectBg(DDropInfo dropInfo, Action<DBonus, UIItem>? made = null)
    {
        Clear();
        var rewards = RewardsOf(dropInfo);
        FitCells(rewards.Count);
        foreach (var reward in rewards)
        {
            if (Add(reward, isRevealed: false) is { } cell)
                made?.Invoke(reward, cell);
        }
        Scroll_Rewards!.InitScrollView(0, true, true);
        if (rewards.Count > CellsInSight)
            Scroll_Rewards.HorizontalPosition = 1;
    }

    void Clear()
    {
        Tween.StopOf(this);
        EngineUtil.ClearChildrenImmediate(Content);
    }

    /// <summary>A few cells stand in the middle, from the first one on; many are smaller and can be scrolled.</summary>
    void FitCells(int count)
    {
        ContentGrid!.CellSize = count > CellsInSight ? narrowCell : wideCell;
        ContentGrid.Spacing = new(
            count switch
            {
                <= CellsInSight => WideGap,
                <= MostSideBySide => NarrowGap,
                _ => TightGap,
            },
            0
        );
        var width = WidthOf(count);
        Content.Size = Content.Size with { X = MathF.Max(width, View.Size.X) };
        var room = count > CellsInSight ? 0 : Content.Size.X - width;
        ContentGrid.Padding = ContentGrid.Padding with { Left = ContentGrid.Padding.Right + room / 2 };
        Scroll_Rewards!.HorizontalPosition = 0;
    }

    float WidthOf(int cells)
    {
        var (cell, gap) = (ContentGrid!.CellSize.X, ContentGrid.Spacing.X);
        return cells * (cell + gap) - gap + 2 * ContentGrid.Padding.Right;
    }

    bool Reveal(DBonus reward)
    {
        if (Add(reward, isRevealed: true) is not { } cell)
            return false;
        cell.StartAnimation();
        SoundManager.Instance.PlaySound(
            reward.type == BonusType.Item ? CommonUtil.GetItemStarSound(StarsOf(reward) ?? 0) : SoundType.MUSIC_Item_Appear
        );
        return true;
    }

    /// <summary>Brings the newest cell into sight.</summary>
    void ScrollToLast()
    {
        var end = WidthOf(Content.ChildCount);
        var hidden = Content.Size.X - View.Size.X;
        if (end <= View.Size.X || hidden <= 0)
            return;
        Tween.StopOf(this);
        Tween.To(
            () => Scroll_Rewards!.HorizontalPosition,
            x => Scroll_Rewards!.HorizontalPosition = x,
            MathF.Min((end - View.Size.X) / hidden, 1),
            ScrollSeconds,
            this
        );
    }

    /// <summary>They decide how long a reward takes to appear.</summary>
    static int? StarsOf(DBonus reward) =>
        reward.type switch
        {
            BonusType.Item => ConfItem.Get(reward.amountType)?.star,
            BonusType.Hero => ConfHero.Get(reward.amountType)?.star,
            BonusType.Troop => ConfTroops.Get(reward.amountType)?.star,
            _ => null,
        };
}
