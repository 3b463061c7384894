/// <summary>The ways from the battle's screen that all kinds of battle have. Each kind knows its own.</summary>
public static class BattleExits
{
    public static void GoHome() => JumpManager.Instance.EnterHomeScreen(false, true);

    /// <summary>The screen stays open under a result window, as a revival shows it again.</summary>
    public static void ShowScreen(bool isShown) => ScreenManager.GetScreen(ScreenType.BATTLE_SCREEN)?.ViewRoot?.SetActive(isShown);
}
