/// <summary>What the questions have in common: a title, some words, and buttons. All texts are given as they are shown.</summary>
public abstract class QuestionWindow : DialogWindow
{
    protected void ShowWords(string? title, string? info)
    {
        Bind<Text>("Text_Title").Content = title ?? "";
        Bind<Text>("Image/Text_Info").Content = info ?? "";
    }

    protected static void ShowButton(GameButton button, string? label, bool isOffered = true)
    {
        button.SceneObject.SetActive(isOffered);
        button.SceneObject.GetComponentBelow<Text>(includeInactive: true)!.Content = label ?? "";
    }
}
