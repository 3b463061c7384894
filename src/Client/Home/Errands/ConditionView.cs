/// <summary>A condition of an errand, with a check mark once the chosen heroes meet it. A tap puts it into words.</summary>
public class ConditionView : Component
{
    /// <summary>The texts of the ranks follow those of the stars.</summary>
    const int FirstRankText = 5;

    /// <summary>
    /// Looked up with the element's value minus 1, so the order matters: 1 is red, 5 is gold.
    /// </summary>
    static readonly string[] relationKeys =
    [
        "dispatch_ui_title_red",
        "dispatch_ui_title_green",
        "dispatch_ui_title_blue",
        "dispatch_ui_title_purple",
        "dispatch_ui_title_gold",
    ];

    public Image Icon = null!;
    public StarRow Stars = null!;
    public RankMarks Ranks = null!;
    public SceneObject GoCheck = null!;
    public GameButton btnTip = null!;

    Condition condition;

    /// <summary>
    /// Sets the icon, stars and ranks anew for each type, so that nothing of an earlier condition
    /// stays visible when the view is used again. The check mark is left alone; Check sets it.
    /// </summary>
    public void SetData(Condition shown)
    {
        condition = shown;
        var (type, value) = shown;
        Icon.SceneObject.SetActive(type is DispatchConditionType.Relation or DispatchConditionType.Class);
        Stars.Show(type == DispatchConditionType.Star ? value : 0);
        Ranks.SceneObject.SetActive(type == DispatchConditionType.Rank);
        // When the config has no row for the element or class, no branch runs and the icon keeps
        // the sprite it had.
        if (type == DispatchConditionType.Rank)
            Ranks.Show(value, value);
        else if (type == DispatchConditionType.Relation && ConfRelation.Get(value) is { } element)
            Icon.SetSprite(IconType.HeroTypeIcon, element.cardIElement);
        else if (type == DispatchConditionType.Class && ConfClass.Get(value) is { } heroClass)
            Icon.SetSprite(IconType.Talent, heroClass.icon);
    }

    public void Check(bool isMet) => GoCheck.SetActive(isMet);

    /// <summary>
    /// Hooked up at creation and not in SetData, so showing another condition adds no second
    /// handler to the button.
    /// </summary>
    protected override void OnCreate() => btnTip.onEnableClick.Add(OnClick);

    void OnClick()
    {
        // Stars and ranks share one run of numbered texts: 4 stars read
        // UI_dispatch_conditions_004, while rank 2 becomes 2 + 5 and reads
        // UI_dispatch_conditions_007.
        var (title, text) = condition switch
        {
            (DispatchConditionType.Relation, var element) => ("", TextOf(relationKeys[element - 1])),
            (DispatchConditionType.Class, var key) when ConfClass.Get(key) is { } heroClass => (
                TextOf(heroClass.name),
                TextOf(heroClass.description)
            ),
            var (type, least) => (
                "",
                TextOf($"UI_dispatch_conditions_00{least + (type == DispatchConditionType.Rank ? FirstRankText : 0)}")
            ),
        };
        TipManager.ShowCommonTip(title, text, new(Transform.Position.X, Transform.Position.Y + 1));
    }
}
