/// <summary>Gems and one thing.</summary>
public class Window_NorthernGift1() : NorthernGiftWindow(GiftType.NorthernGift1, cellScale: 1);
