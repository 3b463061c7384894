/// <summary>A line of a building's window: how much it holds of a resource, or makes of it in an hour.</summary>
public class TokenForNorMalBuildScript : Component
{
    public Text Text_Info = null!;
    public Image Image_Tok = null!;

    /// <summary>Says "each hour".</summary>
    public SceneObject Image_Surface = null!;
    public Text Text_Num = null!;

    public static TokenForNorMalBuildScript GetTokenForNorMalBuild(Transform parent) =>
        UITemplate.Add<TokenForNorMalBuildScript>("Window_Building/TokenForNorMalBuild", parent);

    public void SetInfoStr([TextKey] string infoId, int resource, string text_num, bool isShowSurface)
    {
        Text_Info.SetI18N(infoId);
        BuildingCosts.ShowIcon(Image_Tok, resource);
        Image_Surface.SetActive(isShowSurface);
        Text_Num.Content = text_num;
    }
}
