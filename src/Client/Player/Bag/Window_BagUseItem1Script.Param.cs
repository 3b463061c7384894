public partial class Window_BagUseItem1Script
{
    public struct Param
    {
        /// <summary>
        /// ItemId reads it back through DataAs to pick the item.
        /// </summary>
        public int itemId;
    }
}
