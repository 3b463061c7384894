/// <summary>A summoned minion: his health, and the turns that he stays.</summary>
public class TipMinionInfo : Component
{
    static readonly Color enemy = new(1, 0.5f, 0);
    static readonly Color own = new(0, 1, 0);

    public Image MinionImage = null!;
    public Text MinionHpText = null!;
    public Text RoundText = null!;

    public void Show(BattleMinionData minion)
    {
        MinionImage.SetSprite(IconType.Buff, minion.Config.icon);
        MinionHpText.Content = $"{minion.getHp()}/{minion.getMaxHp()}";
        MinionHpText.Color = minion.IsEnemy ? enemy : own;
        UpdateRoundText(minion);
    }

    /// <summary>
    /// The row's turnNum decides whether there is a count, and GetRound supplies it: with turnNum 3
    /// the label shows what GetRound returns, with 0 or less it is emptied, which also wipes the
    /// text of an earlier minion.
    /// </summary>
    void UpdateRoundText(BattleMinionData minion) => RoundText.Content = minion.Config.turnNum < 1 ? "" : $"{minion.GetRound()}";
}
