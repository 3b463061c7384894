public partial class Window_RaidPlayerInfo
{
    public struct Param
    {
        /// <summary>The player whose profile shows.</summary>
        public long targetId;
    }
}
