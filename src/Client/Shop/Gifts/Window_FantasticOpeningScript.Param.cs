public partial class Window_FantasticOpeningScript
{
    /// <param name="giftId">The offer's row in the table of sales.</param>
    public sealed record Param(int giftId);
}
