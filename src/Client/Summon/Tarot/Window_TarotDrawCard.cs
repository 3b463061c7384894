/*
 * Runs the tarot's table from the shuffle to the last card. Taps only send requests; the answers
 * come back as TarotShuffle and TarotOpen, which read the new state from ActivityModel and animate
 * it. Each animation goes through Play, which locks input until initUI or the animation's own
 * ending unlocks it. A prize waits in cardDropInfo until its card has turned or the window has
 * closed. New gems take a path of their own: CheckGainDiamond opens a window that calls back to
 * fill the key panel's bar.
 */
using Orvex.Net;
using static ActivityModel;

/// <summary>The tarot's table: the chosen rewards are shuffled, and each key turns a card.</summary>
public class Window_TarotDrawCard : TarotWindow
{
    const int FewestForHighlight = 3;
    const float RewardDelay = 0.2f;
    const float BigKey = 3;

    readonly AdvertSteps adverts = new(AdType.Tarot);
    TarotBoard board = null!;
    TarotKeyPanel panel = null!;
    Transform transImg = null!;
    Transform bigIcon = null!;
    SceneObject inputLock = null!;

    /// <summary>What moves on the table. Nothing can be tapped meanwhile.</summary>
    Tween? motion;

    /// <summary>
    /// Set by each tap before the request goes out and read when the answer comes. Null after a tap
    /// on the key button.
    /// </summary>
    TarotDrawCardItem? tapped;

    /// <summary>A prize that is the player's, but that they haven't been shown yet.</summary>
    DDropInfo? cardDropInfo;

    /// <summary>
    /// Closes the table when less than two seconds of the day are left, ahead of the reset itself.
    /// </summary>
    protected override bool IsOver =>
        base.IsOver || Countdown.SecondsUntil(Model.tarotDayEndTime) < 2 || Model.tarotState == TarotState.None;

    /// <summary>
    /// Capped before the cast, so that a huge total can't wrap round to a negative number.
    /// </summary>
    static int Gems => (int)Math.Min(int.MaxValue, Model.dayGainDiamond);

    /// <summary>
    /// The remembered count may be higher than today's: with 500 remembered and 200 gained, this
    /// gives 200, and the difference to Gems never falls below 0.
    /// </summary>
    static int GemsSeen => Math.Min(Gems, Model.GetLastPlayAnimDiamond());

    protected override void bindingData()
    {
        base.bindingData();
        board = Bind<TarotBoard>("Rect_Middle/Board");
        board.CardTapped = OnClickFlop;
        panel = Bind<TarotKeyPanel>("Rect_Bottom/FlopGroup");
        transImg = Bind<SceneObject>("Rect_Middle/TransImg").Transform;
        bigIcon = Bind<SceneObject>("BigIcon").Transform;
        inputLock = Bind<SceneObject>("Lock");
        BindButton("SubTitle/GameButton_Record", static () => WindowManager.ShowWindow(WindowType.Window_TarotRewardsRecord));
        BindButton("Rect_Bottom/StartGroup/GameButton_Start", static () => Net.Send(new CSActivityTarotStart(), true));
        BindButton("Rect_Bottom/FlopGroup/GameButton_Flop", () => OnClickFlop(null));
        BindButton("Rect_Bottom/FlopGroup/GameButton_Play", OnClickPlay)
            .onUnEnableClick.Add(static () => Dialogs.Toast("ad_video_error_001"));
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Add(ApplicationCMD.TarotShuffle, TarotShuffle);
        WhileOpen.Add(ApplicationCMD.TarotOpen, drop => TarotOpen(drop as DDropInfo));
        adverts.Follow(WhileOpen, AdGetRewardTweener);
        CheckGainDiamond();
    }

    protected override void initUI()
    {
        var isChoosing = Model.tarotState == TarotState.Select;
        var flips = Model.sumFlopCount;
        inputLock.SetActive(false);
        transImg.SceneObject.SetActive(false);
        bigIcon.SceneObject.SetActive(false);
        Bind<Text>("SubTitle/Text_FlopDesc").SetI18N("tarot_suit_flopped_time_txt", Model.currentFlopCount, flips);
        Bind<Text>("Rect_Bottom/StartGroup/Text_StartDesc")
            .SetI18N("tarot_suit_flop_desc", flips, Model.sumPlayAdvertCount, flips - Model.sumPlayAdvertCount);
        Bind<SceneObject>("Rect_Bottom/StartGroup").SetActive(isChoosing);
        panel.SceneObject.SetActive(!isChoosing);
        // Shows the gems seen and not those gained, or the bar would be full before Fill could
        // move it.
        panel.Show(GemsSeen);
        board.Lay(Model.GetTarotSeats());
        // Positions count from 1, the lists from 0. Before the start every chosen reward lies face
        // up; afterwards a card with no reward yet passes 0, and SetFrontSide shows the back when
        // it finds no reward.
        for (var pos = 1; pos <= Model.selectSns.Count; pos++)
            board[pos].SetFrontSide(isChoosing ? Model.selectSns[pos - 1] : RewardAt(pos), isClaimed: !isChoosing && RewardAt(pos) > 0);
    }

    protected override void OnClose()
    {
        base.OnClose();
        motion?.Stop();
        WindowManager.HideWindow(WindowType.Window_TarotRewardsRecord);
        WindowManager.HideWindow(WindowType.Window_TarotGainDiamond);
        // If the window closes while a card is turning, EndTurn may not come. The prize is then
        // presented a frame later from here; if it was shown already, cardDropInfo is null and
        // nothing happens.
        EngineUtil.SetFrameOut(1, PlayeGetReward);
    }

    protected override void ShowTimes()
    {
        base.ShowTimes();
        Bind<Text>("SubTitle/Rect_ResetTime/Text").Content = TextOf("tarot_suit_reset_in_txt_002") + Until(Model.tarotDayEndTime);
        panel.ShowTimes();
    }

    /// <summary>
    /// The reward won at a position, or 0 if the card is unturned or the list is shorter. With
    /// openSns of 0 and 57, position 2 gives 57 and position 3 gives 0.
    /// </summary>
    static int RewardAt(int pos) => Model.openSns.ElementAtOrDefault(pos - 1);

    /// <summary>
    /// Locks input but doesn't unlock it: whatever runs last must call initUI or switch the lock
    /// off, or the table stays dead. A new motion stops the one before.
    /// </summary>
    void Play(Tween tween, Action then)
    {
        motion?.Stop();
        inputLock.SetActive(true);
        motion = tween.OnComplete(then);
    }

    void RefreshTarotInfo()
    {
        initUI();
        CheckGainDiamond();
    }

    /// <summary>Presents the gems that have come since the player last looked, while a task still needs any.</summary>
    void CheckGainDiamond()
    {
        if (Model.tarotState != TarotState.Start || GemsSeen == Gems || GemTasks.After(GemsSeen, Model.diamondTaskList).Need == 0)
            return;
        var gain = new Window_TarotGainDiamond.Param(Gems, GemsSeen, panel.Image_Diamond.Position, GainDiamondCallback);
        WindowManager.ShowWindow(WindowType.Window_TarotGainDiamond, gain);
    }

    void GainDiamondCallback(Window_TarotGainDiamond.Param gain)
    {
        // Noted even if the table has closed, so the same gems aren't presented twice. It stores
        // the count that was shown, so gems that came meanwhile are still new at the next check.
        Model.SetLastPlayAnimDiamond(gain.dayGainDiamond);
        if (IsOpen)
            Play(panel.Fill(gain.lastDiamond, gain.dayGainDiamond), () => inputLock.SetActive(false));
    }

    void TarotShuffle()
    {
        Bind<SceneObject>("Rect_Bottom/StartGroup").SetActive(false);
        Play(board.Shuffle(), RefreshTarotInfo);
    }

    /// <param name="card">Which is to turn; null leaves it to the light that runs over them.</param>
    void OnClickFlop(TarotDrawCardItem? card)
    {
        tapped = card;
        if (panel.Keys > 0)
            Net.Send(new CSActivityTarotOpen(), true);
        else
            Dialogs.Toast(Model.currentFlopCount < Model.sumFlopCount ? "tarot_suit_item_not_enough" : "tarot_complete");
    }

    void TarotOpen(DDropInfo? drop)
    {
        // Hands over a prize that is still waiting, which the next line would overwrite.
        PlayeGetReward();
        cardDropInfo = drop;
        var pos = Model.openPos;
        // No such card, or no reward on it: the turn is skipped, but the table is refreshed and
        // the prize still shown.
        if (pos > Model.selectSns.Count || RewardAt(pos) <= 0)
            EndTurn();
        else if (tapped.IfAlive() is { } card)
        {
            // Face down they are all alike.
            Model.ChangeTarotSeats(pos, board.PositionOf(card));
            // The answer names its own position, not the card that was tapped. The two change
            // seats and the board is laid again, so that the turn happens under the player's
            // finger.
            board.Lay(Model.GetTarotSeats());
            PlayDrawCard(pos);
        }
        else if (Model.selectSns.Count - Model.currentFlopCount >= FewestForHighlight)
            PlayMove(pos);
        else
            PlayDrawCard(pos);
    }

    void PlayMove(int drawn)
    {
        // The drawn card already has its reward in the model, so it must be let in by position.
        // With card 2 of five open and 4 drawn, this gives 1, 3, 4, 5, and one lap makes the stops
        // 1, 3, 4, 5, 1, 3, 4.
        List<int> faceDown = [.. Enumerable.Range(1, Model.selectSns.Count).Where(pos => pos == drawn || RewardAt(pos) <= 0)];
        var stops = TarotHighlight.Stops(faceDown, drawn, ConfTarotAnimation.Get(faceDown.Count)?.roundNum ?? 1);
        var run = Tween.Sequence();
        foreach (var (index, pos) in stops.Index())
            run.Append(Tween.After(0.01f, () => Highlight(pos))).AppendPause(TarotHighlight.Pause(index + 1, stops.Count));
        Play(run, () => PlayDrawCard(drawn));
    }

    void Highlight(int pos)
    {
        transImg.SceneObject.SetActive(true);
        transImg.Position = board[pos].Transform.Position;
        transImg.LocalScale = board.Transform.LocalScale;
    }

    void PlayDrawCard(int pos)
    {
        transImg.SceneObject.SetActive(false);
        // The pause leaves the open card in view for a moment before the reward window covers it.
        Play(Tween.Sequence().Append(board.Turn(pos, RewardAt(pos))).AppendPause(RewardDelay), EndTurn);
    }

    void EndTurn()
    {
        initUI();
        PlayeGetReward();
    }

    void PlayeGetReward()
    {
        if (cardDropInfo is not { } drop)
            return;
        // Cleared before the window opens, so that a later call, such as the one from OnClose,
        // can't present the prize again.
        cardDropInfo = null;
        Window_SummonBoxGetReward.Open(
            new()
            {
                FromType = FromType.FROM_TAROT,
                DDropInfo = drop,
                Ok = AfterReward,
            }
        );
    }

    /// <summary>A card's gems count towards the next key too.</summary>
    void AfterReward() => EngineUtil.SetFrameOut(1, () =>
        {
            if (IsOpen)
                CheckGainDiamond();
        });

    void OnClickPlay()
    {
        if (Countdown.SecondsUntil(Model.tarotAdEndTime) > 0)
            Dialogs.Toast("video_lose_notice_desc_002");
        else
            adverts.Watch();
    }

    void AdGetRewardTweener()
    {
        bigIcon.SceneObject.SetActive(true);
        bigIcon.LocalPosition = Vector3.Zero;
        // Taken once as the fixed start, whereas the key icon's position is read at each step. The
        // icon shrinks from three times its size to its own on the way.
        var start = bigIcon.Position;
        var flight = new Tween(1, share =>
        {
            bigIcon.Position = Vector3.Lerp(start, panel.KeyIcon.Position, share);
            bigIcon.LocalScale = new(float.Lerp(BigKey, 1, share));
        });
        Play(flight.SetEase(Ease.InOutQuad), RefreshTarotInfo);
    }
}
