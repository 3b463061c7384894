namespace Orvex.Engine;

/// <summary>Calls its listeners when it is clicked.</summary>
public class Button : Control, IPointerClick
{
    public UIEvent OnClick { get; } = new();

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (IsInteractable)
            OnClick.Invoke();
    }
}
