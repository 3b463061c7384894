/*
 * Ties the amounts in PlayerModel to the counters of the HUD and lets them rise as collected icons
 * land. A token refresh normally redraws at once through Follow, but after
 * RemoveRefreshTokenNotify a timer runs and Follow holds back. Landed adds what each message
 * brings. The flight's last message or the timer leads to Arrive, which lifts the hold and shows
 * the true amounts.
 */
using System.Globalization;

namespace Hot_Project;

/// <summary>Food, iron, recruits and gems at home; on a map the energy for its battles instead of the recruits.</summary>
sealed class ResourceCounters : HudPart
{
    // An announced flight of icons may never start: the counters don't wait longer than this.
    const float LongestFlight = 5;

    // What the player collects flies to these counters.
    static readonly (eHarvestTarget Goods, string Counter)[] FlyTargets =
    [
        (eHarvestTarget.MainFood, "Food"),
        (eHarvestTarget.MainIron, "Iron"),
        (eHarvestTarget.MainPeople, "Recruits"),
        (eHarvestTarget.MainGem, "Gem"),
        (eHarvestTarget.MainTicket, "Gem"),
        (eHarvestTarget.MainTalentItem, "Gem"),
    ];

    readonly Dictionary<eHarvestType, ResourceCounter> counters;
    readonly ResourceCounter energy;
    readonly SceneObject row;
    /// <summary>
    /// Not null while a flight is expected. Arrive has to clear it, or Follow would go on ignoring
    /// token refreshes.
    /// </summary>
    Tween? waiting;

    public ResourceCounters(UIView hud)
    {
        var player = PlayerModel.Instance;
        row = hud.Bind<SceneObject>("Rect_Top/Counters");
        counters = new()
        {
            [eHarvestType.Food] = new(
                Counter("Food"),
                "ui_tips_title_Food",
                "ui_tips_content_Food",
                () => player.Food,
                () => player.Max_Food
            ),
            [eHarvestType.Iron] = new(
                Counter("Iron"),
                "ui_tips_title_Iron",
                "ui_tips_content_Iron",
                () => player.Mineral,
                () => player.Max_Mineral
            ),
            [eHarvestType.People] = new(
                Counter("Recruits"),
                "ui_tips_title_Recruits",
                "ui_tips_content_Recruits",
                () => player.PeopleNum,
                () => player.Max_PeopleNum
            ),
            [eHarvestType.Gem] = new(Counter("Gem"), "ui_tips_title_Gems", "ui_tips_content_Gems", () => player.Gem),
        };
        // Kept out of the dictionary, so a landing flight can't add to it and Refresh has to
        // update it separately.
        energy = new(
            Counter("Energy"),
            "ui_tips_title_WorldEnergy",
            "ui_tips_content_WorldEnergy",
            () => player.PveEnergy,
            () => player.Max_PveEnergy
        )
        {
            ShowsLimit = true,
        };
        Counter("Gem").Transform.BindButton("Button_Buy", () => Window_ShopScript.Open(OpenShopType.Gems));

        foreach (var (goods, counter) in FlyTargets)
            ResourceHarvestManager.Instance.SetResourceTarget(goods, Icon(counter));
        events.Add(ApplicationCMD.REFRESH_TOKEN, Follow);
        events.Add(ApplicationCMD.RemoveRefreshTokenNotify, Wait);
        events.Add(ApplicationCMD.HarvestResAnimCallback, Landed);
    }

    public override void Refresh()
    {
        Counter("Recruits").SetActive(Windows_MainUIScript.IsHome);
        Counter("Energy").SetActive(!Windows_MainUIScript.IsHome);
        foreach (var counter in counters.Values)
            counter.Refresh();
        energy.Refresh();
        GlobalConstants.MainGemPos = Icon("Gem").Transform.Position;
    }

    public override void Dispose()
    {
        waiting?.Stop();
        // The manager is a singleton, so it would otherwise go on pointing at the icons of this
        // HUD.
        foreach (var (goods, _) in FlyTargets)
            ResourceHarvestManager.Instance.SetResourceTarget(goods, null);
        base.Dispose();
    }

    SceneObject Counter(string name) => row.Transform.Find(name)!.SceneObject;

    SceneObject Icon(string counter) => Counter(counter).Transform.Bind<SceneObject>("Icon");

    void Follow()
    {
        // Redrawing now would show the full amount before its icons have arrived.
        if (waiting == null)
            Refresh();
    }

    // Icons are about to fly here; the amounts grow as they land.
    void Wait()
    {
        // A second announcement starts the time anew: one at 0 s and another at 3 s end the wait
        // at 8 s if no flight reports its end.
        waiting?.Stop();
        waiting = Tween.After(LongestFlight, Arrive, row);
    }

    void Landed(object? value)
    {
        // Expects exactly three values: the type, the amount and whether the flight is over.
        // Another shape is ignored and leaves the wait running.
        if (value is not object[] { Length: 3 } flight)
            return;
        var type = (eHarvestType)Convert.ToByte(flight[0], CultureInfo.InvariantCulture);
        // With 100 shown and 150 owned, a landing of 30 counts up to 130, and Arrive later brings
        // the 150. A type without a counter adds nothing, yet its last message still ends the
        // wait.
        if (counters.TryGetValue(type, out var counter))
            counter.Add(Convert.ToInt32(flight[1], CultureInfo.InvariantCulture));
        if (flight[2] is true)
            Arrive();
    }

    void Arrive()
    {
        waiting?.Stop();
        waiting = null;
        Refresh();
    }
}
