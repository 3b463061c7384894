/// <summary>
/// Explains a cell of a talent tree: what it gives, what it takes and, if the hero has come that far, the button to learn it.
/// </summary>
public class TalentInfoTipsScript : TipView
{
    // The heights leave out the description and count all three conditions.
    const float ActiveHeight = 150;
    const float UnableActiveHeight = 510;
    const float CanActiveHeight = 620;
    const float RequiredRectHeight = 350;
    const float EachConditionHeight = 50;
    /// <summary>
    /// The Y of the block with conditions and costs: higher when the button lies below it, close to
    /// the edge when there is none.
    /// </summary>
    const float AboveButton = 150;
    const float AboveEdge = 37;
    const string Met = "#ADFF31";
    const string NotMet = "#F65356";
    const string OutOfReach = "#808080";

    public Text talentTitleText = null!;
    public Text talentDescText = null!;
    public Text requiredTitleText = null!;
    public Text conditionTitleText = null!;
    public Text conditionNumText = null!;
    public Text foodCostText = null!;
    public Text ironCostText = null!;
    public Text itemCostText = null!;
    public Image foodCostImage = null!;
    public Image ironCostImage = null!;
    public Image itemCostImage = null!;
    public Transform requiredTf = null!;
    public GameButton learnBtn = null!;

    (ITalentTree Tree, ConfTalentGrid Cell)? shown;

    protected override void OnCreate() => learnBtn.onEnableClick.Add(ClickLearn);

    /// <summary>
    /// The caller works out the three flags when the cell is tapped. They decide which parts show,
    /// and the tip's height follows from those parts.
    /// </summary>
    public void OnOpen(Vector2 position, ConfTalentGrid grid, ITalentTree logic, bool isActive, bool mutexIsActive, bool preIsActive)
    {
        // Takes the mark off the cell explained before. It must run before shown is replaced, or
        // that cell would stay marked.
        OnClose();
        shown = (logic, grid);
        logic.SelectTalentItem(grid.sn, true);

        var talent = ConfTalent.Get(grid.relatedTalentId);
        talentTitleText.SetI18N(talent?.name);
        talentDescText.SetI18N(talent?.description);
        // Only the tree counts here: the cell isn't learned, the way to it is open and its pair
        // isn't taken. Missing levels or goods leave the button in place, and TalentLesson refuses
        // after the click.
        var canLearn = !isActive && preIsActive && !mutexIsActive;
        learnBtn.SceneObject.SetActive(canLearn);
        requiredTf.SceneObject.SetActive(!isActive);
        var height = ActiveHeight;
        if (!isActive)
        {
            // With one condition asked, spare is 100: the block shrinks from 350 to 250 and the
            // part of the height without the description from 620 to 520.
            var spare = SetCondition(logic.HeroData, grid, isGrey: !canLearn);
            SetCosts(grid, isGrey: !canLearn);
            requiredTf.AnchoredPosition = requiredTf.AnchoredPosition with { Y = canLearn ? AboveButton : AboveEdge };
            requiredTf.Size = requiredTf.Size with { Y = RequiredRectHeight - spare };
            height = (canLearn ? CanActiveHeight : UnableActiveHeight) - spare;
        }
        // The description's own height is known only once its text is set, so this comes after
        // SetI18N.
        Transform.Size = Transform.Size with { Y = talentDescText.PreferredSize.Y + height };
        PopUp();
        Place(position);
    }

    public override void OnClose()
    {
        // Before the first opening, or after an earlier close, shown is null and nothing is
        // unmarked, so a repeated call does no harm.
        if (shown is var (tree, cell))
            tree.SelectTalentItem(cell.sn, false);
        shown = null;
    }

    /// <summary>Lists what the cell asks of the hero. Returns the height of the lines that aren't needed.</summary>
    float SetCondition(HeroData hero, ConfTalentGrid cell, bool isGrey)
    {
        (string Name, int Value, int Needed)[] all =
        [
            (TextOf("UI_Window_talentgrid_info_require_ascension"), hero.Dhero.rank, cell.reqAscention),
            (
                TextOf("UI_Window_talentgrid_info_require_level"),
                hero.HeroLevel,
                TalentRules.LevelNeeded(cell, hero.ConfHero, hero.Dhero.rank)
            ),
            (TextOf("UI_Window_talentgrid_info_require_skill_level"), hero.Dhero.skillLevel, cell.reqSpeicalSkillLevel),
        ];
        // A need of 0 means that the cell doesn't ask for it. Names and numbers are both built
        // from this one array, so their lines stay side by side in the two texts.
        var asked = Array.FindAll(all, static line => line.Needed > 0);
        conditionTitleText.Content = string.Join('\n', asked.Select(static line => line.Name));
        conditionNumText.Content = string.Join(
            '\n',
            asked.Select(line => $"{Tinted($"{line.Value}", line.Value >= line.Needed, isGrey)}/{line.Needed}")
        );
        // The tags tint just the hero's own value; the rest takes this colour. Level 12 of 20
        // shows a red 12 and a white /20, or all in grey when the cell is out of reach.
        requiredTitleText.Color = conditionTitleText.Color = conditionNumText.Color = isGrey ? Color.Parse(OutOfReach) : Color.White;
        // Two conditions asked of three leave one line over, so 50 is returned.
        return (all.Length - asked.Length) * EachConditionHeight;
    }

    void SetCosts(ConfTalentGrid cell, bool isGrey)
    {
        foodCostText.Content = Tinted(NumHelper.ToNumberString(cell.reqResCount1), PlayerModel.Instance.Food >= cell.reqResCount1, isGrey);
        ironCostText.Content = Tinted(
            NumHelper.ToNumberString(cell.reqResCount2),
            PlayerModel.Instance.Mineral >= cell.reqResCount2,
            isGrey
        );
        itemCostText.Content = Tinted(
            $"{cell.reqItemCount}",
            ItemModel.Instance.GetItemNumber(cell.reqItemId) >= cell.reqItemCount,
            isGrey
        );
        if (ConfItem.Get(cell.reqItemId) is { } item)
            itemCostImage.Sprite = AssetManager.Instance.LoadSpriteItem(IconType.Item, item.icon);
        // Null takes the grey off again when the next cell shown can be learned.
        foodCostImage.Material = ironCostImage.Material = itemCostImage.Material = isGrey ? AssetManager.Instance.GrayMaterial : null;
    }

    /// <summary>
    /// Grey wins over the other two colours, so a cell out of reach doesn't show which needs are
    /// met.
    /// </summary>
    static string Tinted(string value, bool isMet, bool isGrey) => $"<color={(isGrey ? OutOfReach : isMet ? Met : NotMet)}>{value}</color>";

    void ClickLearn()
    {
        // Before the answer a double click would ask for the same talent again.
        if (shown is var (tree, cell) && !PointerInput.IsSecondHalf)
            new TalentLesson(tree.HeroData, cell).Learn();
    }
}
