public partial class Window_FriendReward
{
    /// <summary>What an invitation has earned.</summary>
    public struct Param
    {
        public DDropInfo? DDropInfo;
    }
}
