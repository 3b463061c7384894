/*
 * Lets the player report one chat message, handed in as the window's Data, under one of four
 * reasons. Each toggle calls FollowReason, which enables the report button only while a reason is
 * on and shows a warning otherwise. Report sends the report and then asks for the sender to be
 * blocked, closes the window and thanks with a toast.
 */
using Orvex.Net;

/// <summary>Reports a message with a reason, and blocks who has written it.</summary>
public class Window_ChatReportScript : DialogWindow
{
    const float TipBelow = 0.3f;

    /// <summary>In the order of their numbers, which count from 1.</summary>
    Toggle[] reasons = [];
    GameButton GameButton_Report = null!;

    /// <summary>
    /// Whoever opens the window must pass a DZChatMessageInfo: the cast throws on another type.
    /// </summary>
    DZChatMessageInfo Message => (DZChatMessageInfo)Data!;

    /// <summary>0 while none is chosen.</summary>
    int Reason => Array.FindIndex(reasons, static reason => reason.IsOn) + 1;

    protected override void bindingData()
    {
        BindButton("content/Rect_Top/gameButton_Close", closeUI);
        BindButton("content/gameButton_Cancel", closeUI);
        BindButton("content/info_btn", Explain);
        GameButton_Report = BindButton("content/gameButton_Report", Report);
        // The place here decides the reportType that is sent: with Inappropriate on, FindIndex
        // gives 2 and Reason is 3. Another order would report other reasons.
        reasons =
        [
            Bind<Toggle>("content/GameObject/Spam"),
            Bind<Toggle>("content/GameObject/Harassment"),
            Bind<Toggle>("content/GameObject/Inappropriate"),
            Bind<Toggle>("content/GameObject/SeriousViolation"),
        ];
        foreach (var reason in reasons)
            reason.OnValueChanged.Add(_ => FollowReason());
    }

    protected override void initUI()
    {
        Bind<Text>("content/name").ShowName(Message.uidInfo.name);
        Bind<Text>("content/Image/msg").ShowTyped(PlayerText.Message(Message.content));
        foreach (var reason in reasons)
            reason.SetQuietly(false);
        // Brings button and warning in line with the toggles just cleared.
        FollowReason();
    }

    void FollowReason()
    {
        GameButton_Report.SetButtonEnable(Reason > 0);
        Bind<Text>("content/warning").SceneObject.SetActive(Reason == 0);
    }

    void Report()
    {
        // If either connection is being restored, neither request goes out, so there is no report
        // without its block. The window stays open with its reason for another try.
        if (NetManager.Instance.Line.IsReconnecting || NewChatNetManager.Instance.Line.IsReconnecting)
        {
            Dialogs.Toast("reconnect_title_network");
            return;
        }
        var sender = Message.uidInfo.uid;
        Net.Send(
            new CSReportChat
            {
                targetId = (long)sender,
                reportType = Reason,
                chatContent = Message.content,
            },
            false
        );
        ChatNetManager.Instance.RequestModifyBlackList(ChatRules.Block, sender);
        closeUI();
        Dialogs.Toast("report_user_tips_desc_001");
    }

    void Explain()
    {
        TipManager.ShowCommonTip(
            TextOf("report_user_panel_desc_001"),
            TextOf("report_user_panel_tips_000"),
            Bind<Transform>("content/info_btn").Beside(new(0, -TipBelow))
        );
    }
}
