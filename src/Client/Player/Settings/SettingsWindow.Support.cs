// The ways to get help, and gifts.
public partial class SettingsWindow
{
    SceneObject GameButton_GiftCode = null!;
    SceneObject Rect_RecentActivity = null!;
    SceneObject topNew = null!;
    SceneObject supportNew = null!;

    void BindSupport()
    {
        // Without an SDK manager the tap does nothing.
        BindButton("Rect_Support/GameButton_Announcements", static () => SDKManager.Instance?.ShowCSFaqSection());
        BindWindow("Rect_Support/Rect_RecentActivity/GameButton_RecentActivity", WindowType.Window_RecentActivity);
        GameButton_GiftCode = BindWindow("Rect_Support/GameButton_GiftCode", WindowType.Window_GiftCode).SceneObject;
        Rect_RecentActivity = Bind<SceneObject>("Rect_Support/Rect_RecentActivity");
        topNew = Bind<SceneObject>("Toggle_Group/Toggle_Support/new");
        supportNew = Bind<SceneObject>("Rect_Support/GameButton_Support/new");
    }

    void ShowSupport()
    {
        ShowUnread();
        // Only the exact text "1" hides the entry. Any other value, or none, leaves it visible.
        Rect_RecentActivity.SetActive(ApplicationModel.Instance.GetSwitch(SwitchConstants.REWARD_RECORD_SPECIAL_CONTROL) != "1");
    }

    void ShowUnread()
    {
        // Both marks follow the one stored count, so the tab and the button inside it can't
        // disagree.
        var hasUnread = Player.serviceUnReadMsgCount >= 1;
        topNew.SetActive(hasUnread);
        supportNew.SetActive(hasUnread);
    }

    void GetUnReadMsgCount(object? count)
    {
        // The event brings an untyped value. Anything but an int, null too, counts as 0 and clears
        // the marks. The count is stored in the player model so that the next full redraw shows
        // the same.
        Player.serviceUnReadMsgCount = count as int? ?? 0;
        ShowUnread();
    }

    /// <summary>
    /// Not part of initUI: it runs at opening and whenever the servers' switches change.
    /// </summary>
    void RefreshUseCodeBtn() => GameButton_GiftCode.SetActive(ApplicationModel.Instance.UseCodeGiftSwitch);
}
