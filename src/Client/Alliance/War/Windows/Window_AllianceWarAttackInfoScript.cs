/// <summary>All attacks of the war, and its fighters by their points.</summary>
public class Window_AllianceWarAttackInfoScript : MembersDialog
{
    ListView history = null!;
    ListView best = null!;
    List<DWarLog> logs = [];
    List<WarMemberInfo> fighters = [];

    protected override void bindingData()
    {
        history = Bind<ListView>("Panel/Page1");
        history.Begin(0, LogRowOf);
        best = Bind<ListView>("Panel/Page2");
        best.Begin(0, FighterRowOf);
        BindButton("Panel/GameButton_Ok", GoBack);
    }

    protected override void initUI()
    {
        logs = Model.War.AllianceWarAllLogs;
        fighters = Model.War.GetWarAllMemberInfos();
        history.SetCount(logs.Count);
        history.Refresh();
        best.SetCount(fighters.Count);
        best.Refresh();
    }

    ListItem? LogRowOf(ListView view, int index)
    {
        var row = view.Take("Attack");
        row.Transform.Bind<AllianceWarLogItemScript>("Line").SetData(logs[index]);
        return row;
    }

    ListItem? FighterRowOf(ListView view, int index)
    {
        var row = view.Take("Fighter");
        var fighter = fighters[index];
        var points = (int)Model.War.GetMemberPoint(fighter.Id);
        row.GetComponent<RankingRow>()!
            .Show(index + 1, fighter.Look, $"{points}", fighter.Id, () => Window_RaidPlayerInfo.OpenFromAlliance(fighter.Id, this));
        return row;
    }
}
