/// <summary>What each member has done to the titan.</summary>
public class Window_AllianceTitanDamageListScript : MembersDialog
{
    ListView list = null!;
    List<AllianceTitanEvent> totals = [];

    /// <summary>Over the window that is open.</summary>
    public static void Open() => WindowManager.ShowWindow(WindowType.Window_AllianceTitanDamageList);

    protected override void bindingData()
    {
        list = Bind<ListView>("Panel/List");
        list.Begin(0, RowOf);
        BindButton("Panel/GameButton_Confirm", GoBack);
    }

    /// <summary>
    /// No rows until ShowAlliance has fetched the totals, so RowOf isn't asked for an index that
    /// the list doesn't hold yet.
    /// </summary>
    protected override void initUI() => list.SetCount(0);

    protected override void ShowAlliance()
    {
        // Set before the count, because RowOf reads totals by index.
        totals = Model.Hunt.GetAllianceTitanDamageList();
        list.SetCount(totals.Count, keepPlace: true);
        // A member's damage can change while the number of members stays the same, so the rows are
        // refreshed too.
        list.Refresh();
    }

    ListItem? RowOf(ListView view, int index)
    {
        var row = view.Take("Attacker");
        var total = totals[index];
        // The tap keeps this total, not the index, so it still opens the member shown in the row
        // after totals is replaced. Ranks count from 1: index 0 shows as 1.
        row.GetComponent<RankingRow>()!
            .Show(index + 1, total.Look, $"{total.Damage}", total.MemberId, () =>
                Window_RaidPlayerInfo.OpenFromAlliance(total.MemberId, this)
            );
        return row;
    }
}
