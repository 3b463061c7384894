/// <summary>Reports the raids that the player has suffered since they last looked.</summary>
public class Window_EnemyRaidScript : BoundWindow
{
    ListView list = null!;
    List<DBattleLog> dBattleLogList = [];

    protected override bool MakesWayForPopUps => true;

    protected override void bindingData()
    {
        BindButton("Rect_Top/gameButton_Close", closeUI);
        BindButton("Rect_Bottom/gameButton_Next", closeUI);
        list = Bind<ListView>("Panel/scrollViewLoop_BattleLogList");
        list.Begin(0, OnGetItemByIndex, CommonUtil.GetListViewInitParam());
    }

    protected override void initUI()
    {
        // A copy of what waits now; a raid that comes later is not in it, so rows and sum stay in
        // step.
        dBattleLogList = BattleLogModel.Instance.Tell();
        list.SetCount(dBattleLogList.Count);
        CalculateMedalChange();
    }

    /// <summary>
    /// Adds wins and losses together: -12, -8 and 5 give -15, in red. A sum of 0 is green but
    /// shares its tip with a loss.
    /// </summary>
    void CalculateMedalChange()
    {
        var change = dBattleLogList.Sum(static log => log.medalChange);
        var total = Bind<Text>("Rect_Bottom/cup_num");
        total.Color = change < 0 ? UIColor.red3 : UIColor.green1;
        total.Content =
            change > 0 ? TextOf("raid_battle_report_desc_002", change)
            : change == 0 ? TextOf("raid_battle_report_desc_003", change)
            : $"{change}";
        Bind<Text>("Rect_Bottom/tip2").SetI18N(change > 0 ? "raid_land_report_desc_009" : "raid_land_report_desc_008");
    }

    protected override void OnClose()
    {
        base.OnClose();
        // Hands back just the raids that were listed, so later ones stay waiting. It comes before
        // Dispose, while the window still has its list.
        BattleLogModel.Instance.SetReported(dBattleLogList);
        Dispose();
    }

    ListItem OnGetItemByIndex(ListView view, int index)
    {
        var row = view.Take("PvpBattleLogItem");
        // Tells the row which list it is in, so a revenge opens as FromRaidEnemy.
        row.GetComponent<PvpBattleLogItemScript>()!.InitUI(dBattleLogList[index], PvpLogTypeFrom.RaidEnemy);
        return row;
    }
}
