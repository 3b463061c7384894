/// <summary>How far the special time has come with which a week of the mine war ends.</summary>
public static class MineStage
{
    public const int Announced = 1;
    public const int Runs = 2;
}
