/// <summary>What each member has done to the titan.</summary>
public class Window_AllianceTitanDamageListScript : MembersDialog
{
    ListView list = null!;
    List<AllianceTitanEvent> m_AllianceTitanDamageList = [];

    protected override void bindingData()
    {
        list = Bind<ListView>("Panel/List");
        list.Begin(0, RowOf);
        BindButton("Panel/GameButton_Confirm", GoBack);
    }

    protected override void initUI()
    {
        // Fetched anew with each initUI and stored before the count is set, as RowOf reads it by
        // index.
        m_AllianceTitanDamageList = Model.Hunt.GetAllianceTitanDamageList();
        list.SetCount(m_AllianceTitanDamageList.Count);
    }

    ListItem? RowOf(ListView view, int index)
    {
        var row = view.Take("Attacker");
        var total = m_AllianceTitanDamageList[index];
        // The row gets the index from 0 and adds 1 for the rank itself. The tap holds on to this
        // total, so it doesn't depend on the list staying the same.
        row.GetComponent<AllianceTitanDamageItemScript2>()!
            .SetData(index, total, () => Window_RaidPlayerInfo.OpenFromAlliance(total.MemberId, this));
        return row;
    }
}
