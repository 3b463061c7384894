/// <summary>
/// Holds the shader names that fill ShaderManager's table of looks.
/// </summary>
public static class ShaderNames
{
    public const string ImageGray = "UI/ImageGray";
    public const string ImageGrayAndColor = "UI/ImageGrayAndColor";
}
