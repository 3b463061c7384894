/// <summary>
/// Turns a war's outcome into its translated word in capitals; whatever is neither victory nor
/// defeat reads as a draw.
/// </summary>
public static class WarOutcomes
{
    /// <summary>In capitals.</summary>
    public static string Word(this WarOutcome outcome) =>
        TextOf(
                outcome switch
                {
                    WarOutcome.Victory => "alliance_war_victory_txt",
                    WarOutcome.Defeat => "alliance_war_defeated_txt",
                    _ => "alliance_war_draw_txt",
                }
            )
            .ToUpperInvariant();
}
