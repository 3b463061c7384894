/// <summary>A place of a package in the list: a plus, or what the player has chosen for it.</summary>
public class CustomGiftItemPos : Component
{
    // The template sets these.
    public GameButton btnRoot = null!;
    public SceneObject goEmpty = null!;
    public AwardItemScript1 AwardItem = null!;

    Action? OnClickAction;

    /// <param name="dropId">0 while nothing is chosen.</param>
    public void SetData(int dropId, Action onClick)
    {
        OnClickAction = onClick;
        goEmpty.SetActive(dropId == 0);
        AwardItem.Hide();
        AwardItemHelper.SingleDropToSingleItem(dropId, AwardItem);
    }

    protected override void OnCreate() => btnRoot.onEnableClick.Add(() => OnClickAction?.Invoke());
}
