public partial class ConfArtifacts
{
    /// <summary>Only good for others to grow with.</summary>
    public bool IsExpCard => exp == 1;
}
