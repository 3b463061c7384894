/// <summary>What the level-ups of heroes and troops have in common: cards are chosen, asked about, and paid for with food.</summary>
public abstract class LevelUpWindow : BoundWindow
{
    /// <summary>From so many stars on, the player is asked before a card is used up.</summary>
    protected const int RareStars = 3;

    protected LevelPreview preview = null!;

    Text Text_Selected = null!;
    Text Text_CostNums = null!;
    SceneObject Text_Empty = null!;
    GameButton GameButton_LevelUp = null!;

    protected override bool IsFullScreen => true;

    /// <summary>Of the chosen cards, in the order in which they were chosen.</summary>
    protected abstract List<int> ChosenIds { get; }

    protected abstract int TargetId { get; }

    protected abstract int FoodPerCard { get; }

    /// <summary>The code with which gems pay for missing food.</summary>
    protected abstract int Exchange { get; }

    int Cost => FoodPerCard * ChosenIds.Count;

    public override void OnBack() => BackToList();

    /// <summary>What the player must agree to before the chosen cards go.</summary>
    protected abstract IEnumerable<string> Warnings();

    protected abstract void SendUpgrade();

    /// <summary>The list takes this window's place.</summary>
    protected abstract void BackToList();

    protected override void bindingData()
    {
        preview = Bind<LevelPreview>("Rect_Info/Level");
        Text_Selected = Bind<Text>("Rect_Bottom/Text_Selected");
        Text_CostNums = Bind<Text>("Rect_Bottom/Cost/Text");
        Text_Empty = Bind<SceneObject>("Text_Empty");
        GameButton_LevelUp = BindButton("Rect_Bottom/GameButton_LevelUp", OnClickUpgrade);
        GameButton_LevelUp.onUnEnableClick.Add(static () => Dialogs.Toast("level_up_choose_first"));
        BindButton("Rect_Top/gameButton_Close", BackToList);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Add(ApplicationCMD.REFRESH_TOKEN, ShowCost);
    }

    protected void ShowChoice(int candidates)
    {
        Text_Empty.SetActive(candidates == 0);
        Text_Selected.Content = $"{ChosenIds.Count}/{LevelWalk.MostCards}";
        GameButton_LevelUp.SetButtonEnable(ChosenIds.Count > 0);
        ShowCost();
    }

    void ShowCost() => Gains.ShowCost(Text_CostNums, Cost, ResourcesItem.ResourceType.Food);

    void OnClickUpgrade() => Dialogs.WarnOfEach("barracks_level_up_panel_title_001", [.. Warnings()], Pay);

    void Pay()
    {
        List<long> ids = [TargetId, .. ChosenIds];
        Prices.Pay(GameResourceID.FOOD, Cost, SendUpgrade, () => HomeModel.Instance.CSExchangeFunc(Exchange, ids));
    }
}
