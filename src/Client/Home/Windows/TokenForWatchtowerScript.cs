/// <summary>A line of the watchtower, which has food and iron: what it holds, or what it gathers in an hour with its outposts.</summary>
public class TokenForWatchtowerScript : Component
{
    public Text Text_Info = null!;
    public Image Image_Tok = null!;
    public SceneObject Image_Surface = null!;
    public Text Text_Num = null!;
    public Image Image_Tok1 = null!;
    public Text Text_Num1 = null!;

    public static TokenForWatchtowerScript GetTokenForWatchtowerItem(Transform parent) =>
        UITemplate.Add<TokenForWatchtowerScript>("Window_Building/TokenForWatchtower", parent);

    public void InitUI([TextKey] string infoId, ConfBuilding row, bool isShowSurface)
    {
        var tower = WatchtowerModel.Instance;
        Text_Info.SetI18N(infoId);
        Image_Surface.SetActive(isShowSurface);
        BuildingCosts.ShowIcon(Image_Tok, row.storedResource1Type);
        BuildingCosts.ShowIcon(Image_Tok1, row.storedResource2Type);
        Text_Num.Content = NumHelper.ToNumberString(isShowSurface ? tower.FoodPerHour : row.maxStoredResource1);
        Text_Num1.Content = NumHelper.ToNumberString(isShowSurface ? tower.IronPerHour : row.maxStoredResource2);
    }
}
