/// <summary>The bar of the running boost, on an object of the style "boost-bar". It hides while there is none.</summary>
public class MainUI_AddResItem
{
    /// <summary>In place of a map's number: shows a boost whichever maps it is for.</summary>
    public const int AnyMap = 0;

    /// <summary>For the land at home, whose loot no boost raises.</summary>
    public const int NoMap = int.MaxValue;

    readonly SceneObject root;
    readonly Slider Slider_AddResItem;
    readonly Image Image_ResAdd;
    readonly Text Text_ResAddTime;
    DHumanBuff? curData;
    int _Type;

    public MainUI_AddResItem(SceneObject root)
    {
        this.root = root;
        Slider_AddResItem = root.Transform.Bind<Slider>("Slider_AddResItem");
        Image_ResAdd = root.Transform.Bind<Image>("Slider_AddResItem/Image_ResAdd");
        Text_ResAddTime = root.Transform.Bind<Text>("Slider_AddResItem/Text_ResAddTime");
        root.GetComponent<GameButton>()!.onEnableClick.Add(OnClickAddRes);
    }

    /// <summary>Shows the boost of this map from now on, and counts its time down.</summary>
    public void Follow(Subscriptions whileShown, int map)
    {
        InitData(map);
        whileShown.Add(ApplicationCMD.ADD_RES_UPDATE, () => InitData(map));
        whileShown.CountDown(UpdateSlider);
    }

    public void InitData(int type)
    {
        _Type = type;
        curData = ItemModel.Instance.GetAddItemRes();
        if (curData != null && ConfItem.Get(curData.sn) is { } item && (type <= AnyMap || item.p1.Contains(type)))
            Image_ResAdd.SetSprite(IconType.Item, item.effectImage);
        else
            curData = null;
        UpdateSlider();
    }

    public void UpdateSlider()
    {
        var left = curData == null ? 0 : Countdown.SecondsUntil(curData.expireTime);
        root.SetActive(left > 0);
        if (left <= 0)
        {
            curData = null;
            return;
        }
        Slider_AddResItem.Value = (float)left / Math.Max(1, (curData!.expireTime - curData.createTime) / 1000);
        Text_ResAddTime.Content = Countdown.Text(left);
    }

    void OnClickAddRes()
    {
        if (curData == null || ConfItem.Get(curData.sn) is not { } item)
            return;
        var title = TextOf(item.name);
        var effect = TextOf(item.effectDes, Text_ResAddTime.Content);
        if (_Type == AnyMap)
            TipManager.ShowCommonTip(title, effect, Slider_AddResItem.Beside(new(0.4f, -0.2f)), 1);
        else
            TipManager.ShowCommonTip(title, effect, Slider_AddResItem.Beside(new(0, 0.25f)), 0);
    }
}
