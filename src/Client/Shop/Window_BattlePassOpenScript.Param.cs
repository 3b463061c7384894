public partial class Window_BattlePassOpenScript
{
    public struct Param
    {
        /// <summary>As they are shown.</summary>
        public string? TitleText;
        public string? DescText;
    }
}
