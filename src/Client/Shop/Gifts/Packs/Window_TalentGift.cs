/// <summary>A gift pack of the emblems that talents cost.</summary>
public class Window_TalentGift() : RewardListGiftWindow(GiftType.TalentGift)
{
    protected override void UpdateUIWidget(ConfSell row)
    {
        base.UpdateUIWidget(row);
        Bind<Image>("Image1").Tint(row.bgImageColor);
        Bind<Image>("Image7").SetSprite(IconType.Summon, row.bgImageFrame);
        Bind<Text>("Title").ShowTitle(row);
    }
}
