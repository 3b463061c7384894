public static partial class CommonUtil
{
    const string OkKey = "UI_Window_HeroLevelUpResult_04";

    /// <summary>Tells the player why the server refused a step of the mine war.</summary>
    public static void ShowMineErrorTip(int errorCode)
    {
        switch (errorCode)
        {
            case 203:
                break;
            case 204:
                TipManager.ShowErrorTip("UI_Windows_Minewar_msghint_empty_hero", 0, true);
                break;
            case 205:
                TipManager.ShowErrorTip("UI_Windows_Minewar_msghint_defender_changed", 0, true);
                break;
            case 207:
                TipManager.ShowErrorTip("UI_Windows_Minewar_msghint_myself", 0, true);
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

    static void ShowMineDialog(string messageKey, Action? then = null)
    {
        Action close = () =>
        {
            WindowManager.HideWindow(WindowType.Window_TwiceNotarize);
            WindowManager.HideWindow(WindowType.Window_MineReadyToBattle);
            NotificationManager.Instance.Notify(ApplicationCMD.HIDE_MINE_OPERATE);
            then?.Invoke();
        };
        WindowManager.ShowWindow(
            WindowType.Window_TwiceNotarize,
            new Window_TwiceNotarizeScript.Param
            {
                TitleID = GetText("UI_Windows_Minewar_entrance_title"),
                InfoID = messageKey == "" ? "" : GetText(messageKey),
                OKID = OkKey,
                OK = close,
                CloseAc = close,
                OpenType = OpenTwiceNotarizeType.OneOK,
            }
        );
    }

    static void RefreshMines()
    {
        var mines = MineBattleModel.Instance;
        mines.RequestMineInfo(mines.mineListCurPage, false, true, false);
    }
}
