public static class BanRules
{
    /// <summary>The end of a ban that has none.</summary>
    public const long Forever = -1;
}
