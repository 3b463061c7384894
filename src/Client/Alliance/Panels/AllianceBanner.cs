/// <summary>An alliance's cloth with its symbol. Its style is "alliance-banner".</summary>
public class AllianceBanner : Component
{
    public Image cloth = null!;
    public Image symbol = null!;

    public void Show(AllianceInfo alliance) => Show(alliance.IconBgSprite, alliance.IconSprite);

    public void Show(Sprite? clothSprite, Sprite? symbolSprite)
    {
        CommonUtil.ShowOrHide(cloth, clothSprite);
        CommonUtil.ShowOrHide(symbol, symbolSprite);
    }
}
