/// <summary>Sells one portion of a resource, or more room, and shows the amounts before and after.</summary>
public class Window_BuyResItemScript : BuyWithGemsWindow
{
    /// <param name="Title">A text's key.</param>
    /// <param name="Info">As it is shown; "{0}" stands for the most energy the player can have.</param>
    /// <param name="Add">The amount afterwards.</param>
    /// <param name="Sn">The row of the shop's table.</param>
    /// <param name="ShopAc">Leads a player who is short of gems to them.</param>
    public readonly record struct Param(
        IconType IconType,
        string IconName,
        string Title,
        string Info,
        int Now,
        int Add,
        int Sn,
        int NeedGem,
        Action? ShopAc
    );

    Text now = null!;
    Text afterwards = null!;

    Param param => DataAs<Param>();

    protected override void bindingData()
    {
        base.bindingData();
        now = Bind<Text>("Image_Bg/Rect_Add/Text_Now");
        afterwards = Bind<Text>("Image_Bg/Rect_Add/Text_Add");
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Add(ApplicationCMD.REFRESH_TOKEN, Renew);
    }

    protected override void initUI()
    {
        ShowGoods(
            param.IconType,
            param.IconName,
            param.Title,
            param.Info.Replace("{0}", $"{PlayerModel.Instance.Max_PveEnergy}"),
            param.NeedGem
        );
        now.Content = NumHelper.ToNumberString(param.Now);
        afterwards.Content = NumHelper.ToNumberString(param.Add);
    }

    protected override void onHandleClickBuy()
    {
        closeUI();
        Prices.PayGems(
            param.NeedGem,
            () => ShopModel.Instance.CSBuyShopItem(param.Sn, param.IconType, param.IconName, param.Add - param.Now, 1, param.NeedGem),
            toGems: param.ShopAc
        );
    }

    /// <summary>The price is that of what is missing, and the player's stock may change while they think.</summary>
    void Renew()
    {
        var offer = ShopOffer.Of(ConfShop.Get(param.Sn)!);
        Data = param with { Now = offer.Now, Add = offer.Add, NeedGem = offer.Price };
    }
}
