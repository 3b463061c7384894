/// <summary>The kinds of gift calendar.</summary>
public enum ActivityType
{
    ChristmasGift = 1001,
    CommonCalendarGift = 1003,
    AnniversaryGift = 1005,
}
