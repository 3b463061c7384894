/*
 * Tests the shop window, the offers behind it and the windows that ask before a purchase. Most
 * tests fill the stock with a message, open a page, tap a cell and compare the request that goes
 * out. Answers of the server are sent by hand with Receive, since nothing replies by itself. The
 * player starts with 100 gems, and several prices are chosen around that sum. The theories on
 * food, beds and VIP cards test the rules without a window.
 */
using msg;
using Orvex.Engine;
using Orvex.UI;

public sealed class ShopWindowTests : ShopTest
{
    const int Pouch = 10401;
    const int CogBag = 1;
    const int BattleBag = 2;

    /// <summary>
    /// FirstPay ends on the gems because no gift is in stock here; with one in stock it leads to
    /// GiftList, as a later test shows.
    /// </summary>
    [Theory]
    [InlineData(OpenShopType.Featured, "FeaturedList")]
    [InlineData(OpenShopType.Gems1, "GemList")]
    [InlineData(OpenShopType.BattleItems, "BattleList")]
    [InlineData(OpenShopType.FirstPay, "GemList")]
    public void It_opens_on_the_page_that_was_asked_for_if_that_has_something(OpenShopType asked, string page)
    {
        // Starting from Resources makes sure that the page really changes in a shop that is
        // already open.
        OpenShop(OpenShopType.Resources);
        Assert.Equal(page, Page(OpenShop(asked)));
    }

    [Fact]
    public void A_gem_package_is_ordered_once_and_closing_runs_the_openers_actions()
    {
        var closed = "";
        // The shop is first opened and closed without actions, so the second opening has to bring
        // its own into a window that was used before.
        OpenShop(OpenShopType.Gems);
        WindowManager.HideWindow(WindowType.Window_Shop);
        var shop = Show(
            WindowType.Window_Shop,
            new Window_ShopScript.Param
            {
                OpenShopType = OpenShopType.Gems,
                CloseCallBack = () => closed += 1,
                CloseCallBack2 = () => closed += 2,
            }
        );
        Tap(Rows<ShopGemsItemScript>(shop).Single(static cell => cell.price.Content == "US$9.99").payBtn);
        Assert.Equal(3, Assert.Single(Sent<CSRequestOrderId>()).productSn);

        Click(shop, "Rect_Top/gameButton_Close");
        // The digits are appended to a text, so "12" proves that both actions ran once and in this
        // order.
        Assert.Equal(("12", false), (closed, WindowManager.IsOpen(WindowType.Window_Shop)));
    }

    [Fact]
    public void The_shelf_follows_the_stock_and_gives_way_when_it_is_empty()
    {
        Receive(new SCGiftInit { giftInfos = [Gift(Pouch)] });
        var shop = OpenShop(OpenShopType.FirstPay);
        Assert.Equal(("GiftList", "US$0.99"), (Page(shop), Rows<ShopFeatureGiftItemScript>(shop).Single().price.Content));
        // One purchase uses up the pouch. Its cell stays on the shelf, but tapping the button must
        // send no order.
        Receive(new SCGiftUpdate { mods = [Gift(Pouch, bought: 1)] });
        Tap(Rows<ShopFeatureGiftItemScript>(shop).Single().payBtn);
        Assert.Empty(Sent<CSRequestOrderId>());
        // With the last gift gone, the open shop has to leave the page and hide its tab.
        Receive(new SCGiftUpdate { dels = [Pouch] });
        Assert.Equal(("GemList", false), (Page(shop), Shows(shop, "Toggle_Gift")));
    }

    /// <summary>
    /// With 1001 food, row 1 fills up to 3000 and row 2 to 5000, which gives 1999 and 3999. At or
    /// above the mark nothing is sold, and 6000 doesn't give a negative amount.
    /// </summary>
    [Theory]
    [InlineData(1, 1001, 1999, false)]
    [InlineData(2, 1001, 3999, false)]
    [InlineData(2, 5000, 0, true)]
    [InlineData(1, 6000, 0, true)]
    public void Food_is_sold_by_what_is_missing(int row, int food, int sold, bool isFull)
    {
        var player = PlayerModel.Instance;
        player.Food = food;
        var offer = ShopOffer.Of(ConfShop.Get(row)!);
        // Add is the amount after the purchase and Now the one before, so the difference is what
        // is sold. The price must be reckoned from just that difference.
        Assert.Equal((sold, player.GetLackTokForGem(sold, player.TableFood), isFull), (offer.Add - offer.Now, offer.Price, offer.IsFull));
    }

    [Theory]
    [InlineData(1, 75, false)]
    [InlineData(10, 500, true)]
    public void Beds_get_dearer_until_there_are_no_more(int bought, int price, bool isFull)
    {
        PlayerModel.Instance.BuyHeroBagAmount = bought;
        // The pattern "is var" fits any value; it just gives the offer a name inside the
        // expression.
        Assert.Equal((price, isFull), ShopOffer.Of(ConfShop.Get(7)!) is var offer ? (offer.Price, offer.IsFull) : default);
    }

    [Fact]
    public void Items_are_bought_by_the_piece_as_far_as_the_gems_go()
    {
        var shop = OpenShop(OpenShopType.Resources);
        Tap(Goods("Silver Rivet"));
        var question = Opened(WindowType.Window_BuyBattleItem);
        Click(question, "Rect_Choose/GameButton_AddNum");
        // Two pieces cost 80 of the 100 gems. A third at 40 would make 120, so the button for more
        // is hidden.
        Assert.Equal(("80", false), (TextAt(question, "GameButton_Buy/Price/Text"), Shows(question, "GameButton_AddNum")));
        Click(question, "GameButton_Buy");
        Assert.Equal((14, 2), Assert.Single(Sent<CSBuyShopItem>()) is var asked ? (asked.sn, asked.count) : default);
        Receive(new SCBuyShopItemResult { result = true });
        Assert.Equal("x2", TextAt(Opened(WindowType.Window_GetAward), "Image_Bg/Text_Nums"));

        Tap(Goods("Gate Token"));
        Click(Opened(WindowType.Window_BuyBattleItem), "GameButton_Buy");
        Click(Opened(WindowType.Window_TwiceNotarize), "GameButton_OK");
        // The gems don't reach for the token, so OK leads to the gems' page. The one request
        // counted is still that of the rivets.
        Assert.Equal(
            ("GemList", 1, false),
            (Page(shop), Sent<CSBuyShopItem>().Count, WindowManager.IsOpen(WindowType.Window_TwiceNotarize))
        );

        // Looks the cell up anew at each call, because the list makes and reuses cells as it needs
        // them.
        GameButton Goods(string name) => Rows<GeneralShopItemScript>(shop).Single(cell => cell.Text_Name.Content == name).GameButton_Buy;
    }

    [Fact]
    public void A_bag_is_bought_through_its_window_until_its_time_is_over()
    {
        // The bag with number -1 gets no cell, and the sold-out bag comes first although it was
        // sent second.
        Receive(new SCUserShopInfo { diamondGiftbagList = [Bag(BattleBag), Bag(CogBag, bought: 3, left: 2 * Hour), Bag(-1)] });
        // Rows promises no order here, so the cells are sorted by their place in the list before
        // they are used by index.
        var bags = Rows<ShopGiftItemScript>(OpenShop(OpenShopType.Featured))
            .OrderBy(static cell => cell.GetComponent<ListItem>()!.Index)
            .ToList();
        Assert.Equal([true, false], bags.Select(static cell => cell.Text_SoldOut.SceneObject.ActiveSelf));
        Tap(bags[0].GameButton_ItemIcon);
        Assert.False(WindowManager.IsOpen(WindowType.Window_BuyGiftBag));

        Tap(bags[1].GameButton_Buy);
        Click(Opened(WindowType.Window_BuyGiftBag), "GameButton_Buy");
        Assert.Equal(BattleBag, Assert.Single(Sent<CSBuyDiamondGiftbag>()).sn);

        Tap(bags[1].GameButton_Buy);
        // This is a minute after the end of BattleBag; the other bag has two hours. The further
        // run gives the open window time to notice.
        At(Now + Hour + 60_000);
        Run(1);
        Assert.False(WindowManager.IsOpen(WindowType.Window_BuyGiftBag));
    }

    [Fact]
    public void Items_keep_their_counts_in_cells_that_have_shown_heroes()
    {
        const int heroBag = 3;
        // The bag with heroes is shown first so that its cells are reused; all four items of the
        // next bag must still show their counts.
        Show(WindowType.Window_BuyGiftBag, new Window_BuyGiftBagScript.Param(new(Bag(heroBag))));
        var window = Show(WindowType.Window_BuyGiftBag, new Window_BuyGiftBagScript.Param(new(Bag(BattleBag))));
        Assert.Equal(4, Rows<AwardItemScript1>(window).Count(static cell => cell.Text_Num.SceneObject.ActiveInScene));
    }

    [Fact]
    public void Every_avatar_on_sale_has_a_cell_and_the_question_leads_back_to_them()
    {
        Receive(
            new SCAvatarGiftUpdate
            {
                gifts =
                [
                    .. Enumerable
                        .Range(1, 6)
                        .Reverse()
                        .Select(static i => new DAvatarGiftInfo
                        {
                            sn = i,
                            goodsSn = 207 + i,
                            stall = Math.Min(i, 2),
                            location = i,
                            price = 99 + i,
                            timeEnd = Now + Hour,
                        }),
                ],
            }
        );
        var cells = Rows<BuyHeadItemScript>(Show(WindowType.Window_BuyHead));
        Assert.Equal(6, cells.Count);

        // One gem short, so a notice comes up instead of the confirmation. Closing it must leave
        // the avatars open for the next tap.
        Buy("101");
        Click(Opened(WindowType.Window_TwiceNotarize), "GameButton_Close");
        Buy("100");
        Click(Opened(WindowType.Window_TwiceTokenConfirm), "GameButton_Confirm");
        Assert.Equal(1, Assert.Single(Sent<CSBuyAvatarGift>()).sn);
        Receive(new SCBuyAvatarGift { sn = 1 });
        // The window stays open after the purchase, and the new avatar sets a red dot.
        Assert.Equal((true, 1), (WindowManager.IsOpen(WindowType.Window_BuyHead), RedDotManager.Instance.GetPoint(RedDotType.HeadAvatars)));

        static void Buy(string price) =>
            Tap(Rows<BuyHeadItemScript>(Opened(WindowType.Window_BuyHead)).Single(cell => cell.Text_Price.Content == price).GameButton_Buy);
    }

    /// <summary>
    /// A day that has begun counts as a whole one, so one second left gives 1, and a card that has
    /// run out gives -1. With 60 seconds less than five days left, the present period began 60
    /// seconds ago: a reward taken 59 seconds ago belongs to it, one taken 61 seconds ago to the
    /// period before, so the next is due. A takenAgo of 0 means never taken.
    /// </summary>
    [Theory]
    [InlineData(0, 0, -1, false, true)]
    [InlineData(1, 0, 1, true, true)]
    [InlineData(86_400 * 5, 0, 5, true, false)]
    [InlineData(86_400 * 5 - 60, 59, 5, false, false)]
    [InlineData(86_400 * 5 - 60, 61, 5, true, false)]
    public void Periods_of_a_VIP_card_are_counted_back_from_its_end(int secondsLeft, int takenAgo, int days, bool isDue, bool endsSoon)
    {
        var player = PlayerModel.Instance;
        var shop = ShopModel.Instance;
        PlayerInfoModel.Instance.LoadServerTime(Now);
        player.SetVipExpireTime(Now + secondsLeft * 1000L);
        player.SetLastVipRewardTime(takenAgo == 0 ? 0 : Now - takenAgo * 1000L);
        Assert.Equal((days, isDue, endsSoon), (shop.GetVipRemainDay(), shop.IsVipReceive(), shop.IsVipInvalid));
    }

    [Fact]
    public void A_VIP_card_is_refused_beyond_the_limit_and_thanked_for_when_it_is_paid()
    {
        PlayerModel.Instance.SetVipExpireTime(Now + 100 * Hour);
        var cards = Rows<ShopBuyVipItemScript>(Show(WindowType.Window_BuyVip));
        // The second card would go beyond the limit on top of the 100 hours left, so it ends in a
        // notice. Single below proves that it sent no order.
        Tap(cards[1].GameButton_Get);
        Click(Opened(WindowType.Window_TwiceNotarize), "GameButton_OK");
        Tap(cards[0].GameButton_Get);
        Assert.Equal(201, Assert.Single(Sent<CSRequestOrderId>()).productSn);
        // The card was still running, so the thanks speak of a longer time.
        Receive(new SCRechargeSuccessVipAndGift { productSn = 201, transId = "1" });
        Assert.Contains("longer", TextAt(Opened(WindowType.Window_TwiceNotarize), "Image/Text_Info"));
    }
}
