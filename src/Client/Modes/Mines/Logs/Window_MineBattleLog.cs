/*
 * Lists the player's mine fights in two tabs, attacks and defences. initUI copies both logs from
 * MineBattleLogModel, and the toggle only chooses which copy ShowTab counts and OnGetItemByIndex
 * hands to the rows. Closing may also tell the server that the new entries have been seen.
 */
using Orvex.Net;

/// <summary>The player's attacks on mines and the attacks on their own, as they were when it opened.</summary>
public class Window_MineBattleLog : BoundWindow
{
    ListView list = null!;
    Toggle defToggle = null!;
    SceneObject emptyObj = null!;
    List<DMineBattleLog> attBattleLogList = [];
    List<DMineBattleLog> defBattleLogList = [];

    protected override bool IsFullScreen => true;

    List<DMineBattleLog> Shown => defToggle.IsOn ? defBattleLogList : attBattleLogList;

    public override void OnBack() => OnCloseUI();

    protected override void bindingData()
    {
        BindButton("Rect_Top/gameButton_Close", OnCloseUI);
        BindButton("gameButton_Next", OnCloseUI);
        emptyObj = Bind<SceneObject>("Image_Bg/LogEmpty");
        defToggle = Bind<Toggle>("Toggle_Group/Toggle_Def");
        defToggle.OnValueChanged.Add(_ => ShowTab());
        list = Bind<ListView>("Image_Bg/List");
        // Starts without rows; ShowTab sets the real count once the copies are made.
        list.Begin(0, OnGetItemByIndex);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.ShowRedDot(RedDotType.QuestsMineLog, Bind<RedDot>("Toggle_Group/Toggle_Def/RedDot"));
    }

    protected override void initUI()
    {
        // Copies the values, because the model clears and refills its dictionaries at each update,
        // while the rows are fetched by index later.
        attBattleLogList = [.. MineBattleLogModel.Instance.attackLogs.Values];
        defBattleLogList = [.. MineBattleLogModel.Instance.defLogs.Values];
        ShowTab();
    }

    protected override void OnClose()
    {
        base.OnClose();
        var clearsDots = ApplicationModel.Instance.GetSwitch(SwitchConstants.MINE_WAR_RED_DOT_SPECIAL_CONTROL) == "0";
        // Sent only if the switch reads "0" and there are unseen entries, whichever tab was looked
        // at.
        if (clearsDots && MineBattleModel.Instance.newAddLog > 0)
            Net.Send(new CSClearNewLog(), true);
        Dispose();
    }

    void ShowTab()
    {
        emptyObj.SetActive(Shown.Count == 0);
        // Rows are taken by index from Shown, so the count must come from the same tab.
        list.SetCount(Shown.Count);
    }

    ListItem OnGetItemByIndex(ListView view, int index)
    {
        var row = view.Take("MineBattleLogItem");
        row.GetComponent<MineBattleLogItemScript>()!.SetData(Shown[index]);
        return row;
    }

    void OnCloseUI() => WindowMemoryManager.HideWindow(Id);
}
