/// <summary>Somebody whom the player has blocked.</summary>
public class ChatBlockListItem : Component
{
    public Text mNameText = null!;
    public GameButton mUnBlockBtn = null!;

    DZChatUserInfo user = null!;

    public void SetItemData(DZChatUserInfo blocked)
    {
        user = blocked;
        mNameText.ShowName(blocked.name);
    }

    /// <summary>
    /// Reads user at the tap, not here, so a row that SetItemData has filled again asks about the
    /// player it shows now.
    /// </summary>
    protected override void OnCreate() => mUnBlockBtn.onEnableClick.Add(() => BlockQuestion.Ask(user, toBlock: false));
}
