public static partial class RaceDifficulty
{
    /// <summary>
    /// Any number other than Rare or Epic, even 0, gets the legendary name.
    /// </summary>
    public static string NameOf(int difficulty) =>
        difficulty switch
        {
            Rare => TextOf("special_team_rare_txt_001"),
            Epic => TextOf("special_team_epic_txt_001"),
            _ => TextOf("special_team_legendary_txt_001"),
        };
}
