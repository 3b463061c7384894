/// <summary>The sign over the end of a duel. The winner's heroes stand behind it.</summary>
public class DuelSign : Component
{
    public ResultStage Stage = null!;
    public OutcomeSign Sign = null!;

    public void Show(bool isWin, [TextKey] string title)
    {
        Sign.Show(isWin, TextOf(title));
        Stage.Show("victory", BattleManager.Instance.Standing(isWin), []);
    }
}
