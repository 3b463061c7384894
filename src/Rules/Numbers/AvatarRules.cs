public static class AvatarRules
{
    /// <summary>A part of the badge that everybody has, as the table's column of owners says.</summary>
    public const int Everybodys = 1;

    public const int FirstBackground = 101;
    public const int FirstPortrait = 201;
}
