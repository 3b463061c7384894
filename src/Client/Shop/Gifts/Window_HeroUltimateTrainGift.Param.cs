public partial class Window_HeroUltimateTrainGift
{
    /// <param name="sn">The offer's row in the table of sales.</param>
    public sealed record Param(int sn);
}
