public partial class Window_AddVitScript
{
    public struct Param
    {
        public int itemId;

        /// <summary>The mine war's team whose energy is meant; else 0.</summary>
        public int mineTeamId;
    }
}
