/// <summary>How many buttons the notice of missing energy has.</summary>
public enum MineTwiceNotarizeType
{
    None,
    One,
    Two,
    Three,
}
