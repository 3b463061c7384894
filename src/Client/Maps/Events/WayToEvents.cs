/// <summary>Leads to the map of the events, which opens with a level of the player. Whoever is too early is told.</summary>
public static class WayToEvents
{
    public static bool AreOpen => PlayerModel.Instance.Level >= EventRules.NeededLevel;

    /// <summary>A beginner's own event opens the map earlier.</summary>
    public static void Enter()
    {
        if (AreOpen || QuestMapModel.Instance.IsNewbieQuestOpen)
            JumpManager.Instance.Jump(eJumpType.QuestMap);
        else
            TellWhen();
    }

    /// <summary>To the gate of the mines, for a player who lacks ore.</summary>
    public static void ToMines()
    {
        if (!AreOpen)
            TellWhen();
        else if (!MineBattleModel.Instance.IsMineWarClose())
            JumpManager.Instance.EnterQuestMineBattleScreen(false, false, 1, false);
    }

    static void TellWhen() =>
        WindowManager.ShowWindow(
            WindowType.Window_FunctionOpenTip,
            new Window_FunctionOpenTip.Param
            {
                TitleID = "event_quest_title_001",
                InfoID = TextOf("quest_mission_unlock_desc_001", EventRules.NeededLevel),
                IconType = IconType.MainUI,
                Icon = "Ui_main_face_btn_events",
            }
        );
}
