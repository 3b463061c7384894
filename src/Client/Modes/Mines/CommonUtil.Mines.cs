public static partial class CommonUtil
{
    /// <summary>Tells the player why the server refused a step of the mine war.</summary>
    public static void ShowMineErrorTip(int errorCode)
    {
        switch (errorCode)
        {
            case 203:
                break;
            case 204:
                Dialogs.Toast("UI_Windows_Minewar_msghint_empty_hero");
                break;
            case 205:
                Dialogs.Toast("UI_Windows_Minewar_msghint_defender_changed");
                break;
            case 207:
                Dialogs.Toast("UI_Windows_Minewar_msghint_myself");
                break;
            case 101 or 102:
                ShowMineDialog("UI_Windows_Minewar_msghint_mine_deleted", RefreshMines);
                break;
            case 201:
                ShowMineDialog("UI_Windows_Minewar_msg_locked");
                break;
            case 202:
                ShowMineDialog("UI_Windows_Minewar_msghint_myself");
                break;
            case 206:
                ShowMineDialog("UI_Windows_Minewar_msghint_protected");
                break;
            case 210:
                ShowMineDialog("UI_Windows_Minewar_msghint_defender_changed");
                break;
            default:
                ShowMineDialog("");
                break;
        }
    }

    static void ShowMineDialog([TextKey] string messageKey, Action? then = null)
    {
        Action close = () =>
        {
            WindowManager.HideWindow(WindowType.Window_MineReadyToBattle);
            NotificationManager.Instance.Notify(ApplicationCMD.HIDE_MINE_OPERATE);
            then?.Invoke();
        };
        Dialogs.Tell("UI_Windows_Minewar_entrance_title", TextOf(messageKey), close, close);
    }

    static void RefreshMines()
    {
        var mines = MineBattleModel.Instance;
        mines.RequestMineInfo(mines.mineListCurPage, false, true, false);
    }
}
