/// <summary>How often to pull and what to pay with, as the server counts it.</summary>
public enum SummonWay
{
    Free = 1,
    Token = 2,
    One = 3,
    Ten = 4,
    Thirty = 5,
}
