namespace Hot_Project;

/// <summary>The player chooses name and face, before the picture of the step's dialog row.</summary>
sealed class NamingStep(ConfGuideClient row) : Step(row)
{
    protected override bool KeepsDialog => true;

    protected override IEnumerable<Until> Script()
    {
        var scene = ConfGuideDialog.Get(Row.dialogId)?.dialogBg;
        WindowManager.ShowWindow(WindowType.Window_SetName, new Window_SetNameScript.Param { IconName = scene });
        WhileRunning.AtEnd(static () => WindowManager.HideWindow(WindowType.Window_SetName));
        yield return new(static () => WindowManager.IsOpen(WindowType.Window_SetName), "its window opens");

        // The last battle is left behind it, unfinished.
        ScreenManager.HideScreen(ScreenType.BATTLE_SCREEN);
        GuideOverlay.Clear();
        Listens = true;
        yield return Told;
    }
}
