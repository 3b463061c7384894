/// <summary>Score, rank and prize in each difficulty of a race that is decided. It opens on the highest with a prize.</summary>
public class Window_MonthRaceResultsScript : ContestSettlementWindow
{
    TabMenu difficulties = null!;

    protected override int ActivitySN => m_SCMonthReward.activitySN;

    protected override msg_base Claim => new CSObtainMonthReward();

    protected override string PlainTitle => TextOf("race_title");

    /// <summary>
    /// Without fitting data, each read makes a new SCMonthReward, so anything written to it would
    /// be lost.
    /// </summary>
    SCMonthReward m_SCMonthReward => DataAs<SCMonthReward>() ?? new();

    protected override void bindingData()
    {
        base.bindingData();
        difficulties = Bind<TabMenu>("Rect_Top/Toggle_Menu");
        // Changing tabs passes isEffect as false; only the first display in initUI passes true.
        difficulties.Begin(difficulty => SetDifficulty(difficulty, isEffect: false));
    }

    protected override void initUI()
    {
        base.initUI();
        int[] higher = [RaceDifficulty.Legendary, RaceDifficulty.Epic];
        // Legendary is tried before Epic, and Rare is the fallback, whether it has a prize or not.
        // With prizes in Epic and Rare, the window opens on Epic.
        SetDifficulty(higher.FirstOrDefault(difficulty => ResultIn(difficulty)?.dropInfo != null, RaceDifficulty.Rare), isEffect: true);
    }

    /// <summary>
    /// If a difficulty is listed twice, the later entry counts; null if it isn't listed.
    /// </summary>
    DRewardInfo? ResultIn(int difficulty) => m_SCMonthReward.rewards.FindLast(result => result.difficulty == difficulty);

    void SetDifficulty(int difficulty, bool isEffect)
    {
        difficulties.Show(difficulty);
        Bind<Text>("Rect_Rewards/Type/Text").Content = RaceDifficulty.NameOf(difficulty);
        // A difficulty without a result shows score 0, rank 0 and no drop.
        var result = ResultIn(difficulty);
        SetRewardContent(result?.score ?? 0, result?.rank ?? 0, result?.dropInfo, isEffect);
    }
}
