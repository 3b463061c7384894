// Which pools are new to the player.
public partial class SummonModel
{
    const long Hour = 3_600_000;
    const string NoRound = "none";

    /// <summary>The pool that the pop-up advertises: the first, unless the featured heroes come right behind it.</summary>
    public DSummonInfo? Advertised => Pools is [_, var second, ..] && RowOf(second).IsFeatured() ? second : Pools.FirstOrDefault();

    static string CacheKey => $"ClickedSummonList_{PlayerModel.Instance.ID}";

    static string[] Clicked => SettingsStore.GetText(CacheKey).Split('_', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>The last round that has greeted the player.</summary>
    static string Greeted
    {
        get => SettingsStore.GetText($"SummonAdvertised_{PlayerModel.Instance.ID}");
        set => SettingsStore.SetText($"SummonAdvertised_{PlayerModel.Instance.ID}", value);
    }

    /// <summary>That of the activity pool that is advertised, known by the hour at which it ends.</summary>
    string Round =>
        Advertised is { } pool && RowOf(pool).isActivity == 1
            ? $"{pool.summonSn}_{(pool.leftTime > 0 ? (Now + pool.leftTime + Hour / 2) / Hour : 0)}"
            : NoRound;

    public int GetNewSummonCount() => Pools.Count(pool => IsSummonItemCanShowNew(RowOf(pool)));

    public bool IsSummonItemCanShowNew(ConfSummonGroups pool) => pool.isActivity == 1 && !Clicked.Contains($"{pool.sn}");

    public void AddToClickCache(int sn)
    {
        SettingsStore.SetText(CacheKey, string.Join('_', Clicked.Where(seen => seen != $"{sn}").Append($"{sn}")));
    }

    /// <summary>The player has seen the pool that is advertised now.</summary>
    public void NoteGreeting() => Greeted = Round;

    /// <summary>Greets the player once for each round of an activity pool, but not on their first visit.</summary>
    void Advertise()
    {
        if (Greeted == "" || Round == NoRound)
            NoteGreeting();
        else if (Round != Greeted)
            MessageQueueManager.Instance.AddMessage(MessageQueueType.Summon);
    }
}
