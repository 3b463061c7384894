/// <summary>The three difficulties of the race, each with its own team, levels and ranking.</summary>
public static class RaceDifficulty
{
    public const int Rare = 1;
    public const int Epic = 2;
    public const int Legendary = 3;

    public static string NameOf(int difficulty) =>
        difficulty switch
        {
            Rare => TextOf("special_team_rare_txt_001"),
            Epic => TextOf("special_team_epic_txt_001"),
            _ => TextOf("special_team_legendary_txt_001"),
        };
}
