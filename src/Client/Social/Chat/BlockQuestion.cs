/// <summary>Asks the player before somebody is blocked, or listened to again.</summary>
public static class BlockQuestion
{
    /// <summary>
    /// Sends nothing by itself: the request goes out from the callback handed to the dialog, with
    /// Block or Unblock and the user's uid. The name is made plain once, for whichever text is
    /// chosen.
    /// </summary>
    public static void Ask(DZChatUserInfo user, bool toBlock)
    {
        var name = PlayerText.Plain(user.name);
        Dialogs.Ask(
            toBlock ? "block_player_panel_title_001" : "unblock_player_panel_title_001",
            toBlock ? TextOf("block_player_panel_desc_001", name) : TextOf("unblock_player_panel_desc_001", name),
            "block_player_panel_btn_002",
            () => ChatNetManager.Instance.RequestModifyBlackList(toBlock ? ChatRules.Block : ChatRules.Unblock, user.uid),
            "block_player_panel_btn_001"
        );
    }
}
