/// <summary>A gift pack of iron.</summary>
public class Window_ResourcesIronGift() : ResourceGiftWindow(GiftType.ResourcesIronGift, IconType.Token);
