using System.Collections;

/// <summary>Shows what a drop holds in a row of cells: revealed one after another, or all at once.</summary>
public class BoxRewardScript : Component
{
    const int CellsInSight = 4;
    const int NoStars = -1;
    const float PauseSeconds = 0.5f;
    const float ScrollSeconds = 0.5f;

    static readonly Vector2 wideCell = new(180, 278);
    static readonly Vector2 narrowCell = new(160, 278);

    /// <summary>Holds the cells.</summary>
    public SceneObject? Rect_RewardsContent;
    public ScrollViewLoop? Scroll_Rewards;
    public GridLayout? ContentGrid;

    /// <summary>A template for each kind; a kind without one gets no cell.</summary>
    public SceneObject? TokenItem;
    public SceneObject? MatetialItem;
    public SceneObject? HeroItem;
    public SceneObject? TroopItem;
    public SceneObject? AvatarItem;
    public SceneObject? ArtifactItem;

    /// <summary>Skips the reveal; switched off when that is over.</summary>
    public SceneObject? GameButton_EffectBg;

    Transform Content => Rect_RewardsContent!.Transform;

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
        var tokens = TokensOf(dropInfo);
        FitCells(tokens.Count + dropInfo.bonus.Count);
        var pause = ConfConstants.Get("DROP_ITEM_TIME_NORMAL") is { } row
            ? float.Parse(row.value, GlobalConstants.styleF, GlobalConstants.cultureF)
            : PauseSeconds;
        foreach (var (key, num) in tokens)
        {
            // Ore comes together with what went before it.
            if (key != GameResourceID.ORE)
                yield return Wait.Seconds(pause);
            Reveal(new TokenUIItem(), TokenItem!, key, num, SoundType.MUSIC_Item_Appear);
        }
        ScrollToLast();
        foreach (var bonus in dropInfo.bonus)
        {
            yield return Wait.Seconds(PauseSeconds);
            var (cell, template, star) = CellOf(bonus);
            if (cell == null || template == null)
                continue;
            Reveal(
                cell,
                template,
                bonus.amountType,
                bonus.amount,
                bonus.type == BonusType.Item ? CommonUtil.GetItemStarSound(star) : SoundType.MUSIC_Item_Appear
            );
            ScrollToLast();
            yield return Wait.Seconds(star == NoStars ? PauseSeconds : CommonUtil.GetDropAniTime(star));
        }
        if (GameButton_EffectBg != null)
            GameButton_EffectBg.SetActive(false);
    }

    /// <summary>Shows all cells at once.</summary>
    public void OnClickButtonEffectBg(DDropInfo dropInfo)
    {
        Clear();
        var tokens = TokensOf(dropInfo);
        FitCells(tokens.Count + dropInfo.bonus.Count);
        foreach (var (key, num) in tokens)
            Add(new TokenUIItem(), TokenItem!, key, num, isRevealed: false);
        foreach (var bonus in dropInfo.bonus)
            if (CellOf(bonus) is { Cell: { } cell, Template: { } template })
                Add(cell, template, bonus.amountType, bonus.amount, isRevealed: false);
        Scroll_Rewards!.InitScrollView(0, true, true);
    }

    void Clear()
    {
        Tween.StopOf(this);
        EngineUtil.ClearChildrenImmediate(Content);
    }

    /// <summary>A few cells stand in the middle; many are smaller and can be scrolled.</summary>
    void FitCells(int count)
    {
        ContentGrid!.CellSize = count > CellsInSight ? narrowCell : wideCell;
        var padding = ContentGrid.Padding;
        var needed = count * (ContentGrid.CellSize.X + ContentGrid.Spacing.X) - ContentGrid.Spacing.X + padding.Left + padding.Right;
        Content.Size = Content.Size with { X = MathF.Max(needed, View.Size.X) };
        ContentGrid.ChildAlign = count > CellsInSight ? TextAlign.Left : TextAlign.Center;
        Scroll_Rewards!.HorizontalPosition = 0;
    }

    void Reveal(UIItem cell, SceneObject template, int key, int num, int sound)
    {
        Add(cell, template, key, num, isRevealed: true);
        cell.StartAnimation();
        SoundManager.Instance.PlaySound(sound);
    }

    void Add(UIItem cell, SceneObject template, int key, int num, bool isRevealed)
    {
        cell.Init(Rect_RewardsContent!, template);
        cell.FillData(key, num, isRevealed);
    }

    /// <summary>Brings the newest cell into sight.</summary>
    void ScrollToLast()
    {
        var end = Content.ChildCount * (ContentGrid!.CellSize.X + ContentGrid.Spacing.X);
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

    /// <summary>Null for a kind that has no cell; the stars decide how long it takes to appear.</summary>
    (UIItem? Cell, SceneObject? Template, int Star) CellOf(DBonus bonus) =>
        bonus.type switch
        {
            BonusType.Resource => (new TokenUIItem(), TokenItem, NoStars),
            BonusType.Item => (new MatetialUIItem(), MatetialItem, ConfItem.Get(bonus.amountType)?.star ?? NoStars),
            BonusType.Hero => (new HeroUIItem(), HeroItem, ConfHero.Get(bonus.amountType)?.star ?? NoStars),
            BonusType.Troop => (new TroopUIItem(), TroopItem, ConfTroops.Get(bonus.amountType)?.star ?? NoStars),
            BonusType.Avatar => (new AvatarUIItem(), AvatarItem, NoStars),
            BonusType.Artifact => (new ArtifactUIItem(), ArtifactItem, NoStars),
            _ => (null, null, NoStars),
        };

    static List<(int Key, int Num)> TokensOf(DDropInfo drop) =>
        [
            .. new[]
            {
                (GameResourceID.GEM, drop.diamond),
                (GameResourceID.FOOD, drop.food),
                (GameResourceID.IRON, drop.iron),
                (GameResourceID.HUMAN, drop.farmer),
                (GameResourceID.ORE, drop.mine),
                (GameResourceID.EXP, drop.exp),
            }.Where(static token => token.Item2 > 0),
        ];
}
