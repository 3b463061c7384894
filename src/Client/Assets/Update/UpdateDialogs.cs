using Orvex.UI;

/// <summary>The dialogs of the version check and the update. None can be closed without its button.</summary>
static class UpdateDialogs
{
    /// <summary>The server didn't answer; the button tries again.</summary>
    public static void ShowConnectError(Action tryAgain) =>
        Show("reconnect_message_sign_error", "reconnect_message_sign_error_desc", "UI_Window_HeroLevelUpResult_04", () =>
        {
            TipManager.HideDialog();
            tryAgain();
        });

    /// <summary>The game itself is out of date; the button opens the store. Without an address it only tries again.</summary>
    public static void ShowNewGame(string address, Action tryAgain) =>
        Show("notice_update_available_title", "notice_update_available_desc", "mail_main_panel_btn_003", () =>
        {
            if (address.Length > 0)
                Dialogs.OpenPage(address);
            else
            {
                TipManager.HideDialog();
                tryAgain();
            }
        });

    /// <summary>New bundles came while the game was running: only a restart takes them in.</summary>
    public static void ShowRestart() =>
        Show(
            "system_download_file_panel_title_002",
            "system_download_filee_panel_desc_002",
            "system_download_filee_panel_btn",
            EngineLoop.Quit
        );

    static void Show(string title, string message, string button, Action action) =>
        TipManager.Dialog(title, message, button, action, false);
}
