/// <summary>What the rows of the result windows know of a resource. It is found by a part of its icon's name.</summary>
public sealed record ResultResource(string Mark, [TextKey] string Title, [TextKey] string? Tip, ResourcesItem.ResourceType? Store = null)
{
    public static readonly ResultResource Exp = new("exp", "ui_tips_title_Experience", "ui_tips_content_Experience");
    public static readonly ResultResource Food = new(
        "food",
        "ui_tips_title_Food",
        "ui_tips_content_tips_Food",
        ResourcesItem.ResourceType.Food
    );
    public static readonly ResultResource Iron = new(
        "iron",
        "ui_tips_title_Iron",
        "ui_tips_content_tips_Iron",
        ResourcesItem.ResourceType.Iron
    );

    /// <summary>
    /// Has to stand below Exp, Food and Iron: static fields are set from top to bottom, so above
    /// them it would hold nulls in their places and Of would throw on reaching one.
    /// </summary>
    static readonly ResultResource[] all =
    [
        new("chest", "ui_tips_title_Chest", "ui_tips_content_Chest"),
        Exp,
        Food,
        Iron,
        new("human", "ui_tips_title_Recruits", "ui_tips_content_tips_Recruits", ResourcesItem.ResourceType.Recruits),
        new("ore", "ui_tips_title_Ores", null),
    ];

    /// <summary>
    /// The first entry whose Mark occurs in the name wins, and case counts. A new Mark that is part
    /// of another icon's name therefore needs the right place in the array. Null when none fits.
    /// </summary>
    public static ResultResource? Of(string iconName) => Array.Find(all, kind => iconName.Contains(kind.Mark, StringComparison.Ordinal));

    public void ShowTip(Transform row)
    {
        // Ores have no tip, so a press on their row does nothing.
        if (Tip != null)
            TipManager.ShowCommonTip(TextOf(Title), TextOf(Tip), row.Beside(new(0, -0.7f)), 0.5f);
    }
}
