/// <summary>Announces a race with its own picture.</summary>
public class Window_MonthRaceOpenScript : ContestOpenWindow
{
    protected override void UpdateView(QuestInfo quest)
    {
        base.UpdateView(quest);
        Bind<Image>("View/Picture").Sprite = quest.IconBgSprite;
    }
}
