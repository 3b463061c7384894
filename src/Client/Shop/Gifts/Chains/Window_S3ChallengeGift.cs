/// <summary>The night road's chain of four offers: gems, things, or both.</summary>
public class Window_S3ChallengeGift() : ChallengeChainWindow(tabs: 4)
{
    protected override GiftType giftType => GiftType.S3ChallengeGift;

    protected override MessageQueueType? GetMessageQueueType() => MessageQueueType.S3ChallengeGift;

    protected override GiftPage MakePage(SceneObject tab, int number) => new S3ChallengeGiftPage(this, tab, number);

    protected override void SetAwardItems(ConfSell row, DDropInfo drop)
    {
        // The order matters: a drop without gems takes group 3 before its things are looked at,
        // even if it has none. With gems, an empty bonus gives group 1 and anything else group 2.
        var group = drop switch
        {
            { diamond: < 1 } => 3,
            { bonus: [] } => 1,
            _ => 2,
        };
        ShowGroup(group, row, drop, DropAwards.Things(drop, 1));
    }
}
