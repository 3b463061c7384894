public partial class Window_AddItemScript
{
    public struct Param
    {
        /// <summary>
        /// The item's key, which the window reads through ItemId.
        /// </summary>
        public int itemId;
    }
}
