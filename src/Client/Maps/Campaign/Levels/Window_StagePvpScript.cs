/*
 * Shows who holds an outpost and leads on to the raid against them. For an outpost not yet won,
 * initUI asks the server for an opponent and keeps the next button disabled; the PvpMatch
 * notification then leads to ShowOpponent, or to a dialog that closes the window. The match itself
 * is read from RaidsModel, so a window opened from RaidReadyToBattle shows the one held there
 * without a new request. A complete outpost shows the player's own look, and its next button only
 * closes the window.
 */
using Orvex.Net;

/// <summary>Where an outpost's window is opened from.</summary>
public enum StagePvpFrom
{
    Stage,
    RaidReadyToBattle,
}

/// <summary>An outpost: it finds the player who holds it and leads on to the fight against them.</summary>
public class Window_StagePvpScript : BoundWindow
{
    const int PvpStage = (int)PvpBattleType.PvpStage;

    public struct Param
    {
        /// <summary>Null for the outpost that showed last.</summary>
        public ConfLevelInfo? levelInfo;
        public bool isComplete;
        public StagePvpFrom StagePvpFrom;
    }

    GameButton GameButton_Next = null!;
    Text contentText = null!;

    Param param => DataAs<Param>();

    protected override void bindingData()
    {
        BindButton("Rect_Top/gameButton_Close", closeUI);
        GameButton_Next = BindButton("gameButton_Next", onNext);
        contentText = Bind<Text>("tip2");
    }

    protected override void OnOpen()
    {
        WhileOpen.Add(ApplicationCMD.PvpMatch, PvpMatchResult);
        base.OnOpen();
    }

    protected override void initUI()
    {
        Bind<SceneObject>("tip3").SetActive(param.isComplete);
        // A complete outpost has nothing more to gain: 0 empties the gain line and hides the bonus
        // panel.
        var gain = param.isComplete ? 0 : WatchtowerModel.Instance.NextOutpostAdds;
        var share = TextOf("shop_recharge_gems_more_001", gain);
        Bind<Text>("Gain").Content = gain > 0 ? TextOf("mission_outpost_gain", share) : "";
        Bind<SceneObject>("Panel/Bonus").SetActive(gain > 0);
        Bind<Text>("Panel/Bonus/Text").Content = $"+{share}";
        Bind<Text>("gameButton_Next/Text").SetI18N(param.isComplete ? "UI_Window_HeroLevelUpResult_04" : "mission_preview_btn_001");
        // Checked before isComplete and the search, so that coming back from the raid window keeps
        // the opponent already found.
        if (param.StagePvpFrom == StagePvpFrom.RaidReadyToBattle)
            ShowOpponent();
        else if (param.isComplete)
        {
            contentText.SetI18N("mission_outpost_text_002");
            ShowHolder(PlayerLook.Own);
        }
        else
            SendPvpMatch();
    }

    protected override void OnClose()
    {
        base.OnClose();
        Dispose();
    }

    void SendPvpMatch()
    {
        contentText.SetI18N("common_text_loading");
        ShowHolder(null);
        GameButton_Next.SetButtonEnable(false);
        // levelInfo must be set on this path; only the other two branches of initUI do without it.
        Net.Send(new CSPvpMatch { pvpBattleType = PvpStage, pvpBattleParam = param.levelInfo!.sn }, false);
    }

    void PvpMatchResult()
    {
        if (RaidsModel.Instance.result)
        {
            ShowOpponent();
            return;
        }
        LogHub.Info($"match failed{RaidsModel.Instance.errorCode}");
        // Both callbacks close the window, as its next button stays disabled without an opponent.
        Dialogs.Tell("raid_no_opponents_title_001", TextOf("raid_no_opponents_desc_001"), closeUI, closeUI);
    }

    void ShowOpponent()
    {
        var holder = RaidsModel.Instance.dMatchInfo;
        contentText.SetI18N("mission_outpost_text_003", PlayerText.Plain(holder?.name ?? ""));
        ShowHolder(holder == null ? null : PlayerLook.Of(holder) with { GlobalRank = holder.globalRank });
        GameButton_Next.SetButtonEnable(true);
    }

    /// <param name="holder">Null while the servers look for them.</param>
    void ShowHolder(PlayerLook? holder)
    {
        Bind<SceneObject>("Panel/Waiting").SetActive(holder == null);
        var plate = Bind<ProfilePlate>("Panel/Holder");
        plate.SceneObject.SetActive(holder != null);
        if (holder != null)
            plate.Show(holder);
    }

    void onNext()
    {
        // Read before closeUI, because OnClose disposes of the window whose data param reads.
        var isComplete = param.isComplete;
        closeUI();
        if (!isComplete)
            Window_RaidReadyToBattleScript.Open(OpenRaidReadyToBattleType.FromPvpStageLevel);
    }
}
