/*
 * Drives a purchase from the server's messages through the store's sheet to the pay callback.
 * Order sends the package list and the order number and leaves PaySheet open; each test goes on
 * from there. The listener holds the callback address but is started in the middle of one test, so
 * until then a confirmation gets no answer. Log lines that tell of this are gathered in outcomes,
 * and ServiceState.Read shows which paid orders still wait.
 */
using System.Net;
using Kettlehelm;
using msg;
using Orvex.Engine;
using Orvex.UI;

/// <summary>From the server's order over the store's sheet to its confirmation.</summary>
public sealed class PurchaseTests : ServiceTest
{
    readonly TestPorts ports = new();
    readonly HttpListener server = new();
    readonly string address;
    readonly List<string> outcomes = [];

    public PurchaseTests()
    {
        // The listener gets this address here and the client gets it as payCallbackUrl in Order;
        // the two must stay the same.
        address = $"http://127.0.0.1:{ports.Lobby}/pay/";
        server.Prefixes.Add(address);
        WindowManager.RegistWindow<Window_SdkPayLoadingScript>(
            WindowType.Window_SdkPayLoading,
            "",
            "Window_PurchaseLoading/Window_SdkPayLoading",
            false,
            false,
            AlignType.Center,
            false,
            2,
            false,
            ""
        );
        WindowManager.RegistWindow<Window_RechargeError>(
            WindowType.Window_RechargeError,
            "",
            "Window_Shop/Window_RechargeError",
            false,
            false,
            AlignType.Center,
            false,
            2,
            false,
            ""
        );
        LogHub.OnLineFromAnyThread += NoteOutcome;
    }

    public override void Dispose()
    {
        server.Close();
        ports.Dispose();
        base.Dispose();
    }

    [Fact]
    public void The_store_shows_its_price_and_tells_the_shop()
    {
        Order();
        // The "5" in the server's package gives way to the store's own price; 4990000 is 4.99 in
        // millionths.
        Assert.Equal(
            ("$4.99", "4990000", "USD"),
            ShopModel.Instance.GetShopGemsItem(2) is { } item ? (item.uiPrice, item.showPrice, item.currenctCode) : default
        );
        Assert.Equal("$4.99", SceneObject.Find("PaySheet")!.Transform.Children[0].Find("Price")!.GetComponent<Text>()!.Content);
        Assert.True(WindowManager.IsOpen(WindowType.Window_SdkPayLoading));
    }

    [Theory]
    [InlineData("Cancel")]
    [InlineData(null)]
    [InlineData("Pay")]
    public void Without_money_or_where_it_can_not_be_noted_nothing_is_confirmed(string? button)
    {
        Order();
        // A directory under this name keeps a file from being written there, so the payment can't
        // be noted and ends as a failure although Pay was pressed.
        if (button == "Pay")
            Directory.CreateDirectory(Path.Combine(Folders.Data, "accounts.json.new"));
        // Null stands for leaving the sheet with Escape instead of a button.
        if (button == null)
            KeyInput.Press(Key.Escape);
        else
            Click("PaySheet", button);
        Run();
        Assert.False(Shows("PaySheet"));
        Assert.Equal(
            (false, true),
            (WindowManager.IsOpen(WindowType.Window_SdkPayLoading), WindowManager.IsOpen(WindowType.Window_RechargeError))
        );
        Assert.Empty(ServiceState.Read().PaidOrders);
    }

    [Fact]
    public void What_was_paid_is_confirmed_after_a_new_start_too()
    {
        Order();
        Click("PaySheet", "Pay");
        // Nothing listens yet, so the call fails. The order has to stay among the paid ones for
        // the next start.
        Until(() => outcomes.Count > 0 && !WindowManager.IsOpen(WindowType.Window_SdkPayLoading));
        Assert.Equal("order-1", Assert.Single(ServiceState.Read().PaidOrders).Id);

        server.Start();
        // The new activity can know of the order only from what the old one saved.
        StartServices();
        string? question = null;
        // GetContext blocks until a request comes, so it waits on another thread while Until keeps
        // the client running.
        _ = Task.Run(() =>
        {
            var asked = server.GetContext();
            question = new StreamReader(asked.Request.InputStream).ReadToEnd();
            asked.Response.Close();
        });
        Activity.Current!.Call("GetGoodsPriceList", "");
        Until(() => question != null);
        Assert.Contains("order-1", question);
        // The order goes once the answer has been handled, which can be some frames after the
        // listener has read the question.
        Until(() => ServiceState.Read().PaidOrders.Count == 0);
    }

    /// <summary>
    /// The order names its package by productSn, so the list with sn 2 has to arrive first.
    /// </summary>
    void Order()
    {
        ShopModel.Instance.SCRechargePackageList(
            new SCRechargePackageList
            {
                payCallbackUrl = address,
                packageList =
                {
                    new DRechargePackage
                    {
                        sn = 2,
                        type = 1,
                        name = "shop_recharge_gems_number_001",
                        priceId = "2",
                        showPrice = "5",
                        coinNumber = 550,
                        sellType = 1,
                    },
                },
            }
        );
        Run();
        ShopModel.Instance.SCRequestOrderId(
            new SCRequestOrderId
            {
                ret = 0,
                productSn = 2,
                orderId = "order-1",
            }
        );
        Run();
        Assert.True(Shows("PaySheet"));
    }

    void NoteOutcome(LogLine line)
    {
        if (line.Text.Contains("doesn't answer", StringComparison.Ordinal))
            outcomes.Add(line.Text);
    }
}
