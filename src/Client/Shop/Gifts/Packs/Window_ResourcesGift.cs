/// <summary>A gift pack for all the stores.</summary>
public class Window_ResourcesGift : RewardListGiftWindow
{
    public Window_ResourcesGift()
        : this(GiftType.ResourcesGift) { }

    /// <summary>
    /// For subclasses such as ResourceGiftWindow, which keep this look and pass the type of their
    /// own pack; that type decides which offer UpdateData finds.
    /// </summary>
    protected Window_ResourcesGift(GiftType type)
        : base(type) { }

    protected override void UpdateUIWidget(ConfSell row)
    {
        base.UpdateUIWidget(row);
        Bind<Image>("Image1").Tint(row.bgImageColor);
        Bind<Image>("Frame").SetSprite(IconType.Summon, row.bgImageFrame);
        Bind<Text>("Title").ShowTitle(row);
    }
}
