/// <summary>Announces a new round of the tower.</summary>
public class Window_BabylonTowerOpenScript : ContestOpenWindow
{
    protected override void UpdateView(QuestInfo quest)
    {
        base.UpdateView(quest);
        Bind<Text>("Text_Info").SetI18N("tower_announcement", quest.GetBTQuestLevelInfoList().Count);
    }
}
