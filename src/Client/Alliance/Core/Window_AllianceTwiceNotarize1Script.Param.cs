/// <summary>How many buttons the alliance's question has.</summary>
public enum TwiceNotarizeType
{
    None,
    One,
    Two,
    Three,
}

public partial class Window_AllianceTwiceNotarize1Script
{
    /// <summary>The texts show as they are. A button closes the window before its action runs.</summary>
    public struct Param
    {
        public TwiceNotarizeType Type;
        public string? TitleText;
        public string? DescText;
        public string? LeftText;
        public Action? OnLeftClick;
        public string? MiddleText;
        public Action? OnMiddleClick;
        public string? RightText1;
        public Action? OnRightClick1;
        public string? RightText2;
        public Action? OnRightClick2;
    }
}
