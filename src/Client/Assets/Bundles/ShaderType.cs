/// <summary>The looks that <see cref="ShaderManager.SetEffect"/> gives to a piece of the interface.</summary>
public enum ShaderType
{
    None = 0,
    Gray = 1,
    White = 2,
    White2 = 3,
    Blend = 4,
    ColorFill = 5,
    ColorGraphic = 6,
    ImageGray = 7,
    ImageGrayAndColor = 8,
    Additive = 9,
    Count = 10,
}
