/// <summary>All attacks of the war, and its fighters by their points.</summary>
public class Window_AllianceWarAttackInfoScript : MembersDialog
{
    ListView Rect_AttackHistory = null!;
    ListView Rect_TopAttackers = null!;
    List<AllianceWarLog> m_AllianceWarAllLogs = [];
    List<WarMemberInfo> m_WarMemberInfos = [];

    protected override void bindingData()
    {
        // Both lists begin with no rows, because their data is fetched only in initUI. The row
        // methods read the two fields, not the model.
        Rect_AttackHistory = Bind<ListView>("Panel/Page1");
        Rect_AttackHistory.Begin(0, LogRowOf);
        Rect_TopAttackers = Bind<ListView>("Panel/Page2");
        Rect_TopAttackers.Begin(0, FighterRowOf);
        BindButton("Panel/GameButton_Ok", GoBack);
    }

    protected override void initUI()
    {
        // Both fields must be filled before SetCount, since the counts have to match the lists
        // that the row methods index.
        m_AllianceWarAllLogs = Model.War.AllianceWarAllLogs;
        // The order of this list is the ranking: FighterRowOf passes the index on as the place, so
        // index 0 shows as 1.
        m_WarMemberInfos = Model.War.GetWarAllMemberInfos();
        Rect_AttackHistory.SetCount(m_AllianceWarAllLogs.Count);
        Rect_TopAttackers.SetCount(m_WarMemberInfos.Count);
    }

    ListItem? LogRowOf(ListView view, int index)
    {
        var row = view.Take("Attack");
        row.Transform.Bind<AllianceWarLogItemScript>("Line").SetData(m_AllianceWarAllLogs[index], null);
        return row;
    }

    ListItem? FighterRowOf(ListView view, int index)
    {
        var row = view.Take("Fighter");
        // Held in a local so that a later click opens the fighter shown in this row, even if the
        // field has since been given another list.
        var fighter = m_WarMemberInfos[index];
        row.GetComponent<AllianceWarMemberTopAttackItemScript>()!
            .SetData(index, Model.War, fighter, () => Window_RaidPlayerInfo.OpenFromAlliance(fighter.Id, this));
        return row;
    }
}
