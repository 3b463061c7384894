public static partial class CommonUtil
{
    /// <summary>Tells the player why the server refused a step of the mine war.</summary>
    public static void ShowMineErrorTip(int errorCode)
    {
        switch ((MineError)errorCode)
        {
            case MineError.NotAllowed:
                Dialogs.Toast("minewar_not_now");
                break;
            case MineError.EmptyTeam:
                Dialogs.Toast("UI_Windows_Minewar_msghint_empty_hero");
                break;
            case MineError.DefenderLeft:
                Dialogs.Toast("UI_Windows_Minewar_msghint_defender_changed");
                break;
            case MineError.IsYourself:
                Dialogs.Toast("UI_Windows_Minewar_msghint_myself");
                break;
            case MineError.Gone or MineError.AlsoGone:
                ShowMineDeleted(WindowType.Window_MineReadyToBattle);
                break;
            case MineError.Locked:
                ShowMineDialog("UI_Windows_Minewar_msg_locked");
                break;
            case MineError.OwnMine:
                ShowMineDialog("UI_Windows_Minewar_msghint_myself");
                break;
            case MineError.Protected:
                ShowMineDialog("UI_Windows_Minewar_msghint_protected");
                break;
            case MineError.DefenderChanged:
                ShowMineDialog("UI_Windows_Minewar_msghint_defender_changed");
                break;
            default:
                ShowMineDialog("request_refused");
                break;
        }
    }

    /// <summary>Tells that a mine is gone; then the window that showed it closes, and the list is fetched anew.</summary>
    public static void ShowMineDeleted(int windowId) => ShowMineDialog("UI_Windows_Minewar_msghint_mine_deleted", windowId, RefreshMines);

    static void ShowMineDialog([TextKey] string messageKey, int windowId = WindowType.Window_MineReadyToBattle, Action? then = null)
    {
        Action close = () =>
        {
            WindowManager.HideWindow(windowId);
            NotificationManager.Instance.Notify(ApplicationCMD.HIDE_MINE_OPERATE);
            (then ?? LeaveRevenge)();
        };
        Dialogs.Tell("UI_Windows_Minewar_entrance_title", TextOf(messageKey), close, close);
    }

    /// <summary>No list need lie below a revenge, and the map has no way back of its own.</summary>
    static void LeaveRevenge()
    {
        if (MineBattleModel.Instance.mineBattleType == MineBattleType.MineLog)
            Window_MineWarReadyScript.Open();
    }

    static void RefreshMines()
    {
        var mines = MineBattleModel.Instance;
        mines.RequestMineInfo(mines.mineListCurPage, false, true, false);
    }
}
