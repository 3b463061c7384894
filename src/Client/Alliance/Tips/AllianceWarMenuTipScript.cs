/// <summary>The menu of the war's map: the chat strip, the rules and the attack team.</summary>
public class AllianceWarMenuTipScript : TipView
{
    const float Widest = 280;
    const float StepAside = 220;

    public GameButton GameButton1 = null!;
    public GameButton GameButton2 = null!;
    public GameButton GameButton3 = null!;

    /// <summary>
    /// The three actions of the latest InitUI, in the order of the buttons.
    /// </summary>
    Action? m_Callback1;
    Action? m_Callback2;
    Action? m_Callback3;

    /// <summary>
    /// The handlers are added once and read the fields at the moment of the tap, so opening the
    /// menu again swaps the actions without stacking handlers.
    /// </summary>
    protected override void OnCreate()
    {
        GameButton1.onEnableClick.Add(() => m_Callback1?.Invoke());
        GameButton2.onEnableClick.Add(() => m_Callback2?.Invoke());
        GameButton3.onEnableClick.Add(() => m_Callback3?.Invoke());
    }

    /// <summary>
    /// An action that is null leaves its button visible but without effect. No handler closes the
    /// menu, so an action that should close it has to do so itself.
    /// </summary>
    public void InitUI(Vector2 position, Action? callback1, Action? callback2, Action? callback3)
    {
        PopUp();
        m_Callback1 = callback1;
        m_Callback2 = callback2;
        m_Callback3 = callback3;
        Place(position, Widest);
        StepTowardsMiddle(StepAside);
    }
}
