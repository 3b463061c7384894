/// <summary>A gift pack of food.</summary>
public class Window_ResourcesFoodGift() : ResourceGiftWindow(GiftType.ResourcesFoodGift, IconType.Token);
