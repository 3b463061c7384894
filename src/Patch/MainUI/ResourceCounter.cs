namespace Hot_Project;

/// <summary>One counter of the HUD. A new amount is counted up or down to.</summary>
sealed class ResourceCounter
{
    const float CountSeconds = 0.4f;
    static readonly Color Enough = Color.Parse("#FFF3DC");
    static readonly Color Full = Color.Parse("#FFB9A6");

    readonly SceneObject root;
    readonly Text value;
    readonly Transform? fill;
    readonly SceneObject? fullBar;
    readonly Func<long> amount;
    readonly Func<long>? limit;
    long shown = -1;
    long shownLimit;

    /// <param name="info">The key of the text that explains the resource; it gets the limit.</param>
    /// <param name="limit">None for what has no limit.</param>
    public ResourceCounter(SceneObject root, string title, string info, Func<long> amount, Func<long>? limit = null)
    {
        this.root = root;
        this.amount = amount;
        this.limit = limit;
        value = root.Transform.Bind<Text>("Text_Value");
        fill = root.Transform.Find("Track/Fill");
        fullBar = root.Transform.Find("Track/Full")?.SceneObject;
        root.GetComponent<GameButton>()!.onEnableClick.Add(() => Explain(title, info));
    }

    /// <summary>Whether the limit stands behind the amount: 36/40.</summary>
    public bool ShowsLimit { get; init; }

    public void Refresh() => Count(amount());

    /// <summary>Some more have landed. What has been spent since they set out, or another flight's end has counted, shows too.</summary>
    public void Add(int more) => Count(Math.Min(shown + more, amount()));

    void Count(long target)
    {
        var from = shown;
        var most = limit?.Invoke() ?? 0;
        if (target == from && most == shownLimit)
            return;
        shown = target;
        shownLimit = most;
        Tween.StopOf(value);
        if (from < 0 || !root.ActiveInScene)
            Write(target);
        else
            _ = new Tween(CountSeconds, share => Write(from + (long)((target - from) * share)), value);
    }

    void Write(long number)
    {
        var text = NumHelper.ToNumberString(number);
        value.Content = ShowsLimit ? $"{text}/{shownLimit}" : text;
        // A full store takes in no more, so it warns. Full energy is a good thing.
        var warns = shownLimit > 0 && number >= shownLimit && !ShowsLimit;
        value.Color = warns ? Full : Enough;
        if (fill == null)
            return;
        HudBar.SetShare(fill, shownLimit > 0 ? (double)number / shownLimit : 0);
        fill.SceneObject.SetActive(!warns);
        fullBar!.SetActive(warns);
    }

    void Explain(string title, string info)
    {
        TipManager.ShowCommonTip(
            TextOf(title),
            TextOf(info, limit?.Invoke() ?? long.MaxValue),
            root.Transform.Beside(new(0, -0.25f)),
            Pivot: 1
        );
    }
}
