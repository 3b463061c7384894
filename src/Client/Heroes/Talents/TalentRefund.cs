/// <summary>What a hero gets back for forgetting his talents, and what that costs in gems. The servers round the same way.</summary>
/// <param name="Spent">The emblems that the talents took.</param>
public readonly record struct TalentRefund(int Emblems, int Spent, int Food, int Iron, int Gems)
{
    const float TenThousandth = 0.0001f;
    const float Hundredth = 0.01f;

    public static TalentRefund Of(List<int> talents)
    {
        var cells = talents.Select(ConfTalentGrid.Get).OfType<ConfTalentGrid>().ToList();
        var spent = cells.Sum(static cell => cell.reqItemCount);
        var emblems = Math.Max(Share("RESET_TALENT_GRID_GEM_RETURN_RATE", TenThousandth, spent), 1);
        var gems = Share("RESET_TALENT_GRID_GEM_COST_RATE", TenThousandth, emblems);
        return new(emblems, spent, Returned(GameResourceID.FOOD), Returned(GameResourceID.IRON), gems);

        int Returned(int resource) =>
            Share(
                "RESET_TALENT_RESOURCE_RETURN_RATE",
                Hundredth,
                cells.Sum(cell =>
                    (cell.reqResId1 == resource ? cell.reqResCount1 : 0) + (cell.reqResId2 == resource ? cell.reqResCount2 : 0)
                )
            );
    }

    static int Share(string constant, float unit, int amount) => (int)MathF.Ceiling(ConfConstants.Int(constant, 0) * unit * amount);
}
