/// <summary>A prize of the race or the tower and who gets it. The row grows with its icons.</summary>
public abstract class ContestAwardRow : Component
{
    /// <summary>
    /// Used twice: the prefab content is expected to wrap after this many icons, and SetAwardItems
    /// divides by it to get the row's height.
    /// </summary>
    const int IconsInLine = 7;
    const int FewIcons = 4;
    const float FewIconsScale = 1.36f;
    const float OneLine = 224;
    const float FurtherLine = 136;
    const float IconScale = 0.6f;

    public GameButton GameButton_Help = null!;
    public Image Image_Bg = null!;
    public Text Text_Title = null!;
    public SceneObject Rect_AwardItem = null!;
    public SceneObject Rect_AwardContent = null!;

    /// <summary>
    /// Cells are kept and reused between fillings. The list grows to the longest set of prizes
    /// shown so far and isn't cut when a shorter one follows.
    /// </summary>
    readonly List<AwardItemScript1> cells = [];
    string helpText = "";

    protected override void OnCreate() => GameButton_Help.onEnableClick.Add(OnHelpClick);

    protected static IEnumerable<(int Type, int Id, int Amount)> Prizes(IEnumerable<(int Id, int Amount)> resources) =>
        resources.Select(static resource => (BonusType.Resource, resource.Id, resource.Amount));

    /// <summary>The band that holds the player's rank stands out.</summary>
    /// <param name="worst">0 for a band without an end.</param>
    protected void ShowBand(int best, int worst, int curRank)
    {
        // Both ends belong to the band: for 4 to 10, ranks 4 and 10 match and 11 doesn't. With
        // worst 0 the upper check falls away, so 101 and 0 match any rank from 101 on.
        var isOwn = curRank >= best && (worst == 0 || curRank <= worst);
        Text_Title.Content =
            worst == 0 ? $"{TextOf("event_quest_rank_002")}\n{best} {TextOf("event_quest_ranks_002")}"
            : worst == best ? $"{TextOf("event_quest_rank_002")}\n{best}"
            : $"{TextOf("event_quest_ranks_001")}\n{best}-{worst}";
        Image_Bg.SetSprite(IconType.Monthly, isOwn ? "Ui_Monthly-contest_frame_013" : "Ui_Monthly-contest_frame_006");
        OfferHelp(isOwn, "event_quest_challenge_result_desc_002");
    }

    protected void OfferHelp(bool isOffered, [TextKey] string textKey)
    {
        GameButton_Help.SceneObject.SetActive(isOffered);
        // Kept until the tap, since OnHelpClick reads it only then.
        helpText = TextOf(textKey);
    }

    protected void SetAwardItems(IEnumerable<(int Type, int Id, int Amount)> prizes)
    {
        // Hiding comes first, so that cells left from a longer list don't stay visible behind the
        // new prizes.
        cells.ForEach(static cell => cell.Hide());
        var count = 0;
        foreach (var (type, id, amount) in prizes)
            CreateAwardItem(count++).SetItemData(type, id, amount, IconScale, showType: 1, isSpecialToken: false, fontSize: -1);
        Rect_AwardContent.Transform.LocalScale = new(count > FewIcons ? 1 : FewIconsScale);
        // Integer division gives the lines beyond the first: 7 prizes give 6 / 7 = 0 and a height
        // of 224, 8 give 7 / 7 = 1 and 360, 15 give 2 and 496.
        Transform.Size = Transform.Size with { Y = OneLine + Math.Max(0, count - 1) / IconsInLine * FurtherLine };
    }

    AwardItemScript1 CreateAwardItem(int index)
    {
        // Indices come in order from 0, so the index is at most one past the last cell and a
        // single new cell is enough.
        if (index == cells.Count)
            cells.Add(CanvasHelper.AddChild<AwardItemScript1>(Rect_AwardContent, Rect_AwardItem)!);
        return cells[index];
    }

    void OnHelpClick() =>
        TipManager.ShowCommonTip(TextOf("event_quest_tier_reward_tips_title_001"), helpText, GameButton_Help.Beside(new(-0.5f, -0.8f)));
}
