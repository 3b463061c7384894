/// <summary>A line of a building's window with a number that is no resource.</summary>
public class TokenForNorMalBuildNoImgScript : Component
{
    public Text Text_Info = null!;
    public Text Text_Num = null!;

    public static TokenForNorMalBuildNoImgScript GetTokenForNorMalBuild(Transform parent) =>
        UITemplate.Add<TokenForNorMalBuildNoImgScript>("Window_Building/TokenForNorMalBuildNoImg", parent);

    public void InitUI([TextKey] string infoId, string number)
    {
        Text_Info.SetI18N(infoId);
        Text_Num.Content = number;
    }
}
