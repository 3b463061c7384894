/// <summary>Heads the tasks while the pass is not bought.</summary>
public class BattlePassChallengsItem1 : Component
{
    public GameButton GameButton_Activate = null!;

    Action? m_Callback;

    public void SetData(Action callback) => m_Callback = callback;

    protected override void OnCreate() => GameButton_Activate.onEnableClick.Add(() => m_Callback?.Invoke());
}
