/*
 * Tests gifts and gift bags from the server's message to the pop-up, the window and the order.
 * Messages go in through Receive, and the server's clock is moved with At, since pauses and ends
 * are measured by it. The results are read from the message queue, from the open windows or from
 * the requests that were sent. Several tests walk through the shipped ConfSell table, so new rows
 * are checked without a change here.
 */
using msg;
using Orvex.Engine;
using Orvex.UI;

public sealed class GiftTests : ShopTest
{
    const int FirstPay = 501;
    const int Food = 14021;

    /// <summary>
    /// Takes the message out as well as looking for it, so a pop-up from one step can't be mistaken
    /// for one of the next.
    /// </summary>
    static bool TakePopUp(MessageQueueType type)
    {
        var waits = MessageQueueManager.Instance.IsContainKey(type);
        MessageQueueManager.Instance.RemoveMessage(type);
        return waits;
    }

    /// <summary>
    /// The pause counts from the last pop-up, not from the last login: at hour 25 the login of hour
    /// 23 is just two hours old, yet the pack pops up again. An update pops up a pack that is new
    /// to the client, so the fourth step stays quiet. The fifth takes the pack away, which makes it
    /// new in the sixth, and the -1 beside it doesn't hinder that.
    /// </summary>
    [Fact]
    public void A_pack_pops_up_when_it_comes_and_at_a_login_only_after_a_pause()
    {
        (long Hours, msg_base Message, bool PopsUp)[] steps =
        [
            (0, new SCGiftInit { giftInfos = [Gift(Food)] }, true),
            (23, new SCGiftInit { giftInfos = [Gift(Food)] }, false),
            (25, new SCGiftInit { giftInfos = [Gift(Food)] }, true),
            (25, new SCGiftUpdate { adds = [Gift(Food)] }, false),
            (25, new SCGiftUpdate { mods = [Gift(Food)], dels = [Food] }, false),
            (25, new SCGiftUpdate { adds = [Gift(Food), Gift(-1)] }, true),
        ];
        foreach (var (hours, message, popsUp) in steps)
        {
            At(Now + hours * Hour);
            Receive(message);
            Assert.Equal(popsUp, TakePopUp(MessageQueueType.ResourcesFoodGift));
        }
    }

    [Fact]
    public void Nothing_that_a_new_player_is_offered_pops_up()
    {
        // These are the rows with a limit whose value2 is empty or "1". NotEmpty is needed because
        // the test would pass without checking anything if the table had no such row.
        var first = ConfSell.array.FindAll(static row => row.limitType != 0 && row.value2 is "" or "1");
        Assert.NotEmpty(first);
        Receive(new SCGiftInit { giftInfos = first.ConvertAll(static row => Gift(row.sn)) });
        // TakePopUp serves as the condition here, so each message type is looked up in turn.
        Assert.DoesNotContain(Enum.GetValues<MessageQueueType>(), TakePopUp);
    }

    [Fact]
    public void Every_pack_with_an_icon_has_a_window_with_all_its_pictures()
    {
        foreach (var row in ConfSell.array.FindAll(static row => row.position != 0))
        {
            // The offers of a chain come together.
            var offers = ConfSell.array.FindAll(other => other == row || row.group != 0 && other.type == row.type);
            Receive(new SCGiftInit { giftInfos = offers.ConvertAll(static offer => Gift(offer.sn)) });
            Assert.True(MessageQueueManager.OpenGift(row));
            var window = Opened(WindowManager.CurrentWindow);
            // An image without a sprite is accepted when its alpha is zero, since it can't be
            // seen.
            Assert.DoesNotContain(Rows<Image>(window), static image => image.Sprite == null && image.Color.A > 0);
            // The next round reads CurrentWindow, so this pack's window must not stay open.
            WindowManager.HideAllWindow();
        }
    }

    [Fact]
    public void The_things_that_a_pack_lists_are_those_of_its_drop()
    {
        foreach (var row in ConfSell.array.FindAll(static row => (GiftType)row.type is GiftType.FirstPay or GiftType.FeatureGift))
        {
            var drop = ConfDrops.Get(row.dropId)!;
            // The gems come first, then the sure items in the order of the drop, each with the
            // count at the same place in itemNum. The pictures and texts of the row must follow
            // that order.
            Assert.Equal(
                [
                    $"Token/icon_resource_gem {drop.gemMin}",
                    .. drop.sureItem.Zip(drop.itemNum, static (item, count) => $"Item/icon_item_{item} {count}"),
                ],
                row.itemImage.Zip(row.itemDesc, static (image, count) => $"{image} {count}")
            );
        }
    }

    [Fact]
    public void A_packs_window_follows_its_stock_orders_it_and_closes_with_it()
    {
        Receive(new SCGiftInit { giftInfos = [Gift(Food)] });
        var window = Show(WindowType.Window_ResourcesFoodGift);
        Receive(new SCGiftUpdate { mods = [Gift(Food, bought: 1)] });
        Assert.Equal(("Left: 1", 3), (TextAt(window, "StockText"), Rows<AwardItemScript1>(window).Count));
        Click(window, "GameButton_Confirm");
        Assert.Equal(Food, Assert.Single(Sent<CSRequestOrderId>()).productSn);
        Run();

        Show(WindowType.Window_ResourcesFoodGift);
        // Gift ends at Now + Hour, so this is one second too late. The open window has to close by
        // itself, and a new attempt to show it must fail too.
        At(Now + Hour + 1000);
        Assert.False(WindowManager.IsOpen(WindowType.Window_ResourcesFoodGift));
        WindowManager.ShowWindow(WindowType.Window_ResourcesFoodGift);
        Run();
        Assert.False(WindowManager.IsOpen(WindowType.Window_ResourcesFoodGift));
    }

    [Fact]
    public void The_first_pay_gift_leads_to_the_shop_until_it_can_be_taken()
    {
        Receive(new SCGiftInit { giftInfos = [Gift(FirstPay)] });
        var window = Show(WindowType.Window_FirstPayGift);
        var quiet = window.FindChildComponentByPath<Toggle>("Image3/Spam")!;
        // With this toggle on, the tip below must not open the window again.
        quiet.IsOn = true;
        Click(window, "Image3/GameButton_Confirm");
        Opened(WindowType.Window_Shop);
        MessageQueueManager.Instance.MessageTip((int)MessageQueueType.FirstPayGift);
        Run();
        Assert.False(WindowManager.IsOpen(WindowType.Window_FirstPayGift));

        // Once the gift can be taken, the tip opens the window in spite of the toggle, which is
        // found switched off. The gift's end at Now + Hour no longer counts either: two hours on,
        // the window opens and shows no time.
        Receive(new SCFirstPayGiftUpdate { firstPay = true });
        MessageQueueManager.Instance.MessageTip((int)MessageQueueType.FirstPayGift);
        At(Now + 2 * Hour);
        Assert.Equal((false, false), (Shows(Opened(WindowType.Window_FirstPayGift), "Time"), quiet.IsOn));
        Click(window, "Image3/GameButton_Confirm");
        Assert.Equal(FirstPay, Assert.Single(Sent<CSObtainFirstPayGift>()).sn);
    }

    /// <summary>
    /// The badge follows the last message and not the bags in stock: after two bags were added it
    /// shows 2, after one more message with a single bag it shows 1. The advertised bag stays when
    /// others are added and goes when it is deleted, with no other taking its place. A bag in the
    /// full list of SCUserShopInfo counts for the badge but isn't advertised.
    /// </summary>
    [Fact]
    public void The_main_screen_advertises_the_new_bag_that_comes_first_as_long_as_it_is_there()
    {
        const int cogs = 1;
        const int battle = 2;
        const int stores = 5;
        (msg_base Message, int? Advertised, int Badge)[] steps =
        [
            (new SCUserShopDiamondGiftbagUpdate { adds = [Bag(battle)] }, null, 1),
            (new SCUserShopDiamondGiftbagUpdate { adds = [Bag(stores), Bag(cogs)] }, cogs, 2),
            (new SCUserShopDiamondGiftbagUpdate { adds = [Bag(battle)] }, cogs, 1),
            (new SCUserShopDiamondGiftbagUpdate { dels = [cogs] }, null, 0),
            (new SCUserShopDiamondGiftbagUpdate { adds = [Bag(cogs)] }, cogs, 1),
            (new SCUserShopInfo { diamondGiftbagList = [Bag(cogs)] }, null, 1),
        ];
        foreach (var (message, advertised, badge) in steps)
        {
            Receive(message);
            Assert.Equal(
                (advertised, badge),
                (ShopGiftModel.Instance.PushDiamondGiftBagInfo?.Id, RedDotManager.Instance.GetPoint(RedDotType.ShopGiftBagButton))
            );
        }
    }
}
