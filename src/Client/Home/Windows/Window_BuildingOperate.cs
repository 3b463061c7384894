/// <summary>The ring of buttons under a building. It follows the building while the map moves.</summary>
public class Window_BuildingOperate : BoundWindow
{
    /// <summary>
    /// Negative, as the buttons hang below the container's origin, which is set on the building.
    /// </summary>
    const float buttonHeight = -110;
    const float Stagger = 0.04f;
    const float PopSeconds = 0.18f;
    /// <summary>
    /// Half the room kept for the name, which counts even when the buttons take less.
    /// </summary>
    const float HalfNameWidth = 190;
    const float HalfButtonWidth = 85;

    public struct Param
    {
        public List<eBuildSelect> selectList;
        public Action<eBuildSelect>? clickAction;
        public Action<HomeBuildingData>? closeAction;
        public Transform? target;
        public HomeBuildingData? buildingData;
    }

    /// <summary>Where the buttons stand, by their number.</summary>
    static readonly Dictionary<int, Vector2[]> buttonPosDict = new()
    {
        [1] = [new(0, buttonHeight)],
        [2] = [new(-85, buttonHeight), new(85, buttonHeight)],
        [3] = [new(-170, -80), new(0, buttonHeight), new(170, -80)],
        [4] = [new(-260, -80), new(-85, buttonHeight), new(85, buttonHeight), new(260, -80)],
        [5] = [new(-360, -80), new(-180, -95), new(0, buttonHeight), new(180, -95), new(360, -80)],
    };

    static readonly Vector3 watchtowerOffset = new(0.3f, 0.1f, 0);

    /// <summary>
    /// One entry for each action but None, filled in bindingData. SetButtonInfo indexes it
    /// directly, so None must not be in a selectList.
    /// </summary>
    readonly Dictionary<eBuildSelect, Transform> buttons = [];
    Transform container = null!;
    float halfWidth;

    /// <summary>Whoever is led to a building reads why.</summary>
    protected override bool CoversToasts => false;

    Param param => DataAs<Param>();

    public static void Open(Param param) => WindowManager.ShowWindow(WindowType.Window_BuildingOperate, param);

    protected override void bindingData()
    {
        container = Bind<Transform>("Container");
        // The node is found by the name of the enum member, so a new action needs a Btn_ node of
        // that name. The click reads param when it happens, not when it is bound.
        foreach (var action in Enum.GetValues<eBuildSelect>().Where(static action => action != eBuildSelect.None))
            buttons[action] = container.BindButton($"Btn_{action}", () => EventHelper.Instance.Do(param.clickAction, action)).Transform;
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        RunTimer.Instance.OnLateUpdate += SetPointion;
        // The handler is taken off when the window closes; otherwise the timer would go on calling
        // SetPointion for a closed window.
        WhileOpen.AtEnd(() => RunTimer.Instance.OnLateUpdate -= SetPointion);
        // The price of a job's end falls while the ring is open.
        WhileOpen.CountDown(() => param.selectList?.ForEach(SetButtonInfo));
        // Another window may have opened while this one was loading.
        if (WindowManager.CurrentWindow != Id)
            WindowManager.HideWindow(Id);
    }

    protected override void initUI()
    {
        // All are hidden first, as only the chosen ones are switched on below.
        foreach (var button in buttons.Values)
            button.SceneObject.SetActive(false);
        if (param.buildingData is not { } building)
            return;
        HomeBuilding.ShowName(container.Bind<Transform>("NameBg"), building);
        // A number without a layout, such as 0 or 6, gives no places, and Take then shows no
        // buttons at all.
        var places = buttonPosDict.GetValueOrDefault(param.selectList.Count, []);
        // The places run from left to right, so the action with the highest enum value stands
        // leftmost, whatever the order of the list.
        foreach (var (index, action) in param.selectList.OrderDescending().Take(places.Length).Index())
        {
            buttons[action].AnchoredPosition = places[index];
            buttons[action].SceneObject.SetActive(true);
            SetButtonInfo(action);
            SetButtonTween(buttons[action], index);
        }
        // The places mirror each other, so the right side is enough. Two buttons reach 85 + 85 =
        // 170 and the name's 190 wins; three reach 255, five 445. The appended value also keeps
        // Max from failing on an empty layout.
        halfWidth = places.Select(static place => place.X + HalfButtonWidth).Append(HalfNameWidth).Max();
        // Placed at once, as halfWidth is now known, without waiting for the next late update.
        SetPointion();
    }

    protected override void OnClose()
    {
        base.OnClose();
        // The callback runs before Dispose, while the window's data is still at hand.
        if (param.buildingData is { } building)
            EventHelper.Instance.Do(param.closeAction, building);
        Dispose();
    }

    static void SetButtonTween(Transform button, int index)
    {
        button.LocalScale = Vector3.Zero;
        // Each button starts 0.04 seconds after the one to its left: the third waits 0.08 and is
        // full size at 0.26. The scale is set to zero before, so that none shows during its delay.
        new Tween(PopSeconds, t => button.LocalScale = new(t), button).SetEase(Ease.OutBack).SetDelay(index * Stagger);
    }

    static string Gems(int price) => $"<color=#0DD1F8>x</color> {price}";

    void SetButtonInfo(eBuildSelect action)
    {
        var button = buttons[action];
        var building = param.buildingData!;
        switch (action)
        {
            case eBuildSelect.BuildingSpeedUp:
                // During the guide the label says that it is free instead of giving the gems.
                var price = GuideManager.Instance.IsGuide ? TextOf("building_button_free_txt_001") : Gems(building.JumpCDGem);
                button.Bind<Text>("CostBg/CostText").Content = price;
                break;
            // If the building's type has no workshop, the case doesn't match and the label stays
            // as it is.
            case eBuildSelect.FunctionSpeedUp when WorkshopModel.Of(building.buildingType) is { } workshop:
                button.Bind<Text>("CostBg/CostText").Content = Gems(workshop.GetBuildingSkipCost(building.buildingId));
                break;
            case eBuildSelect.Collect:
                button.Bind<Image>("Icon").SetSprite(IconType.Token, BuildingBalloonMgr.GetResIcon(building.buildingType));
                break;
        }
    }

    /// <summary>Under the building, but whole on the screen: a building at its edge can be tapped when only a part of it shows.</summary>
    void SetPointion()
    {
        // Runs at every late update, so it has to bear a missing building or target; the ring then
        // stays where it was.
        if (param is not { buildingData: { } building, target: var target } || target == null)
            return;
        // Starts from the target each time, so an earlier clamp leaves no trace once the building
        // is back in the middle.
        container.Position = target.Position + (building.buildingType == eBuildingType.Watchtower ? watchtowerOffset : Vector3.Zero);
        // How far the centre may go to either side. On a width of 1080, five buttons leave 540 -
        // 445 = 95. Math.Clamp throws on a negative room, so the width must be at least twice
        // halfWidth.
        var room = Screen.Width / 2 - halfWidth;
        container.SetAnchorPositionX(Math.Clamp(container.AnchoredPosition.X, -room, room));
    }
}
