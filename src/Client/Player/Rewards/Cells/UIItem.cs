/// <summary>A cell that shows one reward. Its template lights up and fades in when the reward is revealed.</summary>
/// <param name="kind">The <see cref="BonusType"/> that it shows.</param>
public abstract class UIItem(int kind)
{
    const float FlashSeconds = 1;

    Image? Image_ItemIcon1;
    UTweener[] effects = [];
    int key;
    int num;

    /// <summary>The cell's object.</summary>
    public SceneObject Go { get; private set; } = null!;

    /// <summary>The form of an item's tip.</summary>
    public PageTipType TipPage { get; set; } = PageTipType.Inventory;

    /// <summary>Takes the place of what a tap opens for a reward of this kind.</summary>
    public Action? OnTap { get; set; }

    /// <summary>Makes the cell under a parent.</summary>
    public virtual void Init(SceneObject parent, SceneObject template)
    {
        Go = CanvasHelper.AddChild(parent, template);
        Go.SetActive(true);
        Image_ItemIcon1 = Find<Image>("Image_ItemIcon1");
        Find<GameButton>("GameButton_Bg")?.AddListener(_ => OnClickButtonBg());
        effects = [.. new[] { "Rect_Efeect1", "Rect_Efeect2" }.Select(Find<UTweener>).OfType<UTweener>()];
        StopAnimation();
    }

    /// <param name="key">The reward's row in the table of its kind.</param>
    /// <param name="isRevealed">The cell flashes.</param>
    public void FillData(int key, int num, bool isRevealed)
    {
        if (isRevealed && Image_ItemIcon1.IfAlive() is { } light)
            new Tween(FlashSeconds, t => light.Color = Color.White.WithAlpha(1 - t), light);
        this.key = key;
        this.num = num;
        Fill(key, num);
    }

    public void StartAnimation()
    {
        foreach (var effect in effects)
            effect.Play();
    }

    public void StopAnimation()
    {
        foreach (var effect in effects)
        {
            effect.Stop();
            effect.ResetToEnd();
        }
    }

    public void DestroySelf() => EngineObject.Destroy(Go);

    protected abstract void Fill(int key, int num);

    protected T? Find<T>(string name)
        where T : class => SceneObjectUtil.FindChildComponent<T>(Go, name);

    protected void SetIcon(string child, IconType set, string sprite)
    {
        if (Find<Image>(child) is { } image)
            image.Sprite = AssetManager.Instance.LoadSpriteItem(set, sprite);
    }

    protected void SetText(string child, string text)
    {
        if (Find<Text>(child) is { } label)
            label.Content = text;
    }

    /// <summary>Shows the amount in another form than the cell's own.</summary>
    public void SetCount(string num) => SetText("Text_Num", TextOf("raids_rank_panel_desc_007", num));

    protected void SetName(string key) => SetText("Text_Name", TextOf(key));

    protected void SetStars(int star)
    {
        for (var i = 1; i <= 5; i++)
            SceneObjectUtil.FindChild(Go, $"Image_Star{i}")?.SetActive(i <= star);
        Find<RarityFrame>("Frame")?.Show(star);
    }

    void OnClickButtonBg()
    {
        if (OnTap != null)
            OnTap();
        else
            RewardTips.Show(kind, key, num, Go.Transform.Position, TipPage);
    }
}
