/// <summary>The sign over the end of a duel. The winner's heroes stand behind it.</summary>
public class DuelSign : Component
{
    public ResultStage Stage = null!;
    public SceneObject Won = null!;
    public SceneObject Lost = null!;
    public Text Title = null!;

    public void Show(bool isWin, [TextKey] string title)
    {
        Won.SetActive(isWin);
        Lost.SetActive(!isWin);
        Title.SetI18N(title);
        Stage.Show("victory", BattleManager.Instance.Standing(isWin), []);
    }
}
