public partial class ConfHero
{
    /// <summary>A sparring partner: only good for others to learn from.</summary>
    public bool IsExpCard => exp == 1;
}
