/// <summary>A reward to choose. A tap picks it; its corner explains it.</summary>
public class CustomGiftPoolItem : Component
{
    // The template sets these.
    public GameButton btnItem = null!;
    public AwardItemScript1 AwardItem = null!;
    public Image imgCheck = null!;
    public GameButton btnTip = null!;

    Action? OnClickAction;

    public void SetItemData(ConfCustomPackage confDrop, Action onClick)
    {
        OnClickAction = onClick;
        AwardItemHelper.SingleDropToSingleItem(confDrop.dropId, AwardItem);
    }

    public void CheckItem(bool isChecked) => imgCheck.SceneObject.SetActive(isChecked);

    protected override void OnCreate()
    {
        btnItem.onEnableClick.Add(() => OnClickAction?.Invoke());
        btnTip.onEnableClick.Add(AwardItem.ShowItemTip);
    }
}
