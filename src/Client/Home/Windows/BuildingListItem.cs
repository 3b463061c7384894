/// <summary>A building in a list: what it is, and its price and time, or a lock. A click on the lock tells what opens it.</summary>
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

    protected abstract void onhandleClick();

    protected override void OnCreate() => GameButton.onEnableClick.Add(OnClick);

    /// <param name="lockedBy">What opens it, in the place of its description; null when it is open.</param>
    protected void Show(ConfBuilding row, string? lockedBy)
    {
        lockReason = lockedBy;
        Image_BuildIcon.SetSprite(IconType.BuildingIcon, row.buildingIcon);
        Text_BuildName.SetI18N(row.name);
        LockedLook.Show(lockedBy != null, Image_BuildIcon, Text_BuildName);
        Text_Info.Content = lockedBy ?? TextOf(ConfBuildingClass.Get(row.buildingClass)?.buildDesc);
        Image_Lock.SetActive(lockedBy != null);
        Rect_BuildTok.SetActive(lockedBy == null);
    }

    protected void ShowPrice(int resource, int cost, int seconds)
    {
        Text_UpgradeTime.Content = TimeHelper.ToTimeText4(seconds);
        BuildingCosts.Show(Image_Tok, Text_TokNum, resource, cost);
        if (cost < 1)
            Text_TokNum.SetI18N("building_button_free_txt_001");
    }

    void OnClick()
    {
        if (lockReason != null)
            TipManager.ShowErrorTip(lockReason);
        else
            onhandleClick();
    }
}
