/// <summary>A line of the furnace's sheet with an amount of a resource.</summary>
public class TokenForFurnaceBuild2 : TokenForNorMalBuildNoImgScript
{
    public Image Image_Tok = null!;

    public static TokenForFurnaceBuild2 GetTokenForFurnaceBuild2(Transform parent) =>
        UITemplate.Add<TokenForFurnaceBuild2>("Window_Building/TokenForFurnaceBuild2", parent);

    public void InitUI([TextKey] string infoId, string number, string spriteName)
    {
        InitUI(infoId, number);
        Image_Tok.SetSprite(IconType.Token, spriteName);
    }
}
