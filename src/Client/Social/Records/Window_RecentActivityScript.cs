/// <summary>Lists what the player has got lately: at once what is known, then what the server answers.</summary>
public class Window_RecentActivityScript : DialogWindow
{
    const float TipBelow = 1.5f;

    ListView list = null!;
    /// <summary>
    /// The list that RowOf reads by index. It changes only in initUI, together with the row count.
    /// </summary>
    List<DRewardRecord> records = [];

    protected override void bindingData()
    {
        BindButton("Rect_Content/Rect_Top/GameButton_Close", closeUI);
        BindButton("Rect_Content/GameButton_Ok", closeUI);
        BindButton("Rect_Content/Rect_Top/Image_Help", Explain);
        list = Bind<ListView>("Rect_Content/Scroll View");
        // Starts with no rows; initUI sets the real count once there are records to show.
        list.Begin(0, RowOf, CommonUtil.GetListViewInitParam());
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // Listens before the request goes out, so that the answer runs initUI again and replaces
        // what was known.
        WhileOpen.Add(ApplicationCMD.SCRewardRecord, initUI);
        RewardRecordModel.Instance.CSRewardRecord();
    }

    protected override void initUI()
    {
        // Taken before SetCount, because RowOf indexes this list. The model builds a new list for
        // each answer, so the one held here stays as it was until initUI runs again.
        records = RewardRecordModel.Instance.GetRewardRecords();
        Bind<SceneObject>("Rect_Content/NoRecentActivity").SetActive(records.Count == 0);
        list.SetCount(records.Count);
    }

    ListItem RowOf(ListView view, int index)
    {
        var row = view.Take("Item");
        row.GetComponent<RecentActivityItemScript>()!.SetData(records[index]);
        return row;
    }

    void Explain()
    {
        TipManager.ShowAllianceTip(
            TextOf("setting_reward_show_panel_title"),
            TextOf("setting_reward_show_panel_tips_desc_2"),
            Bind<Transform>("Rect_Content/Rect_Top/Image_Help").Beside(new(0, -TipBelow))
        );
    }
}
