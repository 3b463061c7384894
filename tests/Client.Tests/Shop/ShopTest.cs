/*
 * Sets up a shop that can be used without a server, and holds the helpers that the shop's tests
 * share. The constructor brings the player, the gems and the recharge packages in by the same
 * messages that a server would send. Derived tests then build offers with Gift and Bag, move the
 * clock with At and press buttons with Tap. Both At and Tap run the client afterwards, so a test
 * can look at the result at once.
 */
using msg;
using Orvex.Engine;
using Orvex.UI;

/// <summary>A player with 100 gems in the shop that ships with the game.</summary>
public abstract class ShopTest : GameTest
{
    /// <summary>
    /// In milliseconds, like the server's clock.
    /// </summary>
    protected const long Hour = 3_600_000;

    protected ShopTest()
    {
        // Requests of these kinds are read back with Sent; a test that needs another kind has to
        // add it.
        Listen(
            MsgDef.CSRequestOrderId,
            MsgDef.CSBuyShopItem,
            MsgDef.CSBuyDiamondGiftbag,
            MsgDef.CSBuyAvatarGift,
            MsgDef.CSObtainFirstPayGift
        );
        // The shop fills the screen, and its lists make only the rows that are in sight.
        LayerManager.UIRootObject!.Transform.Size = new(Screen.LayoutWidth, Screen.LayoutHeight);
        Receive(new SCItemInit());
        PlayerModel.Instance.Gem = 100;
        PlayerModel.Instance.InitDiamondPairs();
        // The packages are copied from the shipped table, so prices and numbers in the tests are
        // those of ConfRechargePackage.
        Receive(
            new SCRechargePackageList
            {
                payCallbackUrl = "",
                packageList = ConfRechargePackage.array.ConvertAll(static row => new DRechargePackage
                {
                    sn = row.sn,
                    type = row.type,
                    name = row.name,
                    rechargeImage = row.rechargeImage,
                    labelDesc = row.labelDesc,
                    labelColor = row.labelColor,
                    sellType = row.sellType,
                    priceId = row.priceId,
                    showPrice = row.showPrice,
                }),
            }
        );
    }

    public override void Dispose()
    {
        // Windows are closed while what the base class set up is still there.
        WindowManager.HideAllWindow();
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// The end is a point in time on the server's clock, unlike the time left in Bag.
    /// </summary>
    protected static DGiftInfo Gift(int sn, int bought = 0, long end = Now + Hour) =>
        new()
        {
            sn = sn,
            buyedAmount = bought,
            dispearTime = end,
        };

    /// <summary>
    /// The time left is a span in milliseconds that starts when the message is received.
    /// </summary>
    protected static DShopGiftBag Bag(int sn, int bought = 0, long left = Hour) =>
        new()
        {
            sn = sn,
            buyNum = bought,
            leftTime = left,
        };

    protected static UIWindow OpenShop(OpenShopType page) =>
        Show(WindowType.Window_Shop, new Window_ShopScript.Param { OpenShopType = page });

    /// <summary>Sets the server's clock.</summary>
    protected static void At(long time)
    {
        PlayerInfoModel.Instance.LoadServerTime(time);
        Run();
    }

    protected static void Tap(GameButton button)
    {
        button.ExecuteClickEvent();
        Run();
    }

    /// <summary>The name of the shop's list that shows.</summary>
    protected static string Page(UIWindow shop) =>
        Rows<Canvas>(shop).Single(static list => list.Enabled && list.Name.StartsWith("scrollViewLoop_", StringComparison.Ordinal)).Name[
            "scrollViewLoop_".Length..
        ];
}
