/// <summary>A workshop: the player's stock, a row for each formula, and what is ready to be taken.</summary>
public abstract class WorkshopWindow(WorkshopModel model, int firstResource, int secondResource) : BoundWindow
{
    /// <summary>The formula in work shows as the third row.</summary>
    const int RowsAbove = 2;

    /// <summary>What the list leaves free below itself, without and with the button to collect.</summary>
    const float Foot = 20;
    const float ButtonFoot = 184;

    /// <summary>After a tap on a batch the next one is likely; the rows aren't made anew for so long.</summary>
    const float TapPatience = 2;

    public readonly record struct Param(int BuildingID, int BuildingLevel);

    List<WorkshopFormula> formulas = [];
    ListView list = null!;
    GameButton Button_Collect = null!;
    bool isOutdated;
    bool m_IsLongPress;
    double lastTap = double.NegativeInfinity;

    protected override bool IsFullScreen => true;

    protected Param param => DataAs<Param>();

    /// <summary>The level that the best formula needs.</summary>
    protected abstract int MaxLevel { get; }

    protected abstract int IndexInWork { get; }

    IWorkshopState? State => model.GetState(param.BuildingID);

    protected abstract List<WorkshopFormula> ListFormulas();

    protected abstract void OnCollectOnClick();

    /// <summary>Follows the events that only this kind has.</summary>
    protected abstract void AddListener();

    protected override void bindingData()
    {
        BindButton("Rect_Top/GameButton_Close", closeUI);
        Button_Collect = BindButton("Button_Collect", OnCollectOnClick);
        list = Bind<ListView>("List");
        list.Begin(0, OnGetItemByIndex, CommonUtil.GetListViewInitParam());
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        model.Changed += MarkOutdated;
        WhileOpen.AtEnd(() => model.Changed -= MarkOutdated);
        WhileOpen.AtEnd(() => Array.ForEach([model.Kind.Steps.Produce, model.Kind.Steps.Free], GuideManager.Instance.Remove));
        WhileOpen.Add(ApplicationCMD.REFRESH_TOKEN, MarkOutdated);
        WhileOpen.EachFrame(RefreshAllShownItem);
        AddListener();
    }

    protected override void initUI()
    {
        if (HomeModel.Instance.GetBuildingByBId(param.BuildingID) is { } building)
        {
            Bind<Text>("Rect_Top/Title/Text").Content = building.name;
            Bind<Image>("Rect_Top/Building").SetSprite(IconType.BuildingIcon, building.icon);
        }
        formulas = State == null ? [] : ListFormulas();
        m_IsLongPress = isOutdated = false;
        lastTap = double.NegativeInfinity;
        list.SetCount(formulas.Count);
        list.ShowFrom(Math.Max(0, IndexInWork - RowsAbove));
        list.Vertical = !GuideManager.Instance.IsGuide;
        ShowStock(null);
    }

    protected void ScrollToTop() => list.ShowFrom(0);

    /// <param name="plan">Units that the server doesn't know of yet.</param>
    protected void ShowStock(WorkshopData? plan)
    {
        Bind<ResourcesItem>("Rect_Top/First").ShowInstead(plan?.GetRemainTokenNum(firstResource));
        Bind<ResourcesItem>("Rect_Top/Second").ShowInstead(plan?.GetRemainTokenNum(secondResource));
        ShowOutputInfo(plan?.Units ?? model.UnitsLeft(param.BuildingID));
    }

    protected void MarkOutdated() => isOutdated = true;

    /// <summary>Making the rows anew would end a press and forget the planned units, so it waits for the hand to rest.</summary>
    void RefreshAllShownItem()
    {
        if (!isOutdated || m_IsLongPress || Clock.RealTime - lastTap < TapPatience && State is { IsProducing: true })
            return;
        isOutdated = false;
        list.Refresh();
        ShowStock(null);
    }

    ListItem OnGetItemByIndex(ListView view, int index)
    {
        var item = view.Take("Item");
        var row = item.GetComponent<WorkshopRow>()!;
        row.Tapped = () => lastTap = Clock.RealTime;
        row.Held = isHeld => m_IsLongPress = isHeld;
        var isPreview = index == formulas.Count - 1 && param.BuildingLevel + WorkshopModel.LookAhead < MaxLevel;
        row.SetData(formulas[index], State!, param.BuildingLevel, isPreview);
        return item;
    }

    void ShowOutputInfo(int running)
    {
        var finished = State?.Finished ?? 0;
        var isPartReady = finished > 0 && running > 0;
        Button_Collect.SceneObject.SetActive(isPartReady);
        list.Transform.OffsetMin = list.Transform.OffsetMin with { Y = isPartReady ? ButtonFoot : Foot };
        Bind<Text>("Button_Collect/Text").SetI18N("train_collect_txt", finished, finished + running);
    }
}
