/// <summary>Something grows by using up cards: they are chosen, asked about, and paid for one by one.</summary>
public abstract class CardChoiceWindow : BoundWindow
{
    /// <summary>From so many stars on, the player is asked before a card is used up.</summary>
    protected const int RareStars = 3;

    Text Text_Selected = null!;
    Text Text_CostNums = null!;
    SceneObject Text_Empty = null!;
    GameButton GameButton_LevelUp = null!;

    protected override bool IsFullScreen => true;

    /// <summary>Of the chosen cards, in the order in which they were chosen.</summary>
    protected abstract List<int> ChosenIds { get; }

    protected abstract int PricePerCard { get; }

    protected abstract ResourcesItem.ResourceType Currency { get; }

    /// <summary>The key of the title over the warnings.</summary>
    protected abstract string WarningTitle { get; }

    /// <summary>Why no further card can be chosen; null while one can.</summary>
    protected abstract string? WhyEnough { get; }

    protected virtual int MostCards => LevelWalk.MostCards;

    protected virtual int FewestCards => 1;

    protected int Cost => PricePerCard * ChosenIds.Count;

    public override void OnBack() => Leave();

    /// <summary>What the player must agree to before the chosen cards go.</summary>
    protected abstract IEnumerable<string> Warnings();

    protected abstract void Pay();

    protected abstract void Leave();

    protected override void bindingData()
    {
        Text_Selected = Bind<Text>("Rect_Bottom/Text_Selected");
        Text_CostNums = Bind<Text>("Rect_Bottom/Cost/Text");
        Text_Empty = Bind<SceneObject>("Text_Empty");
        GameButton_LevelUp = BindButton("Rect_Bottom/GameButton_LevelUp", () => Dialogs.WarnOfEach(WarningTitle, [.. Warnings()], Pay));
        GameButton_LevelUp.onUnEnableClick.Add(() =>
            TipManager.ShowErrorTip(WhyEnough ?? TextOf(FewestCards > 1 ? "level_up_choose_more" : "level_up_choose_first", FewestCards))
        );
        BindButton("Rect_Top/gameButton_Close", Leave);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Add(ApplicationCMD.REFRESH_TOKEN, ShowCost);
    }

    protected void ShowChoice(int candidates)
    {
        Text_Empty.SetActive(candidates == 0);
        Text_Selected.Content = $"{ChosenIds.Count}/{MostCards}";
        GameButton_LevelUp.SetButtonEnable(ChosenIds.Count >= FewestCards);
        ShowCost();
    }

    void ShowCost() => Gains.ShowCost(Text_CostNums, Cost, Currency);
}
