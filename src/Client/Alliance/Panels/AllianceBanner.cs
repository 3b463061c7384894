/// <summary>An alliance's cloth with its symbol. Its style is "alliance-banner".</summary>
public class AllianceBanner : Component
{
    public Image cloth = null!;
    public Image symbol = null!;

    public void Show(AllianceInfo alliance) => Show(alliance.IconBgId, alliance.IconId);

    public void Show(int clothId, int symbolId)
    {
        CommonUtil.SetAllianceIconBg(cloth, clothId);
        CommonUtil.SetAllianceIcon(symbol, symbolId);
    }
}
