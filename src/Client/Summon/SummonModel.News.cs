// Which pools are new to the player.
public partial class SummonModel
{
    const long Hour = 3_600_000;

    /// <summary>The pool that the pop-up advertises: the first, unless the featured heroes come right behind it.</summary>
    public DSummonInfo? Advertised => Pools is [_, var second, ..] && RowOf(second).IsFeatured() ? second : Pools.FirstOrDefault();

    static string CacheKey => $"ClickedSummonList_{PlayerModel.Instance.ID}";

    static string[] Clicked => SettingsStore.GetText(CacheKey).Split('_', StringSplitOptions.RemoveEmptyEntries);

    public int GetNewSummonCount() => Pools.Count(pool => IsSummonItemCanShowNew(RowOf(pool)));

    public bool IsSummonItemCanShowNew(ConfSummonGroups pool) => pool.isActivity == 1 && !Clicked.Contains($"{pool.sn}");

    public void AddToClickCache(int sn)
    {
        SettingsStore.SetText(CacheKey, string.Join('_', Clicked.Where(seen => seen != $"{sn}").Append($"{sn}")));
    }

    /// <summary>Greets the player once for each round of an activity pool, but not on their first visit.</summary>
    void Advertise()
    {
        var key = $"SummonAdvertised_{PlayerModel.Instance.ID}";
        var last = SettingsStore.GetText(key);
        var pool = Advertised is { } first && RowOf(first).isActivity == 1 ? first : null;
        // A round is known by the hour at which it ends.
        var round = pool == null ? "none" : $"{pool.summonSn}_{(pool.leftTime > 0 ? (Now + pool.leftTime + Hour / 2) / Hour : 0)}";
        if (round == last)
            return;
        SettingsStore.SetText(key, round);
        if (pool != null && last != "")
            MessageQueueManager.Instance.AddMessage(MessageQueueType.Summon);
    }
}
