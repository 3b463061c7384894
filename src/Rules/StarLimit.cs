/// <summary>How the conditions of a special team limit stars.</summary>
public static class StarLimit
{
    public const int None = int.MaxValue;

    /// <summary>A condition without values is no limit.</summary>
    public static int Of(int[]? condition) => condition is [var most, ..] ? most : None;
}
