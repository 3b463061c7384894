/// <summary>Names the teams in which a card stands.</summary>
public class TeamMark : Component
{
    const int MostNamed = 2;

    public Text Text_Team = null!;

    public void Show(List<int>? teams)
    {
        // Null and an empty list both hide the mark.
        SceneObject.SetActive(teams is [_, ..]);
        // Teams 1, 3 and 4 give "1 3 ..", while 1 and 3 give just "1 3".
        if (teams is [_, ..])
            Text_Team.SetI18N(
                "UI_Window_HeroListScript_02",
                string.Join(' ', teams.Take(MostNamed)) + (teams.Count > MostNamed ? " .." : "")
            );
    }
}
