/// <summary>A gift pack of gems and one or two artifacts, or what makes them grow.</summary>
public class Window_ArtifactGiftScript() : GroupedGiftWindow(GiftType.ArtifactGift)
{
    protected override void UpdateUIWidget(ConfSell row)
    {
        base.UpdateUIWidget(row);
        Bind<Image>("Image6").SetSprite(IconType.Summon, row.bgImageFrame);
    }

    protected override void SetAward(ConfSell row, DDropInfo drop)
    {
        var awards = DropAwards.GemsAndThings(drop, RowScale);
        ShowPair(drop, awards.Count == 2);
        ShowRow(awards, awards.Count == 3);
    }
}
