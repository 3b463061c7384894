using System.Globalization;

/// <summary>A building that can be built, with its price and its time.</summary>
public class ConstrustListItemScript : Component
{
    static readonly Color green = Color.Parse("#ADFF31");
    static readonly Color red = Color.Parse("#F65356");

    public Image? Image_BuildIcon;
    public Image? Image_Tok;
    public Text? Text_BuildName;
    public Text? Text_UpgradeTime;
    public Text? Text_TokNum;
    public Text? Text_Info;
    public SceneObject? Image_Lock;
    public SceneObject? Rect_BuildTok;
    public GameButton? GameButton;

    ConfBuilding? confBuilding;
    int gridID;

    public static void GetConstrustListItem(Transform content)
    {
        var template = AssetManager.Instance.LoadOneAssetItemWithPathAndExt<SceneObject>(
            ResourcePath.GetUITemplatePath("Window_Building/ConstrustListItem"),
            ".prefab"
        );
        template?.Copy().Transform.SetParent(content, keepWorld: false);
    }

    public void InitUI(ConfBuilding row, int grid)
    {
        confBuilding = row;
        gridID = grid;
        var isLocked = Window_ConstrustListScript.IsLocked(row);
        Image_Lock!.SetActive(isLocked);
        Rect_BuildTok!.SetActive(!isLocked);
        var resource = ConfGameResource.Get(row.upgradeResource);
        Image_BuildIcon!.Sprite = AssetManager.Instance.LoadSpriteItem(IconType.BuildingIcon, row.buildingIcon);
        Text_BuildName!.Content = TextOf(row.name);
        Text_UpgradeTime!.Content = $"{row.upgradeTime}s";
        Text_Info!.Content = TextOf(isLocked ? "UI_Window_Construst_02" : ConfBuildingClass.Get(row.buildingClass)?.buildDesc);
        Image_Tok!.Sprite = resource == null ? null : AssetManager.Instance.LoadSpriteItem(IconType.Token, resource.resIcon);
        Text_TokNum!.Content = row.upgradeCost.ToString(CultureInfo.InvariantCulture);
        Text_TokNum.Color = PlayerModel.Instance.GetTokForInt(row.upgradeResource) < row.upgradeCost ? red : green;
    }

    protected override void OnStart() => GameButton!.onEnableClick.Add(onhandleClick);

    void onhandleClick()
    {
        if (confBuilding != null)
            HomeModel.Instance.CSBuyBuilding(confBuilding.sn, gridID);
    }
}
