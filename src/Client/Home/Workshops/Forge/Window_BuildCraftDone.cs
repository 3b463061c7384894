/// <summary>What has been taken out of a forge or the lodge.</summary>
public class Window_BuildCraftDone : WorkshopDoneWindow
{
    public readonly record struct Param(int ItemId, int ItemNum);

    public static void Open(Param param) => WindowManager.ShowWindow(WindowType.Window_BuildCraftDone, param);

    protected override void OnOpen()
    {
        base.OnOpen();
        // The guide's step 400010 points at this window only while it is open, and it leads to
        // Confirm.
        WhileOpen.GuideTarget(GuideId.Guide_400010, Confirm);
    }

    protected override void initUI()
    {
        var (itemId, count) = DataAs<Param>();
        // An item id without a row in the table leaves the icon and the name as they were.
        if (ConfItem.Get(itemId) is not { } item)
            return;
        Icon.SetSprite(IconType.Item, item.icon);
        Text_Name.Content = $"{TextOf(item.name)} <color=#fff1a5>x{count}</color> ";
    }
}
