public partial class Window_Friend
{
    public struct Param
    {
        /// <summary>The page that shows first.</summary>
        public int type;
    }
}
