/// <summary>Leads a player who lacks ore to the mines. They lie on the map of the events, which opens with a level of the player.</summary>
public static class WayToMines
{
    public static void Enter() => JumpQuest(static () => JumpManager.Instance.EnterQuestMineBattleScreen(false, false, 1, false));

    public static void ShowOnMap() =>
        JumpQuest(static () =>
        {
            QuestMapModel.Instance.SetMineWarQuestPoint();
            JumpManager.Instance.EnterQuestScreen(false, 0, 0, false);
        });

    static void JumpQuest(Action jump)
    {
        var needed = ConfGameFunction.Get("quests")?.needLevel ?? 0;
        if (PlayerModel.Instance.Level >= needed)
        {
            jump();
            return;
        }
        WindowManager.ShowWindow(
            WindowType.Window_FunctionOpenTip,
            new Window_FunctionOpenTip.Param
            {
                TitleID = "event_quest_title_001",
                InfoID = TextOf("quest_mission_unlock_desc_001", needed),
                IconType = IconType.MainUI,
                Icon = "Ui_main_face_btn_events",
            }
        );
    }
}
