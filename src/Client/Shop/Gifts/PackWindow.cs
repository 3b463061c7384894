/// <summary>A gift window that sells one pack. Its button is always live: the server refuses what is sold out.</summary>
public abstract class PackWindow : GiftWindow
{
    /// <summary>Null in a window that doesn't tell it.</summary>
    protected Text? mStock;
    protected Text mPrice = null!;

    HeroDisplayHandlePool? heroDisplayHandlePool;

    protected sealed override void UpdateView(GiftOffer offer)
    {
        mStock.ShowStock(offer);
        mPrice.Content = offer.uiPrice;
        UpdateUIWidget(offer.confSell);
        SetAward(offer.confSell, offer.dropInfo);
    }

    /// <summary>Gives the window the pictures, colours and words of the pack's row.</summary>
    protected abstract void UpdateUIWidget(ConfSell row);

    protected virtual void SetAward(ConfSell row, DDropInfo drop) { }

    protected void BuyPack() => BuyCollection(giftInfo);

    /// <summary>Lets the row's hero stand there and move, for as long as the window is open.</summary>
    protected void ShowHero(Transform heroBodyPos, ConfSell row)
    {
        if (ConfHero.Get(row.bgHumanId) is not { } hero)
            return;
        var display = heroDisplayHandlePool = heroBodyPos.GetChild(0).GetComponent<HeroDisplayHandlePool>()!;
        display.SetData(hero, () => display.SetSkeletonFreeze(false));
        GiftFigures.Place(heroBodyPos, row);
    }

    protected override void OnClose()
    {
        base.OnClose();
        if (heroDisplayHandlePool != null)
            heroDisplayHandlePool.DestroySkeleton();
    }
}
