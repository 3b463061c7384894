namespace Orvex.Engine;

/// <summary>How early a <see cref="ListView"/> makes its rows, and how it comes to rest.</summary>
public sealed class ListViewSettings
{
    /// <summary>A row is made when it comes so near to the visible part, at either end.</summary>
    public float NewDistance = 200;

    /// <summary>A row is taken away when it is so far out of sight. More than <see cref="NewDistance"/>, or rows flicker.</summary>
    public float RecycleDistance = 300;

    /// <summary>A list that snaps begins to once it glides slower than this.</summary>
    public float SnapSpeed = 145;
}
