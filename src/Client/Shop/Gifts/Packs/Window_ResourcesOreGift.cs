/// <summary>A gift pack of ore, the only one that has a cell for it.</summary>
public class Window_ResourcesOreGift() : ResourceGiftWindow(GiftType.ResourcesOreGift, IconType.Gift)
{
    protected override bool ShowsOre => true;
}
