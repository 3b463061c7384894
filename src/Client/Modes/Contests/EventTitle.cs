/// <summary>The name of a race or of the tower, on a sign in its colours. Its style is "event-title".</summary>
public class EventTitle : Component
{
    public Image Image_Title = null!;
    public Text Text_Title = null!;

    public void Show(QuestInfo quest)
    {
        Text_Title.Content = quest.Name;
        Image_Title.Color = quest.TitleBackColor;
        if (quest.ConfMonthShow is not { } look)
            return;
        Text_Title.TopColor = CommonUtil.GetColorFromHtml(look.nameColor1);
        Text_Title.BottomColor = CommonUtil.GetColorFromHtml(look.nameColor2);
        Text_Title.OutlineColor = CommonUtil.GetColorFromHtml(look.nameColor3);
    }
}
