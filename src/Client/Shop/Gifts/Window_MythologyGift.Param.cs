public partial class Window_MythologyGift
{
    /// <param name="giftId">The offer's row in the table of sales.</param>
    public sealed record Param(int giftId);
}
