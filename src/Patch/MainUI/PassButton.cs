using static Window_BattlePassScript;

namespace Hot_Project;

/// <summary>Leads to the pass while a season is near, runs or still holds a reward, and announces each season once.</summary>
sealed class PassButton : HudPart
{
    const float LookSeconds = 1;

    readonly BattlePassButtonScript button;

    public PassButton(UIView hud)
    {
        button = hud.Bind<BattlePassButtonScript>("Rect_Right/Button_BattlePass");
        hud.BindButton("Rect_Right/Button_BattlePass", static () =>
            Open(new(Pass is { IsOver: true } or { IsAtTop: true } ? MenuType.MT_Rewards : MenuType.MT_Challengs, IsMovePanel: true))
        );
        events.Add(ApplicationCMD.SCActivityBattlepassInit, Refresh);
        // The clock and the player's level decide too.
        events.Every(LookSeconds, Refresh);
    }

    static BattlePassData? Pass => BattlePassModel.Instance.BattlePassData;

    public override void Refresh()
    {
        var pass = PlayerModel.Instance.Level >= BattlePassModel.BATTLEPASS_ICON_APPEAR_LEVEL ? Pass : null;
        // Only the home screen plays a task's video.
        if (pass != null && Windows_MainUIScript.IsHome && IsWorthALook(pass))
            button.Show();
        else
            button.Hide();
        pass?.UpdateRedPoint();
        if (pass is { IsRunning: true })
            Announce(pass);
    }

    static bool IsWorthALook(BattlePassData pass) =>
        pass.IsOver
            ? pass.GetLevelRewardRedPoint() > 0
            : Countdown.SecondsUntil(pass.StartTime) <= BattlePassModel.BATTLEPASS_ICON_APPEAR_BEFORE_SECS;

    static void Announce(BattlePassData pass)
    {
        var queue = MessageQueueManager.Instance;
        if (!queue.IsAnnounced(MessageQueueType.BattlePassGift, "Window_BattlePassOpen", pass.Id) && OfferPopUps.TakeTurn())
            queue.AddMessage(MessageQueueType.BattlePassGift);
    }
}
