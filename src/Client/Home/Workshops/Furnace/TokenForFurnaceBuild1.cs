/// <summary>A line of the furnace's sheet that tells what it allows in the mines.</summary>
public class TokenForFurnaceBuild1 : TokenForNorMalBuildNoImgScript
{
    public static TokenForFurnaceBuild1 GetTokenForFurnaceBuild1(Transform parent) =>
        UITemplate.Add<TokenForFurnaceBuild1>("Window_Building/TokenForFurnaceBuild1", parent);
}
