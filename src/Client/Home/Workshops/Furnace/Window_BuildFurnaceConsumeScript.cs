/// <summary>The costs in the furnace. Gems make up only for the iron of a batch.</summary>
public class Window_BuildFurnaceConsumeScript() : WorkshopConsumeWindow(FurnaceModel.Instance)
{
    const int CraftForGems = 16;

    protected override string NoItemsText => "artifact_research_panel_desc_001";

    protected override void bindingData()
    {
        base.bindingData();
        BindButton("Bg", closeUI);
    }

    protected override void Research() => FurnaceModel.Instance.CSFurnaceResearchItem(param.BuildingId, param.Formula.Sn);

    protected override void Produce() => FurnaceModel.Instance.CSFurnaceFurnaceEquipment(param.BuildingId, param.Formula.Sn);

    protected override void CSExchangeFunc() => Exchange(CraftForGems);

    protected override int PriceOf(int resource, int missing) => base.PriceOf(GameResourceID.FOOD, missing);

    protected override bool TellOfMissingResource(Cost[] lacking)
    {
        if (!Array.Exists(lacking, cost => IsResearch || cost.Id == GameResourceID.ORE))
            return false;
        TellMissing("insufficient_artifact_resources_desc_001", static () => JumpQuest(EnterMines));
        return true;
    }

    protected override void TellOfMissingItems() => TellMissing("insufficient_resources_desc_001", static () => JumpQuest(ShowMinesOnMap));

    static void EnterMines() => JumpManager.Instance.EnterQuestMineBattleScreen(false, false, 1, false);

    static void ShowMinesOnMap()
    {
        QuestMapModel.Instance.SetMineWarQuestPoint();
        JumpManager.Instance.EnterQuestScreen(false, 0, 0, false);
    }

    /// <summary>The mines lie on the map of the events, which opens with a level of the player.</summary>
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
