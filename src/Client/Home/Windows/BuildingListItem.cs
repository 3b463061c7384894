/// <summary>A building in a list: what it is, and its price and time, or a lock. The lock doesn't keep it from being clicked.</summary>
public abstract class BuildingListItem : Component
{
    public Image Image_BuildIcon = null!;
    public Image Image_Tok = null!;
    public Text Text_BuildName = null!;
    public Text Text_UpgradeTime = null!;
    public Text Text_TokNum = null!;
    public Text Text_Info = null!;
    public SceneObject Image_Lock = null!;
    public SceneObject Rect_BuildTok = null!;
    public GameButton GameButton = null!;

    string? lockReason;
    bool isTooDear;

    protected abstract void onhandleClick();

    protected override void OnCreate() => GameButton.onEnableClick.Add(OnClick);

    /// <param name="lockedBy">What opens it, in the place of its description; null when it is open.</param>
    protected void Show(ConfBuilding row, string? lockedBy)
    {
        lockReason = lockedBy;
        isTooDear = false;
        Image_BuildIcon.SetSprite(IconType.BuildingIcon, row.buildingIcon);
        Text_BuildName.SetI18N(row.name);
        Text_Info.Content = lockedBy ?? TextOf(ConfBuildingClass.Get(row.buildingClass)?.buildDesc);
        Image_Lock.SetActive(lockedBy != null);
        Rect_BuildTok.SetActive(lockedBy == null);
    }

    protected void ShowPrice(int resource, int cost, int seconds)
    {
        isTooDear = ConfGameResource.Get(resource) is { } kind && PlayerModel.Instance.GetTokForString(kind.resType) < cost;
        Text_UpgradeTime.Content = $"{seconds}s";
        BuildingCosts.Show(Image_Tok, Text_TokNum, resource, cost);
        if (cost < 1)
            Text_TokNum.SetI18N("building_button_free_txt_001");
    }

    /// <summary>No gems are asked, for the builder or for the price, where the server will say no.</summary>
    void OnClick()
    {
        if (lockReason != null && (isTooDear || !BuildQueueModel.Instance.IsIdle))
            TipManager.ShowErrorTip(lockReason);
        else
            onhandleClick();
    }
}
