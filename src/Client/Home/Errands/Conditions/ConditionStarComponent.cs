/// <summary>Shows the stars that a hero must have.</summary>
public class ConditionStarComponent(Transform root) : BaseConditionComponent(root)
{
    public int Star => condition.Value;

    public override void SetData(Condition shown)
    {
        base.SetData(shown);
        Root.Bind<StarRow>("Stars").Show(Star);
    }

    protected override void OnClick() => ShowTip("", TextOf($"UI_dispatch_conditions_00{Star}"));
}
