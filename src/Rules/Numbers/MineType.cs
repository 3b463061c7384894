/// <summary>The kinds of mine; each has its own places on a page.</summary>
public enum MineType
{
    Rich = 1,
    Normal,
    Poor,

    /// <summary>Only found while an activity runs.</summary>
    Active,
}
