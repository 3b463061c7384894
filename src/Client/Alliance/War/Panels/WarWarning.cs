/// <summary>What keeps the player from playing his part in the war.</summary>
public static class WarWarning
{
    /// <summary>Empty when nothing does.</summary>
    public static string Words =>
        AllianceModel.Instance.War switch
        {
            { Spectator: true } => TextOf("alliance_war_spectator"),
            { LacksDefence: true } => TextOf("alliance_war_preparation_tips"),
            _ => "",
        };
}
