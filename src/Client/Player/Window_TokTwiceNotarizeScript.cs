using System.Globalization;

/// <summary>
/// A question with a price. With enough gems the confirm action runs and closes the window itself; with too few a notice leads to the shop.
/// </summary>
public class Window_TokTwiceNotarizeScript : DialogWindow
{
    public struct Param
    {
        public string? TitleID;
        public string? InfoID;

        /// <summary>Runs after the window, or the notice of missing gems, was closed.</summary>
        public Action? CloseAc;
        public Action? NotarizeAc;
        public Action? CancelAc;

        [TextKey]
        public string? NotarizeID;

        [TextKey]
        public string? CancelID;

        /// <summary>Sprite of the price's icon.</summary>
        public string? TokenIcon;
        public int TokenNum;

        /// <summary>Offers the way to the heroes instead of the purchase.</summary>
        public bool IsGoHeroList;

        /// <summary>Clears the way to the heroes.</summary>
        public Action? GoHeroListAc;

        /// <summary>The way to more gems.</summary>
        public Action? ShopAc;
    }

    Text title = null!;
    Text info = null!;
    Text notarizeLabel = null!;
    Text cancelLabel = null!;
    Text price = null!;
    Image priceIcon = null!;
    GameButton notarize = null!;
    GameButton heroList = null!;
    AdaptiveCostButton fit = null!;

    // An answer may ask the next question, which must stay.
    public override bool IsAutoClose => false;

    Param param => DataAs<Param>();

    protected override int? BlockerOrder => 24;

    public override void OnBack() => onHandleClickClose();

    protected override void bindingData()
    {
        title = Bind<Text>("Text_Title");
        info = Bind<Text>("Image/Text_Info");
        notarize = BindButton("GameButton_Notarize", onHandleClickNotarize);
        heroList = BindButton("GameButton_GoHeroList", onHandleClickGoHeroList);
        BindButton("GameButton_Cancel", onHandleClickCancel);
        BindButton("GameButton_Close", onHandleClickClose);
        notarizeLabel = Bind<Text>("GameButton_Notarize/Text");
        cancelLabel = Bind<Text>("GameButton_Cancel/Text_Cancel");
        price = Bind<Text>("GameButton_Notarize/Price/Text");
        priceIcon = Bind<Image>("GameButton_Notarize/Price/Icon");
        fit = Bind<AdaptiveCostButton>("GameButton_Notarize");
    }

    protected override void initUI()
    {
        heroList.SceneObject.SetActive(param.IsGoHeroList);
        notarize.SceneObject.SetActive(!param.IsGoHeroList);
        title.SetI18N(param.TitleID);
        info.SetI18N(param.InfoID);
        notarizeLabel.SetI18N(param.NotarizeID);
        cancelLabel.SetI18N(param.CancelID);
        priceIcon.Sprite = AssetManager.Instance.LoadSpriteItem(IconType.Token, param.TokenIcon ?? "");
        priceIcon.Enabled = priceIcon.Sprite != null;
        Prices.Show(price, param.TokenNum);
        fit.Init(notarizeLabel.Content, param.TokenNum.ToString(CultureInfo.InvariantCulture));
    }

    void onHandleClickNotarize()
    {
        // The question stays until it is paid for, and a double click would pay twice.
        if (PointerInput.IsSecondHalf)
            return;
        Prices.PayGems(
            param.TokenNum,
            () => EventHelper.Instance.Do(param.NotarizeAc),
            declined: param.CloseAc,
            toGems: param.ShopAc,
            whenShort: closeUI
        );
    }

    void onHandleClickCancel() => RunOrClose(param.CancelAc);

    void onHandleClickClose() => CloseAndRun(param.CloseAc);

    void onHandleClickGoHeroList()
    {
        closeUI();
        EventHelper.Instance.Do(param.GoHeroListAc);
        WindowManager.ShowWindow(WindowType.WINDOW_HEROLIST, windowLevel: 1);
    }
}
