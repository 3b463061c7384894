/// <summary>A workshop: the player's stock, a row for each formula, and what is ready to be taken.</summary>
public abstract class WorkshopWindow(WorkshopModel model, int firstResource, int secondResource) : BoundWindow
{
    /// <summary>The formula in work shows as the third row.</summary>
    const int RowsAbove = 2;

    /// <summary>After a tap on a batch the next one is likely; the rows aren't made anew for so long.</summary>
    const float TapPatience = 2;

    public readonly record struct Param(int BuildingID, int BuildingLevel);

    /// <summary>
    /// In the order of the rows, one for each, with the preview last if there is one. Empty without
    /// a building or a record.
    /// </summary>
    List<WorkshopFormula> formulas = [];
    WorkshopFormula? preview;
    ListView list = null!;
    GameButton Button_Collect = null!;
    /// <summary>
    /// Set by events and cleared by the next refresh, so several changes in one frame cost one
    /// rebuild.
    /// </summary>
    bool isOutdated;
    bool m_IsLongPress;
    /// <summary>
    /// Infinitely long ago, so no patience applies before the first tap.
    /// </summary>
    double lastTap = double.NegativeInfinity;

    protected override bool IsFullScreen => true;

    Param param => DataAs<Param>();

    WorkshopRecord? Record => model.GetRecord(param.BuildingID);

    protected override void bindingData()
    {
        BindButton("Rect_Top/GameButton_Close", closeUI);
        Button_Collect = BindButton("Button_Collect", () => model.Collect(param.BuildingID, show: false));
        list = Bind<ListView>("List");
        // Starts without rows; initUI sets the count once the formulas are known.
        list.Begin(0, OnGetItemByIndex, CommonUtil.GetListViewInitParam());
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        model.Changed += MarkOutdated;
        // The model is shared and outlives the window, so a handler left behind would keep the
        // closed window referenced and called.
        WhileOpen.AtEnd(() => model.Changed -= MarkOutdated);
        WhileOpen.AtEnd(() => Array.ForEach([model.Kind.Steps.Produce, model.Kind.Steps.Free], GuideManager.Instance.Remove));
        WhileOpen.Add(model.Kind.Events.ResearchDrawn, MarkOutdated);
        WhileOpen.Add(ApplicationCMD.REFRESH_TOKEN, MarkOutdated);
        // A row's plan changes only the stock line. The rows stay, because making them anew would
        // forget that plan.
        WhileOpen.Add(model.Kind.Events.Preview, plan => ShowStock(plan as CraftData));
        WhileOpen.Add(ApplicationCMD.CraftScrollRefresh, () => list.ShowFrom(0));
        WhileOpen.EachFrame(RefreshAllShownItem);
    }

    protected override void initUI()
    {
        var building = HomeModel.Instance.GetBuildingByBId(param.BuildingID);
        Bind<Text>("Rect_Top/Title/Text").Content = building?.name ?? "";
        (formulas, preview) =
            building == null || Record == null ? ([], null) : model.GetFormulas(param.BuildingLevel, building.buildingType);
        // The list from GetFormulas is a new one, so adding to it leaves the model alone.
        if (preview != null)
            formulas.Add(preview);
        m_IsLongPress = isOutdated = false;
        lastTap = double.NegativeInfinity;
        var inWork = model.FormulaInWork(param.BuildingID)?.Sn;
        list.SetCount(formulas.Count);
        // Formula 5 in work puts row 3 on top. With none in work FindIndex gives -1, and the
        // maximum turns -3 into 0.
        list.ShowFrom(Math.Max(0, formulas.FindIndex(formula => formula.Sn == inWork) - RowsAbove));
        // The list can't be scrolled during the guide.
        list.Vertical = !GuideManager.Instance.IsGuide;
        ShowStock(null);
    }

    void MarkOutdated() => isOutdated = true;

    /// <summary>Making the rows anew would end a press and forget the planned units, so it waits for the hand to rest.</summary>
    void RefreshAllShownItem()
    {
        // The patience counts only while a batch is in production. Once that ends, a recent tap no
        // longer delays the refresh, but a held button still does.
        if (!isOutdated || m_IsLongPress || Clock.RealTime - lastTap < TapPatience && Record is { IsProducing: true })
            return;
        // Cleared first, so that a change reported while the rows are being made leads to another
        // refresh.
        isOutdated = false;
        list.Refresh();
        ShowStock(null);
    }

    ListItem OnGetItemByIndex(ListView view, int index)
    {
        var item = view.Take("Item");
        var row = item.GetComponent<WorkshopRow>()!;
        // Assigned and not added, so a reused row has just one handler.
        row.Tapped = () => lastTap = Clock.RealTime;
        row.Held = isHeld => m_IsLongPress = isHeld;
        // Needs a record; initUI lists no formulas without one. The preview is told apart by
        // reference, being the same object that was appended to the list.
        row.SetData(new(model, Record!, param.BuildingLevel, formulas[index]), isLastItem: ReferenceEquals(formulas[index], preview));
        return item;
    }

    /// <param name="plan">Units that the server doesn't know of yet.</param>
    void ShowStock(CraftData? plan)
    {
        Bind<ResourcesItem>("Rect_Top/First").ShowInstead(plan?.GetRemainTokenNum(firstResource));
        Bind<ResourcesItem>("Rect_Top/Second").ShowInstead(plan?.GetRemainTokenNum(secondResource));

        var finished = Record?.Output.Count ?? 0;
        // Planned units go before the server's time. Without a plan, 250 seconds left at 100 a
        // unit count as 3, and an unknown formula as 0.
        var running = Record is { IsProducing: true } record
            ? plan?.Units ?? WorkshopModel.UnitsIn(record.SecondsLeft, model.Formula(record.BuildId)?.UnitSeconds ?? 0)
            : 0;
        // Shown only for a batch that is partly done. With 2 finished and 3 running, the text gets
        // 2 and 5.
        Button_Collect.SceneObject.SetActive(finished > 0 && running > 0);
        Bind<Text>("Button_Collect/Text").SetI18N("train_collect_txt", finished, finished + running);
    }
}

public class Window_BuildCraftScript() : WorkshopWindow(CraftModel.Instance, GameResourceID.FOOD, GameResourceID.IRON);

public class Window_BuildTrainScript() : WorkshopWindow(TrainModel.Instance, GameResourceID.FOOD, GameResourceID.HUMAN);

public class Window_BuildFurnaceScript() : WorkshopWindow(FurnaceModel.Instance, GameResourceID.IRON, GameResourceID.ORE);
