/// <summary>How much of a frame a loading loop may spend.</summary>
public enum StopwatchUseType
{
    OneFrame = 0,
    TwoThirdOfTheFrame = 1,
    HalfTheFrame = 2,
    OneThirdOfTheFrame = 3,
    OneFiveOfTheFrame = 4,
}
