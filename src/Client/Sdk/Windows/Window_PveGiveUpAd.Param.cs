public partial class Window_PveGiveUpAd
{
    public sealed class Param
    {
        /// <summary>The level of the campaign that was lost.</summary>
        public int Id;
    }
}
