/// <summary>What a row of the table of avatar parts is.</summary>
public enum AvatarKind
{
    Background = 1,
    Portrait = 2,
    Pin = 3,
}
