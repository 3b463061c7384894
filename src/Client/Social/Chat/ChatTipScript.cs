/// <summary>What the player can do about somebody else's message.</summary>
public class ChatTipScript : TipView
{
    public GameButton viewBtn = null!;
    public GameButton blockPlayerBtn = null!;
    public GameButton reportBtn = null!;

    DZChatMessageInfo mItemData = null!;

    /// <summary>
    /// Has to run before a button is tapped, because the three actions read mItemData only then.
    /// Each opening thus decides whose message they deal with.
    /// </summary>
    public void InitCommonTipUI(Vector2 position, DZChatMessageInfo itemData)
    {
        mItemData = itemData;
        PopUp();
        Place(position);
    }

    protected override void OnCreate()
    {
        foreach (
            var (button, action) in new (GameButton, Action)[]
            {
                (viewBtn, OnShowPlayerInfo),
                (reportBtn, OnShowReport),
                (blockPlayerBtn, OnShowBlock),
            }
        )
        {
            // Each button gets two handlers, the one that hides the menu being added before its
            // action. mItemData is not cleared by this class, so the action still finds the
            // message after the menu is hidden.
            button.onEnableClick.Add(TipManager.HideChatTip);
            button.onEnableClick.Add(action);
        }
    }

    void OnShowPlayerInfo() => Window_RaidPlayerInfo.Open(new() { targetId = (long)mItemData.uidInfo.uid });

    void OnShowReport() => WindowManager.ShowWindow(WindowType.Window_ChatReport, mItemData);

    /// <summary>
    /// Asks first; nobody is blocked until the player confirms in the dialog.
    /// </summary>
    void OnShowBlock() => BlockQuestion.Ask(mItemData.uidInfo, toBlock: true);
}
