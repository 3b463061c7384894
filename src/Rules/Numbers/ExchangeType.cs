/// <summary>What a player does at once although food or iron is missing: gems pay for the rest.</summary>
public static class ExchangeType
{
    public const int Build = 1;
    public const int Upgrade = 2;
    public const int ForgeResearch = 3;
    public const int ForgeProduction = 4;
    public const int CampResearch = 5;
    public const int CampTraining = 6;

    /// <summary>Another opponent in the arena.</summary>
    public const int Reroll = 7;
    public const int LevelUpTroop = 8;
    public const int LevelUpHero = 9;
    public const int AscendHero = 10;

    /// <summary>Both food and iron are missing.</summary>
    public const int BreakUpWithoutBoth = 11;
    public const int BreakUpWithoutOne = 12;
    public const int LearnTalentWithoutBoth = 13;
    public const int LearnTalentWithoutOne = 14;
    public const int FurnaceProduction = 16;
    public const int LevelUpArtifact = 17;
    public const int EvolveArtifact = 18;
    public const int Convert = 19;
}
