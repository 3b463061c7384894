/// <summary>The list that a log's row stands in.</summary>
public enum PvpLogTypeFrom
{
    /// <summary>
    /// Counting starts at 1, so the field's default of 0 is neither list until InitUI has run.
    /// </summary>
    RaidEnemy = 1,
    WatchTower,
}

/// <summary>One fight of the arena: against whom, how it went, and the way to a revenge. Its style is "battle-log-row".</summary>
public class PvpBattleLogItemScript : Component
{
    public PlayerBadge badge = null!;
    public Text opponent = null!;
    public Text time = null!;
    public Text report = null!;
    public Text result = null!;
    public SceneObject win_bg = null!;
    public SceneObject lose_bg = null!;
    public Text medals = null!;
    public Text food = null!;
    public Text iron = null!;
    public GameButton gameButton_Revenge = null!;

    DBattleLog log = null!;
    PvpLogTypeFrom pvpLogTypeFrom;

    public void InitUI(DBattleLog log, PvpLogTypeFrom from)
    {
        this.log = log;
        pvpLogTypeFrom = from;
        badge.Show(new(log.targetName, log.imageId, log.avatarInfo, log.targetMedal));
        opponent.ShowName(log.targetName);
        // A name of 20 characters still gets size 46, one of 21 gets 40.
        opponent.FontSize = log.targetName.Length < 21 ? 46 : 40;
        TimedWords.Show(time, () => TimeHelper.Ago(log.createTime));
        win_bg.SetActive(log.isWin);
        lose_bg.SetActive(!log.isWin);
        result.SetI18N(log.isWin ? "raid_land_report_desc_002" : "raid_land_report_desc_001");
        // Medals show even when nothing changed; food and iron only when they did.
        ShowChange(medals, log.medalChange, isShown: true);
        ShowChange(food, log.foodChange, log.foodChange != 0);
        ShowChange(iron, log.ironChange, log.ironChange != 0);

        // Only a lost raid on the player can be avenged. The button and the report text exclude
        // each other, so one of them shows.
        var canAvenge = log is { isAttacker: false, isWin: false, type: ArenaReport.Raid };
        gameButton_Revenge.SceneObject.SetActive(canAvenge);
        // With no revenge left the button stays visible but disabled, and a tap on it brings the
        // toast set in OnCreate.
        gameButton_Revenge.SetButtonEnable(log.revengeAmount > 0);
        report.SceneObject.SetActive(!canAvenge);
        report.Content = ReportOf(log);
    }

    protected override void OnCreate()
    {
        // Reads the log at the tap, so one handler serves whichever fight the row holds by then.
        GetComponent<GameButton>()!
            .onEnableClick.Add(() => Window_RaidPlayerInfo.Open(new() { targetId = log.targetId, isRobot = log.isRobot }));
        gameButton_Revenge.onEnableClick.Add(TakeRevenge);
        gameButton_Revenge.onUnEnableClick.Add(static () => Dialogs.Toast("raid_revenge_used"));
    }

    /// <summary>
    /// The order of the arms matters: the second stands for attacks other than raids only because
    /// the first has taken the raids.
    /// </summary>
    static string ReportOf(DBattleLog log) =>
        log switch
        {
            { isAttacker: true, type: ArenaReport.Raid } => TextOf("raid_land_report_desc_003"),
            { isAttacker: true } => TextOf("raid_land_report_desc_005"),
            { type: ArenaReport.Raid } => TextOf("raid_land_report_desc_004"),
            _ => TextOf("raid_land_report_desc_006"),
        };

    /// <summary>
    /// Colour and wording follow the result before the number: a win of 12 takes text 002, a loss
    /// of 0 takes 003, and a loss of -8 shows as it is, with its own minus. Hiding works on the
    /// parent, so what stands around the label goes too.
    /// </summary>
    void ShowChange(Text label, int change, bool isShown)
    {
        label.Transform.Parent!.SceneObject.SetActive(isShown);
        label.Color = log.isWin ? UIColor.green1 : UIColor.red3;
        label.Content =
            log.isWin ? TextOf("raid_battle_report_desc_002", change)
            : change == 0 ? TextOf("raid_battle_report_desc_003", change)
            : $"{change}";
    }

    /// <summary>
    /// The log's id goes along and becomes the parameter of the match request.
    /// </summary>
    void TakeRevenge() =>
        Window_RaidReadyToBattleScript.Open(
            pvpLogTypeFrom == PvpLogTypeFrom.RaidEnemy ? OpenRaidReadyToBattleType.FromRaidEnemy : OpenRaidReadyToBattleType.FromWatchTower,
            log.id
        );
}
