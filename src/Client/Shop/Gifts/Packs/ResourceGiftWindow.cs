/// <summary>A gift pack of one resource, with its picture.</summary>
/// <param name="pictures">The icon set of that picture.</param>
public abstract class ResourceGiftWindow(GiftType type, IconType pictures) : Window_ResourcesGift(type)
{
    protected override void UpdateUIWidget(ConfSell row)
    {
        base.UpdateUIWidget(row);
        Bind<Image>("Image_Title").SetSprite(pictures, row.bgImage);
    }
}
