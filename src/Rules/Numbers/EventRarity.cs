/// <summary>What an event of the quest map asks for beyond a team; lower numbers ask for nothing.</summary>
public static class EventRarity
{
    public const int Rare = 3;
    public const int Talent = 4;
    public const int Seasonal = 5;

    /// <summary>Every hero fights only once in it.</summary>
    public const int Champion = 6;
    public const int ClassTrial = 7;
}
