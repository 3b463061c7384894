/// <summary>Lies across the track below the last level that is reached, and sells the next.</summary>
public class BattlePassBuyBar : Component
{
    public GameButton GameButton_Buy = null!;
    public ClipPlayer Animator_Bottom = null!;

    Action? m_BuyClick;

    public void SetData(bool isShown, Action buyClick)
    {
        m_BuyClick = buyClick;
        Play("rest");
        SceneObject.SetActive(isShown);
    }

    /// <summary>The bar gives way.</summary>
    public void PlayUnlock() => Play("unlock");

    /// <summary>The bar appears at its new place.</summary>
    public void PlayLuck() => Play("luck");

    protected override void OnCreate() => GameButton_Buy.onEnableClick.Add(() => m_BuyClick?.Invoke());

    void Play(string clip)
    {
        SceneObject.SetActive(true);
        Animator_Bottom.Play(clip);
    }
}
