namespace Hot_Project;

/// <summary>Moves the HUD out of the way while a map shows a level or a building is being moved.</summary>
sealed class StepAside : HudPart
{
    const float Seconds = 0.25f;

    readonly List<(Transform Part, Vector2 Home, Vector2 Way)> parts = [];
    bool isAside;

    public StepAside(UIView hud)
    {
        foreach (
            var (name, way) in new[]
            {
                ("Rect_Left", new Vector2(-220, 0)),
                ("Rect_Right", new Vector2(220, 0)),
                ("Rect_Chat", new Vector2(0, -340)),
                ("Rect_Bottom", new Vector2(0, -340)),
            }
        )
        {
            var part = hud.Bind<Transform>(name);
            parts.Add((part, part.AnchoredPosition, way));
        }
        events.Add(ApplicationCMD.ShowChapterLevelInfo_MainUITween, value => Set(First(value)));
        events.Add(ApplicationCMD.ShowQuestLevelInfo_HideMainUI, value => Set(First(value)));
        events.Add(ApplicationCMD.ShowMineList_HideMainUI, value => Set(First(value)));
        events.Add(ApplicationCMD.MainUiUpdate, value => Set(First(value)));
        // This one tells whether the HUD is wanted.
        events.Add(ApplicationCMD.Relocate_MainUITween, value => Set(!First(value)));
        events.Add(ApplicationCMD.Reset_MainUI, _ => Set(false));
    }

    /// <summary>Home and the whole maps have the HUD, wherever the player has come from.</summary>
    public override void Refresh()
    {
        if (SeasonSwitch.IsWholeMap || Windows_MainUIScript.IsHome && !WindowManager.IsOpen(WindowType.Window_BuildingRelocate))
            Set(false);
    }

    static bool First(object? value) => value is object[] values ? values is [true, ..] : value is true;

    void Set(bool aside)
    {
        if (isAside == aside)
            return;
        isAside = aside;
        foreach (var (part, home, way) in parts)
        {
            Tween.StopOf(part);
            var from = part.AnchoredPosition;
            var to = aside ? home + way : home;
            _ = new Tween(Seconds, share => part.AnchoredPosition = Vector2.Lerp(from, to, share), part);
        }
    }
}
