/// <summary>The sign over an enemy's head: the turns until he strikes, or "S" when his skill is ready.</summary>
public class EnemyCountdown : Component
{
    public Text roundLabel = null!;

    /// <summary>The red, pulsing plate.</summary>
    public SceneObject Hot = null!;
    public Transform WarningPoint = null!;

    UnitMark? yujingEff;

    /// <param name="round">0 for an enemy who never strikes.</param>
    /// <param name="warns">He acts at the end of this turn.</param>
    public void Show(int round, bool hasSkill, bool warns)
    {
        var text = hasSkill ? "S" : $"{round}";
        SceneObject.SetActive(hasSkill || round > 0);
        if (text != roundLabel.Content)
            Transform.Pop(1.35f);
        roundLabel.Content = text;
        Warn(warns);
    }

    public void Hide()
    {
        Warn(false);
        SceneObject.SetActive(false);
    }

    void Warn(bool isNear)
    {
        yujingEff ??= new(() => MatchEffectManager.ShowEnemyWillAttackEff(WarningPoint));
        yujingEff.Show(isNear);
        Hot.SetActive(isNear);
    }
}
