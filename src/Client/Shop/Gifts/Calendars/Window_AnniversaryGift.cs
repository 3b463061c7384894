/// <summary>The calendar of the anniversary: seven days in the places that the template gives them.</summary>
public class Window_AnniversaryGift : DecoratedCalendarWindow
{
    /// <summary>
    /// GiftWindow takes this pop-up out of the queue when the window closes, so it doesn't come
    /// again after the player has seen it.
    /// </summary>
    protected override MessageQueueType? GetMessageQueueType() => MessageQueueType.AnniversaryGift;

    protected override void ShowDays(List<CalendarDay> days) =>
        ShopRow.Fill<AnniversaryGiftItem, CalendarDay>(calendarGrid, days, static (cell, day) => cell.SetData(day));

    protected override void UpdateView(GiftOffer offer)
    {
        base.UpdateView(offer);
        mStock.SceneObject.SetActive(!offer.IsSoldOut);
    }

    protected override void UpdateUIWidget(ConfSell row)
    {
        base.UpdateUIWidget(row);
        Bind<Image>("TitleImage").SetSprite(IconType.Gift, row.rewardTitleBg);
        // The row's scales match the decorations by position, and a decoration beyond the end of
        // the array gets 1. With two scales and three decorations, the third stands at its plain
        // size.
        foreach (var (index, decoration) in decorateList.Index())
            decoration.LocalScale = new(index < row.dalyDecorateImageScale.Length ? row.dalyDecorateImageScale[index] : 1);
    }

    protected override void UpdateTxt(string timeLeft) => Text_Time.Content = $"{TimeLabel}   {timeLeft}";
}
