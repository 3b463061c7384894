public partial class Window_LevelInfoScript
{
    public struct Param
    {
        /// <summary>
        /// The level by its id; a default Param holds 0.
        /// </summary>
        public int LevelId;
    }
}
