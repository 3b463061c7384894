/// <summary>Asks for an element by its emblem.</summary>
public class ConditionRelationComponent(Transform root) : BaseConditionComponent(root)
{
    /// <summary>
    /// In the order of the element values, which start at 1: red is 1, gold is 5.
    /// </summary>
    static readonly string[] relationKeys =
    [
        "dispatch_ui_title_red",
        "dispatch_ui_title_green",
        "dispatch_ui_title_blue",
        "dispatch_ui_title_purple",
        "dispatch_ui_title_gold",
    ];

    public override void SetData(Condition shown)
    {
        base.SetData(shown);
        if (ConfRelation.Get(shown.Value) is { } conf)
            Root.Bind<Image>("Icon").SetSprite(IconType.HeroTypeIcon, conf.cardIElement);
        else
            LogHub.Error($"relation config is null , sn = {shown.Value}");
    }

    /// <summary>
    /// A value outside 1 to 5 gives a null key here, where a plain index would throw.
    /// </summary>
    protected override void OnClick() => ShowTip("", TextOf(relationKeys.ElementAtOrDefault(condition.Value - 1)));
}
