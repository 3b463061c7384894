/// <summary>Keeps the small windows of a mine from telling of a holder who has gone.</summary>
public static class MineWatch
{
    /// <summary>When the tapped mine changes hands, the player is told and the window closes.</summary>
    public static void CloseWhenMineIsTaken(this Subscriptions whileOpen, int windowId) =>
        whileOpen.Add(ApplicationCMD.MINE_UPDATE_ALL_SHOWN_LIST, () =>
        {
            if (!MineBattleModel.Instance.UpdateClickedMine())
                return;
            Dialogs.Toast("UI_Windows_Minewar_msghint_defender_changed");
            WindowManager.HideWindow(windowId);
        });
}
