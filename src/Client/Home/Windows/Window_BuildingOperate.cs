/// <summary>The row of buttons under a building. It follows the building while the map moves.</summary>
public class Window_BuildingOperate : UIWindow
{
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
        [1] = [new(0, -110)],
        [2] = [new(-85, -110), new(85, -110)],
        [3] = [new(-170, -80), new(0, -110), new(170, -80)],
        [4] = [new(-260, -80), new(-85, -110), new(85, -110), new(260, -80)],
        [5] = [new(-360, -80), new(-180, -95), new(0, -110), new(180, -95), new(360, -80)],
    };

    readonly Dictionary<eBuildSelect, SceneObject> buttons = [];
    Transform container = null!;
    Param param;

    protected override void OnInit()
    {
        base.OnInit();
        container = Bind<Transform>("Container");
        buttons.Clear();
        foreach (var action in Enum.GetValues<eBuildSelect>())
        {
            if (container.Find("Btn_" + action) is not { } button)
                continue;
            buttons[action] = button.SceneObject;
            button.GetComponent<GameButton>()!.onEnableClick.Add(() => param.clickAction?.Invoke(action));
        }
    }

    protected override void OnData()
    {
        base.OnData();
        param = DataAs<Param>();
        if (param.buildingData is { } building)
            SetData(building);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        RunTimer.Instance.OnLateUpdate += SetPointion;
    }

    protected override void OnClose()
    {
        base.OnClose();
        RunTimer.Instance.OnLateUpdate -= SetPointion;
        if (param.buildingData is { } building)
            EventHelper.Instance.Do(param.closeAction, building);
        param = default;
    }

    void SetData(HomeBuildingData building)
    {
        foreach (var button in buttons.Values)
            button.SetActive(false);
        container.Bind<Text>("NameBg/BuildingName").Content = building.name;
        container.Bind<Text>("LevelBg/BuildingName").Content = $"Lv{building.level}";
        var places = buttonPosDict.GetValueOrDefault(param.selectList.Count, []);
        foreach (var (action, place) in param.selectList.OrderDescending().Zip(places))
        {
            var button = buttons[action];
            button.Transform.AnchoredPosition = place;
            button.SetActive(true);
            if (action == eBuildSelect.BuildingSpeedUp)
                button.Transform.Bind<Text>("CostBg/CostText").Content = $"<color=#0DD1F8>x</color> {building.JumpCDGem}";
            if (action == eBuildSelect.Collect)
                button.Transform.Bind<Image>("Icon").Sprite = AssetManager.Instance.LoadSpriteItem(
                    IconType.Token,
                    BuildingBalloonMgr.GetResIcon(building.buildingType)
                );
        }
        SetPointion();
    }

    void SetPointion()
    {
        if (param.target != null)
            container.Position = param.target.Position;
    }
}
