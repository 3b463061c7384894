/// <summary>The war's page in the alliance's camp: the chest that fills with every war, and below it the wait or the war.</summary>
public class AllianceWarsScript : Follower
{
    static readonly Vector2 chestTip = new(0, -1.8f);

    public GameButton GameButton_Chest = null!;
    public Image Image_Chest = null!;
    public Text Text_Chest = null!;
    public SceneObject Rect_ChestEffect = null!;
    public AllianceWarItemScript1 Item1 = null!;
    public AllianceWarItemScript2 Item2 = null!;

    static AllianceWarData AllianceWarData => AllianceModel.Instance.MyAllianceData.AllinaceWarData;

    protected override void OnCreate() => GameButton_Chest.onEnableClick.Add(OnChestClick);

    /// <summary>
    /// The view misses updates while it is hidden, so it fills itself once right after subscribing.
    /// </summary>
    protected override void Follow(Subscriptions whileShown)
    {
        whileShown.Add(ApplicationCMD.AllianceWarUpdate, UpdateView);
        whileShown.Add(ApplicationCMD.SERVER_SWITCH_UPDATE, UpdateView);
        UpdateView();
    }

    void UpdateView()
    {
        var wars = AllianceWarData;
        // While wars are closed, even a declared one gives way to Item1, which then shows its
        // closed state.
        var isDeclared = wars.AllianceWarInfo.IsDeclared && !AllianceModel.Instance.IsWarClose;
        Item1.SceneObject.SetActive(!isDeclared);
        Item2.SceneObject.SetActive(isDeclared);
        (isDeclared ? (WarPageRow)Item2 : Item1).SetData(wars.AllianceWarInfo);
        Text_Chest.Content = $"{wars.CurChestScore}/{wars.MaxChestScore}";
        // The cast keeps the division from being one of integers, which would give 0 until the
        // chest is full: 30 of 120 must give 0.25. A most of 0 leaves the bar empty instead of
        // dividing by it.
        Image_Chest.FillAmount = wars.MaxChestScore > 0 ? (float)wars.CurChestScore / wars.MaxChestScore : 0;
        Rect_ChestEffect.SetActive(wars.WarChestComplete);
    }

    void OnChestClick()
    {
        // A full chest is claimed. Otherwise the setting must hold at least three numbers, or the
        // tap does nothing. It lists victory, draw, defeat, while Explanation takes defeat before
        // draw, so keep the swap.
        if (AllianceWarData.WarChestComplete)
            AllianceModel.Instance.CSObtainChestReward();
        else if (ConfConstants.Ints("ALLIANCE_WAR_CHEST_ADD_NUMBER") is [var victory, var draw, var defeat, ..])
            TipManager.ShowAllianceTip(
                TextOf("alliance_war_chest_title"),
                Explanation(victory, defeat, draw),
                GameButton_Chest.Beside(chestTip)
            );
    }

    /// <summary>
    /// The order of the cases matters: the last one divides by CurChestScore, which the first has
    /// shown to be above 0. Multiplying by 100 first keeps the integer share: 30 of 120 gives 3000
    /// / 120 = 25.
    /// </summary>
    static string Explanation(int victory, int defeat, int draw) =>
        AllianceWarData switch
        {
            { CurChestScore: <= 0 } => TextOf("alliance_war_chest_desc_001", victory, defeat, draw),
            { JoinPoint: <= 0 } => TextOf("alliance_war_chest_desc_002", victory, defeat, draw),
            var wars => TextOf("alliance_war_chest_desc_003", victory, defeat, draw, 100 * wars.JoinPoint / wars.CurChestScore),
        };
}
