/// <summary>The banner that announces a wave, a boss or the last minute of a duel.</summary>
public class BattleRound : Component
{
    const int BossSound = 3;

    public SceneObject BossImg = null!;
    public SceneObject bociImg = null!;
    public Text bociText = null!;
    public ClipPlayer BattleRoadAnim = null!;

    public void UpdateRound(string textContent, bool boss)
    {
        BossImg.SetActive(boss);
        bociImg.SetActive(!boss);
        bociText.Content = textContent;
        if (boss)
            SoundManager.Instance.PlaySound(BossSound);
        SceneObject.SetActive(true);
        BattleRoadAnim.Play("show");
    }

    public void ShowPvpBattleCd(string textContent) => UpdateRound(textContent, boss: false);

    /// <summary>The clip ends with it.</summary>
    public void handleOnShowOneFinished() => SceneObject.SetActive(false);
}
