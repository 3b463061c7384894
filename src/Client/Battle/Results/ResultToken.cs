/// <summary>A resource that was won: its amount counts up while the bar of the player's store grows. The store holds it already.</summary>
public abstract class ResultToken : ResultRow
{
    static readonly Color grayColor = Color.Parse("#A79CC8");

    public Image Image_Icon = null!;
    public Text Text_Nums = null!;
    public SceneObject Rect_Full = null!;
    public Image Slider_Tok = null!;
    public Sprite ExperienceFill = null!;
    public Sprite FullFill = null!;

    protected ResultResource? Kind { get; private set; }

    /// <summary>
    /// The row's whole amount, not the number shown at the moment; setSliderEffect takes it off the
    /// store to find where the bar began.
    /// </summary>
    protected int tokennum { get; private set; }

    protected abstract float CountSeconds { get; }

    /// <summary>The one row of a window whose count is heard.</summary>
    protected abstract ResultResource Audible { get; }

    static PlayerModel Player => PlayerModel.Instance;

    public virtual void InitUI(string iconName, int num, bool isshoweffect)
    {
        // Kind and tokennum are set before Show, because the bar is worked out from both.
        Kind = ResultResource.Of(iconName);
        tokennum = num;
        Image_Icon.SetSprite(IconType.Token, iconName);
        Text_Name.Content = TextOf(Kind?.Title);
        Slider_Tok.Transform.Parent!.SceneObject.SetActive(Kind == ResultResource.Exp || Kind?.Store != null);
        if (Kind == ResultResource.Exp)
            Slider_Tok.Sprite = ExperienceFill;
        Show(isshoweffect ? 0 : num);
        if (!isshoweffect)
            return;
        StartAnimation();
        Count(0, num);
    }

    /// <summary>The player has been paid more than they were told first.</summary>
    protected void CountOn(int num)
    {
        var told = tokennum;
        // Raised before the count so that the bar goes on from where it stood: if the store has
        // grown from 400 to 500, with 100 told and 200 now, it starts at 500 - 200 + 100 = 400.
        tokennum = num;
        Count(told, num);
    }

    void Count(int from, int to)
    {
        Tween.StopOf(Text_Nums);
        new Tween(CountSeconds, Step, Text_Nums).OnEnd(StopSound);

        void Step(float share)
        {
            Show(from + (int)((to - from) * share));
            // Left out on the last step, since StopSound follows it and a new start would work
            // against that.
            if (Kind == Audible && share < 1 && to > from)
                SoundManager.Instance.PlaySound(SoundType.MUSIC_Xp, SoundPlayType.Skip);
        }
    }

    protected override void onHandleClick() => Kind?.ShowTip(Transform);

    /// <summary>
    /// Asks for the count to be completed, not just stopped, so that a row hidden midway doesn't
    /// keep a half-counted number.
    /// </summary>
    protected override void OnDisable() => Tween.StopOf(Text_Nums, complete: true);

    void StopSound()
    {
        if (Kind == Audible && !SoundManager.InstanceNull)
            SoundManager.Instance.StopSound(SoundType.MUSIC_Xp);
    }

    void Show(int amount)
    {
        Text_Nums.Content = $"x{amount}";
        setSliderEffect(amount);
    }

    /// <summary>
    /// Winds the bar back by what is not yet counted: 900 owned of 1000, with 200 won, runs from
    /// 700 to 900. A store at its limit is drawn full and grey from the first step.
    /// </summary>
    void setSliderEffect(int amount)
    {
        if (Kind == ResultResource.Exp)
            Fill(Player.IsAtTopLevel ? Player.MaxExp : Player.Exp - tokennum + amount, Player.MaxExp);
        if (Kind?.Store is not { } store)
            return;
        var (owned, limit) = (Player.AmountOf(store), Player.LimitOf(store));
        Fill(owned < limit ? owned - tokennum + amount : limit, limit);
        if (owned < limit)
            return;
        Rect_Full.SetActive(true);
        Slider_Tok.Sprite = FullFill;
        Image_Icon.Color = Text_Nums.Color = grayColor;
    }

    /// <summary>
    /// After a new level Exp can be less than what was won, say 30 - 100 + 0 = -70; the clamp then
    /// keeps the bar empty until the count catches up. A limit of zero gives an empty bar too,
    /// without a division.
    /// </summary>
    void Fill(long value, long whole) => FighterBar.SetShare(Slider_Tok, whole > 0 ? Math.Clamp((float)value / whole, 0, 1) : 0);
}
