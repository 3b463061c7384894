/// <summary>How many buttons the notice of missing energy has.</summary>
public enum MineTwiceNotarizeType
{
    None,
    One,
    Two,
    Three,
}

public partial class Window_MineOutOfEnergyScript
{
    /// <summary>The texts show as they are. A button closes the window before its action runs.</summary>
    public struct Param
    {
        public MineTwiceNotarizeType Type;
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
        public EnergyType energyType;
    }
}
