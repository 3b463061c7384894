/// <summary>Lets the player choose the difficulty of a season, beside its mark on the quest map.</summary>
public class QuestMenuTipScript : TipView
{
    const float Widest = 200;

    /// <summary>From a mark's middle to its edge, and a little more.</summary>
    const float HalfMark = 150;

    public GameButton GameButton1 = null!;
    public GameButton GameButton2 = null!;

    Action? m_Callback1;
    Action? m_Callback2;

    protected override void OnStart()
    {
        GameButton1.onEnableClick.Add(() => m_Callback1?.Invoke());
        GameButton2.onEnableClick.Add(() => m_Callback2?.Invoke());
    }

    public void InitUI(Vector2 position, Action? first, Action? second)
    {
        PopUp();
        m_Callback1 = first;
        m_Callback2 = second;
        Place(position, Widest);
        // Above the mark or below it, wherever there is more room.
        var step = Transform.Size.Y / 2 + HalfMark;
        Transform.AnchoredPosition -= new Vector2(0, MathF.CopySign(step, Transform.AnchoredPosition.Y));
    }
}
