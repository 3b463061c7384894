/// <summary>A chain of four offers, each of gems and up to two things. Its data is the <see cref="GiftType"/>.</summary>
public class Window_ChallengeGift() : ChallengeChainWindow(tabs: 4)
{
    /// <summary>Where the row of rewards stands, and how large they are.</summary>
    protected readonly record struct RowLook(float X, float Spacing, float Gems, float First, float Second = 1.2f);

    /// <summary>
    /// Data that is missing or of another type gives None.
    /// </summary>
    protected override GiftType giftType => Data as GiftType? ?? GiftType.None;

    protected override MessageQueueType? GetMessageQueueType()
    {
        // Only these two kinds have a pop-up here. Any other is logged and gives null, so closing
        // the window removes nothing from the queue.
        if (giftType is GiftType.ChallengeGift or GiftType.TavernChallengeGift)
            return MessageQueueManager.PopUpOf(giftType);
        LogHub.Error("不支持未定义的礼包类型");
        return null;
    }

    protected override GiftPage MakePage(SceneObject tab, int number) => new ChallengeGiftPage(this, tab, number);

    /// <summary>
    /// Counts the gems as a reward too. The last case takes two rewards as well as every number not
    /// named.
    /// </summary>
    protected virtual RowLook LookOf(int rewards) =>
        rewards switch
        {
            1 => new(0, 220, 1.5f, 1.65f),
            3 => new(70, 130, 1.1f, 1.2f),
            _ => new(70, 220, 1.25f, 1.4f),
        };

    protected override void SetAwardItems(ConfSell row, DDropInfo drop)
    {
        var items = Bind<Transform>("Rect_Reward/Items");
        var gems = Bind<Transform>("Rect_Reward/Items/Diamond");
        gems.SceneObject.SetActive(drop.diamond > 0);
        Bind<Text>("Rect_Reward/Items/Diamond/Text").ShowGems(row, drop);
        items.FillCells(DropAwards.Things(drop, 1));

        // Gems with two things make 3, so the row stands at 70 with a spacing of 130. The cells
        // above get only the things, as the gems have their own node.
        var look = LookOf(DropAwards.GemsAndThings(drop, 1).Count);
        items.SetAnchorPositionX(look.X);
        items.GetComponent<RowLayout>()!.Spacing = look.Spacing;
        gems.LocalScale = new(look.Gems);
        Bind<Transform>("Rect_Reward/Items/Item1").LocalScale = new(look.First);
        Bind<Transform>("Rect_Reward/Items/Item2").LocalScale = new(look.Second);
        // Comes last, because the visible cells, the spacing and the scales set above all bear on
        // how the row is laid out.
        Layout.Rebuild(items);
    }
}
