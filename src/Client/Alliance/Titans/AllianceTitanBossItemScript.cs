/// <summary>The titan on the campaign's map, or the wait for the next one.</summary>
public class AllianceTitanBossItemScript : Follower
{
    /// <summary>
    /// The store keeps the drawn place under these three keys; the first tells for which NextTime
    /// it was drawn.
    /// </summary>
    const string CycleKey = "SetAllianceTitanData";
    const string XKey = "SetAllianceTitanDataX";
    const string YKey = "SetAllianceTitanDataY";

    public SceneObject Rect_Root = null!;
    public GameButton Rect_Titan = null!;
    public FigureStand stand = null!;
    public StarRow stars = null!;
    public TitanHealth health = null!;

    /// <summary>Lies over the map and leads to the titan until the player has struck it.</summary>
    public GameButton shortcut = null!;

    static AllianceTitanData Hunt => AllianceModel.Instance.Hunt;

    protected override void OnCreate()
    {
        shortcut.onEnableClick.Add(static () => NotificationManager.Instance.Notify(ApplicationCMD.WorldMapMoveToTitan));
        Rect_Titan.onEnableClick.Add(static () =>
        {
            WindowMemoryManager.Forget(WindowType.Window_AllianceTitanHunt);
            WindowManager.ShowWindow(WindowType.Window_AllianceTitanHunt);
        });
    }

    protected override void Follow(Subscriptions whileShown)
    {
        whileShown.Add(ApplicationCMD.ALLIANCE_REFRESH, Refresh);
        whileShown.AtEnd(() =>
        {
            // Following has ended, so the shortcut must not stay over the map. The check passes
            // over a button that is already gone.
            if (shortcut != null)
                shortcut.SceneObject.SetActive(false);
        });
        Refresh();
    }

    void Refresh()
    {
        Rect_Root.SetActive(Hunt.CurAllianceTitanInfo != null);
        // Set before the early return, so that it is also switched off when there is no hunt at
        // all.
        shortcut.SceneObject.SetActive(Hunt.IsHunting && !Hunt.IsIAttack);
        if (Hunt.CurAllianceTitanInfo is not { } titan)
            return;
        // Placed before the check for a running hunt, because the wait for the next titan stands
        // on the map too.
        Transform.AnchoredPosition = Place();
        Rect_Titan.SceneObject.SetActive(Hunt.IsHunting);
        if (!Hunt.IsHunting || titan.ConfMonster is not { } monster)
            return;
        stand.Show(monster.model);
        stars.Show(titan.Star);
        health.Show(titan);
    }

    /// <summary>Drawn once for each titan, beside the chapter that the player has come to.</summary>
    static Vector2 Place()
    {
        // NextTime in whole seconds serves as the mark of a cycle: 90,500 and 90,900 milliseconds
        // both give 90. While it stays the same, each refresh keeps the same place.
        var cycle = (int)(Hunt.NextTime / 1000);
        var chapter = WorldMapModel.Instance.GetCurChapterInfo((int)Season.S1)?.Id ?? 0;
        // The cycle is compared first, so nothing is drawn again within one. If the chapter has no
        // places or the drawn one has no row, nothing is stored: the titan keeps its former place
        // and the next refresh tries again.
        if (
            SettingsStore.GetInt(CycleKey) != cycle
            && ConfAllianceBossIndex.Get(chapter)?.posGroup is { Length: > 0 } places
            && ConfAllianceBossPos.Get(places[Random.Shared.Next(places.Length)]) is { } place
        )
        {
            // The mark is stored together with both coordinates, and only after a place was found.
            // Stored earlier, it would stop further tries for this cycle.
            SettingsStore.SetInt(CycleKey, cycle);
            SettingsStore.SetInt(XKey, place.posX);
            SettingsStore.SetInt(YKey, place.posY);
        }
        return new(SettingsStore.GetInt(XKey), SettingsStore.GetInt(YKey));
    }
}
