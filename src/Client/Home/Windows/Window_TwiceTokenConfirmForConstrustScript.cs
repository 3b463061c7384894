using System.Globalization;

/// <summary>Food or iron is short: offers to pay the rest in gems. <see cref="Prices.Pay"/> is the usual way here.</summary>
public class Window_TwiceTokenConfirmForConstrustScript : DialogWindow
{
    public struct Param
    {
        /// <summary>The resource that is missing.</summary>
        public int ConfGameResourceSn;
        public int NeedGemNum;

        /// <summary>Another resource that is missing and paid for, too; 0 for none.</summary>
        public int OtherResourceSn;

        /// <summary>Pays.</summary>
        public Action? ac;

        /// <summary>All that is needed of the resource, not only what is missing.</summary>
        public int NeedTokenNum;

        /// <summary>Runs when the player comes back from buying gems.</summary>
        public Action? ac2;
    }

    Param param => DataAs<Param>();

    ConfGameResource Resource => ConfGameResource.Get(param.ConfGameResourceSn)!;

    public static void Open(Param param) => WindowManager.ShowWindow(WindowType.Window_TwiceTokenConfirmForConstrust, param);

    protected override void bindingData()
    {
        BindButton("Rect_Top/GameButton_Close", closeUI);
        BindButton("GameButton_NotNow", closeUI);
        BindButton("GameButton_GetWith", onHandleClickGetWith);
        BindButton("Rect_Tok/GameButton_Add", gotoShop);
    }

    protected override void initUI()
    {
        var missing = TextOf(Resource.name);
        if (ConfGameResource.Get(param.OtherResourceSn) is { } other)
            missing += $", {TextOf(other.name)}";
        Bind<Text>("Image_Bg/Text_Tok").SetI18N("UI_TwiceTokenConfirmForConstrust_02", missing);
        Bind<Image>("Image_Bg/Image_Tok").SetSprite(IconType.Token, Resource.resIcon);
        Bind<Text>("Rect_Tok/Text_HaveGemNum").Content = PlayerModel.Instance.Gem.ToString(CultureInfo.InvariantCulture);
        Prices.Show(Bind<Text>("GameButton_GetWith/Price/Text"), param.NeedGemNum);
    }

    void onHandleClickGetWith()
    {
        var offer = param;
        var resource = Resource;
        closeUI();
        Prices.PayGems(offer.NeedGemNum, TopUp, offer.ac2);

        void TopUp()
        {
            if (PlayerModel.Instance.GetTokMax(resource.resType) < offer.NeedTokenNum)
            {
                Window_TwiceResourceLimitEnoughScript.Open(new() { TokenType = resource.resType });
                return;
            }
            SDKManager.Instance?.CurrencyChange(-offer.NeedGemNum, resource.name);
            EventHelper.Instance.Do(offer.ac);
        }
    }

    /// <summary>After the shop the asking window comes back, and this question over it.</summary>
    void gotoShop()
    {
        var offer = param;
        WindowManager.ShowWindow(
            WindowType.Window_Shop,
            new Window_ShopScript.Param
            {
                OpenShopType = OpenShopType.Gems,
                CloseCallBack = offer.ac2,
                CloseCallBack2 = () => Open(offer),
            }
        );
    }
}
