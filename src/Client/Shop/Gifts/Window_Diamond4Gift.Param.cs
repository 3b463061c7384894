public partial class Window_Diamond4Gift
{
    /// <param name="giftId">The offer's row in the table of sales.</param>
    public sealed record Param(int giftId);
}
