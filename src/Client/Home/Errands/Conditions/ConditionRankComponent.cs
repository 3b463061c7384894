/// <summary>Shows the marks of the rank that a hero must have.</summary>
public class ConditionRankComponent(Transform root) : BaseConditionComponent(root)
{
    /// <summary>The texts of the ranks follow those of the stars.</summary>
    const int StarTexts = 5;

    public int Rank => condition.Value;

    public override void SetData(Condition shown)
    {
        base.SetData(shown);
        Root.Bind<RankMarks>("Ranks").Show(Rank, Rank);
    }

    protected override void OnClick() => ShowTip("", TextOf($"UI_dispatch_conditions_00{Rank + StarTexts}"));
}
