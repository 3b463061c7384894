/// <summary>A chain with one price, that of the chosen tab.</summary>
public abstract class ChallengeChainWindow(int tabs) : ChainGiftWindow(tabs)
{
    protected override void bindingData()
    {
        base.bindingData();
        Text_Time = Bind<Text>("Time/Item/Text");
        price = new(
            BindButton("GameButton_Confirm", () => BuyCollection(giftInfo)),
            Bind<Text>("GameButton_Confirm/Text"),
            Bind<Text>("StockText")
        );
    }
}
