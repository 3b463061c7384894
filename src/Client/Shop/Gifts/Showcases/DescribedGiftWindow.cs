/// <summary>A gift pack of gems and things in front of a place, with a line about it.</summary>
public abstract class DescribedGiftWindow : GemsAndThingsWindow
{
    protected override void UpdateUIWidget(ConfSell row)
    {
        base.UpdateUIWidget(row);
        Bind<Text>("Reward_Desc").SetI18N(row.desc);
        Bind<Image>("bg1").SetSprite(IconType.Gift, row.bgImage);
        ShowGuest(row);
    }

    protected abstract void ShowGuest(ConfSell row);
}
