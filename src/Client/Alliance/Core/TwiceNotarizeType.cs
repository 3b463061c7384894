/// <summary>Which buttons <see cref="Window_AllianceTwiceNotarize1Script"/> shows.</summary>
public enum TwiceNotarizeType
{
    None,

    /// <summary>The middle one.</summary>
    One,

    /// <summary>The left and the first right one.</summary>
    Two,

    /// <summary>The left and the second right one.</summary>
    Three,
}
