/// <summary>The coast's chain of five offers: gems, alone or with things.</summary>
public class Window_S2ChallengeGift() : ChallengeChainWindow(tabs: 5)
{
    protected override GiftType giftType => GiftType.S2ChallengeGift;

    protected override MessageQueueType? GetMessageQueueType() => MessageQueueType.S2ChallengeGift;

    protected override GiftPage MakePage(SceneObject tab, int number) => new S2ChallengeGiftPage(this, tab, number);

    protected override void SetAwardItems(ConfSell row, DDropInfo drop) =>
        ShowGroup(drop.bonus is [] ? 1 : 2, row, drop, DropAwards.Things(drop, 1));
}
