public partial class Window_BagUseItem3Script
{
    public struct Param
    {
        /// <summary>
        /// ItemId returns it, so it decides which item is used.
        /// </summary>
        public int itemId;
    }
}
