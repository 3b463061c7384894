/// <summary>The HUD's button of the pass, whose dot counts what can be claimed.</summary>
public class BattlePassButtonScript : Component
{
    // The template sets this.
    public RedDot RedDot_BattlePass = null!;

    public void Show() => SceneObject.SetActive(true);

    public void Hide() => SceneObject.SetActive(false);

    protected override void OnCreate() => RedDotManager.Instance.AddPoint(RedDotType.BattlePass, RedDot_BattlePass);

    protected override void OnDestroy() => RedDotManager.Instance.RemovePoint(RedDotType.BattlePass, RedDot_BattlePass);
}
