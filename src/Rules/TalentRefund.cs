/// <summary>What a hero gets back for forgetting his talents, and what that costs in gems.</summary>
/// <param name="Spent">The emblems that the talents took.</param>
public readonly record struct TalentRefund(int Emblems, int Spent, int Food, int Iron, int Gems)
{
    const float TenThousandth = 0.0001f;
    const float Hundredth = 0.01f;

    /// <summary>
    /// The setting is in ten-thousandths, so 5000 means one half.
    /// </summary>
    static float emblemReturnRate => ConfConstants.Int("RESET_TALENT_GRID_GEM_RETURN_RATE") * TenThousandth;

    /// <summary>
    /// This setting is in hundredths, unlike the two for emblems and gems: here 50 means one half.
    /// </summary>
    static float resReturnRate => ConfConstants.Int("RESET_TALENT_RESOURCE_RETURN_RATE") * Hundredth;

    /// <summary>Gems for each emblem that comes back.</summary>
    static float costGemRate => ConfConstants.Int("RESET_TALENT_GRID_GEM_COST_RATE") * TenThousandth;

    public static TalentRefund Of(List<int> talents)
    {
        // Ids without a row in the grid table drop out here and count neither for the refund nor
        // for its price.
        var cells = talents.Select(ConfTalentGrid.Get).OfType<ConfTalentGrid>().ToList();
        var spent = cells.Sum(static cell => cell.reqItemCount);
        var emblems = ReturnEmblemNum(spent);
        // The price follows the emblems that come back, not those spent.
        var costGemNum = Share(costGemRate, emblems);
        return new(emblems, spent, Returned(GameResourceID.FOOD), Returned(GameResourceID.IRON), costGemNum);

        // A cell can name the resource in either of its two slots. All cells are summed before the
        // share is taken, so rounding happens once per resource.
        int Returned(int resource) =>
            Share(
                resReturnRate,
                cells.Sum(cell =>
                    (cell.reqResId1 == resource ? cell.reqResCount1 : 0) + (cell.reqResId2 == resource ? cell.reqResCount2 : 0)
                )
            );
    }

    static int ReturnEmblemNum(int spent) => Math.Max(Share(emblemReturnRate, spent), 1);

    /// <summary>
    /// Rounds up: half of 3 is 1.5 and gives 2.
    /// </summary>
    static int Share(float rate, int amount) => (int)MathF.Ceiling(rate * amount);
}
