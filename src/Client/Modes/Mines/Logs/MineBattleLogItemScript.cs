/// <summary>One fight for a mine: against whom, where, how it went, and the way to a revenge. Its style is "mine-log-row".</summary>
public class MineBattleLogItemScript : Component
{
    public GameButton GameButton_Item = null!;
    public PlayerBadge badge = null!;
    public Text playerNameText = null!;
    public Text timeText = null!;
    public Text placeText = null!;
    public Text resultText = null!;
    public SceneObject winImg = null!;
    public SceneObject loseImg = null!;
    public Transform dropListView = null!;
    public GameButton revengeBtn = null!;

    /// <summary>
    /// The fight that the row shows now. The button handlers read it at the click, so they act on
    /// the entry given last.
    /// </summary>
    DMineBattleLog log = null!;

    public void SetData(DMineBattleLog entry)
    {
        log = entry;
        badge.Show(new(log.targetName, log.imageId, log.avatarInfo, log.targetMedal));
        // The guards' name was noted in the language of that day.
        playerNameText.ShowName(log.isRobot ? TextOf("UI_Windows_Minewar_defender_npc") : log.targetName);
        // Passes a function instead of a finished text, so that the age can be worked out again
        // while the row stands.
        TimedWords.Show(timeText, () => TimeHelper.Ago(log.createTime));
        placeText.Content = ConfMineTemplate.Get(log.mineSn) is { } kind
            ? TextOf("UI_Windows_Minewar_battle_record_location", kind.level, TextOf(kind.name))
            : "";
        winImg.SetActive(log.isWin);
        loseImg.SetActive(!log.isWin);
        resultText.Content = ResultOf(log, EditTeamNewModel.MineTeamNumber(log.attackTeamId));
        // Goes by the row's cells, not by the bonuses: with four cells and two bonuses the last
        // two get null and hide, which also clears what an earlier entry left. Bonuses beyond the
        // last cell aren't shown.
        foreach (var (index, cell) in dropListView.Children.Index())
            cell.GetComponent<MineBattleLogBonusItemScript>()!.SetData(log.bonus.ElementAtOrDefault(index));
        // Only a lost defence offers revenge. With revengeAmount at 0 the button stays visible but
        // disabled, and a click on it brings the toast.
        revengeBtn.SceneObject.SetActive(log is { isAttacker: false, isWin: false });
        revengeBtn.SetButtonEnable(log.revengeAmount > 0);
    }

    protected override void OnCreate()
    {
        // Added once here and not in SetData, where each refill of the row would add another
        // handler.
        GameButton_Item.onEnableClick.Add(OnPointerClick);
        revengeBtn.onEnableClick.Add(() => Window_MineReadyToBattleScript.Avenge(log));
        revengeBtn.onUnEnableClick.Add(static () => Dialogs.Toast("raid_revenge_used"));
    }

    /// <summary>
    /// The order of the arms matters: the second is reached only by a lost attack, the third only
    /// by a won defence.
    /// </summary>
    static string ResultOf(DMineBattleLog log, int team) =>
        log switch
        {
            { isAttacker: true, isWin: true } => TextOf("UI_Windows_Minewar_battle_record_attack_won", team),
            { isAttacker: true } => TextOf("UI_Windows_Minewar_battle_record_attack_lost", team),
            { isWin: true } => TextOf("UI_Windows_Minewar_battle_record_defense_won", team),
            _ => TextOf("UI_Windows_Minewar_battle_record_defense_lost", team),
        };

    void OnPointerClick() => Window_RaidPlayerInfo.OpenFromMine(MineBattleType.MineLog, log.id);
}
