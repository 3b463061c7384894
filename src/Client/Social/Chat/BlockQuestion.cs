/// <summary>Asks the player before somebody is blocked, or listened to again.</summary>
public static class BlockQuestion
{
    public static void Ask(DZChatUserInfo user, bool toBlock)
    {
        var texts = LanguageManager.Instance;
        var name = PlayerText.Plain(user.name);
        WindowManager.ShowWindow(
            WindowType.Window_TwiceNotarize,
            new Window_TwiceNotarizeScript.Param
            {
                TitleID = toBlock
                    ? texts.GetLanguageText("block_player_panel_title_001")
                    : texts.GetLanguageText("unblock_player_panel_title_001"),
                InfoID = toBlock
                    ? texts.GetLanguageText("block_player_panel_desc_001", name)
                    : texts.GetLanguageText("unblock_player_panel_desc_001", name),
                NotarizeID = "block_player_panel_btn_002",
                CancelID = "block_player_panel_btn_001",
                NotarizeAc = () =>
                {
                    ChatNetManager.Instance.RequestModifyBlackList(toBlock ? ChatNetManager.Block : ChatNetManager.Unblock, user.uid);
                    WindowManager.HideWindow(WindowType.Window_TwiceNotarize);
                },
            }
        );
    }
}
