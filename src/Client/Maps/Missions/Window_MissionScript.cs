/// <summary>The list of missions, under the boxes that tasks open.</summary>
public class Window_MissionScript : BoundWindow
{
    const int MostRows = 9;

    LoopList<MissionItemScript, MissionData> Scroll_Task = null!;

    protected override bool IsFullScreen => true;

    protected override void bindingData()
    {
        BindButton("Rect_Top/GameButton_Close", closeUI);
        Scroll_Task = new(
            Bind<ScrollViewLoop>("Scroll_Task"),
            MostRows,
            static list => MissionItemScript.GetMissionItem(list),
            static (row, mission) => row.InitUI(mission)
        );
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // The model outlives the window, so the handler has to be removed at the end. Otherwise a
        // later update would draw on a closed window.
        MissionModel.Instance.MissionModelUpdate += refreshUI;
        WhileOpen.AtEnd(() => MissionModel.Instance.MissionModelUpdate -= refreshUI);
        // The rows have handed their buttons to the guide, which must let go of them when the list
        // closes.
        WhileOpen.AtEnd(MissionItemScript.WithdrawGuideTargets);
    }

    protected override void initUI() => Show(keepPlace: false);

    // A guide points at the first row.
    void refreshUI() => Show(keepPlace: !GuideManager.Instance.IsGuide);

    /// <summary>
    /// Sorted filters and sorts anew on each read, so it is read once here and serves both the
    /// empty text and the rows.
    /// </summary>
    void Show(bool keepPlace)
    {
        var missions = MissionModel.Instance.Sorted;
        Bind<SceneObject>("Text_Empty").SetActive(missions.Count == 0);
        Scroll_Task.Show(missions, keepPlace);
    }
}
