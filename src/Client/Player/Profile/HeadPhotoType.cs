/// <summary>The layers of a player's badge, as the table HeadPhoto numbers them.</summary>
public static class HeadPhotoType
{
    public const int Background = 1;
    public const int Face = 2;
    public const int Pin = 3;
}
