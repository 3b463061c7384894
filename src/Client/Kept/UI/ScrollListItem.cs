namespace Orvex.UI;

/// <summary>A view of one entry of a <see cref="ScrollList"/>. It fills itself in OnData and is used again for other entries.</summary>
public class ScrollListItem : UIView
{
    bool m_IsSelected;

    public ScrollList? Owner { get; set; }

    public Button? Button { get; private set; }

    /// <summary>The entry it shows; -1 before the first.</summary>
    public int index { get; set; } = -1;

    public bool IsSelected
    {
        get => m_IsSelected;
        set
        {
            m_IsSelected = value;
            OnSelect();
        }
    }

    /// <summary>It was chosen, or is no longer.</summary>
    public virtual void OnSelect() { }

    /// <summary>A click chose it or took it back.</summary>
    public virtual void OnTotalSelect() { }

    public override void Show(Transform parent)
    {
        base.Show(parent);
        if (ViewRoot is not { } root)
            return;
        LocalScale = Vector3.One;
        Button = EngineUtil.TouchComponent<Button>(root);
        Button.Feedback = Feedback.None;
        Button.OnClick.Remove(OnClick);
        Button.OnClick.Add(OnClick);
    }

    public virtual void OnClick()
    {
        if (Owner.IfAlive() is not { } list || (!m_IsSelected && !list.MaySelectMore))
            return;
        IsSelected = !m_IsSelected;
        OnTotalSelect();
        list.ChangeSelect(index, m_IsSelected);
        list.OnItemClick.Invoke(list, this);
        if (FindChildComponent<Button>("Skin") is { } skin)
            PointerInput.Select(skin.SceneObject);
    }
}
