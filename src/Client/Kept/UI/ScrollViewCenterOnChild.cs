using System.Collections;

/// <summary>A carousel: one child rests in the middle, and the others shrink with their distance from it.</summary>
public class ScrollViewCenterOnChild : Component, IBeginDrag, IDrag, IEndDrag
{
    const int Steps = 3;

    /// <summary>Share of the way to the middle that is gone in a second.</summary>
    public float ScrollSpeed = 8;

    /// <summary>Width of a child at its full size, and the one that <see cref="SetShowIndex"/> counts with.</summary>
    public int CellWidth;
    public int CellMaxWidth;

    /// <summary>How far beside the middle the chosen child rests.</summary>
    public int ShiftingValue;

    /// <summary>Half of it is the most places that <see cref="SetShowIndex"/> shifts.</summary>
    public int TouchPoint = 1;

    /// <summary>Its children are the pages.</summary>
    public SceneObject? Content;

    /// <summary>Size lost with each place away from the middle, and the smallest size.</summary>
    public float m_fScaleSpeed = 0.15f;
    public float m_fMinScale = 0.5f;

    /// <summary>Told the child in the middle when it is about to leave, and when one was chosen.</summary>
    public event Action<SceneObject>? OnCenterBegin;
    public event Action<SceneObject>? OnCenter;

    float[] PageArray = [];
    float TargetPagePosition;
    float m_fGridSpacing;
    int CurrentPage;
    bool IsDrag;

    float ContentX
    {
        get => Content!.Transform.AnchoredPosition.X;
        set => Content!.Transform.AnchoredPosition = Content.Transform.AnchoredPosition with { X = value };
    }

    public void InitPosition(float offset) => ContentX = PageArray[0] + offset;

    public void SetPosition(int index, float offset) => TargetPagePosition = PageArray[index] + offset;

    /// <summary>Lets the middle child rest so that the wanted one stands out.</summary>
    public void SetShowIndex(int changeNum, int index)
    {
        if (index < 0 || index >= PageArray.Length)
            return;
        var surplus = CellMaxWidth / 2 - CellWidth / 2;
        var places =
            (
                ShiftingValue >= 1 ? (ShiftingValue - surplus) / CellWidth
                : ShiftingValue < 0 ? (ShiftingValue + surplus) / CellWidth
                : 0
            )
            + index
            - CurrentPage;
        if (Math.Abs(places) <= TouchPoint / 2)
            ShiftingValue = places * CellWidth + Math.Sign(places) * surplus;
        if ((index == 0 && ShiftingValue > 0) || (index == PageArray.Length - 1 && ShiftingValue < 0))
            ShiftingValue = 0;
        OnCenterBegin?.Invoke(Page(CurrentPage));
        Choose(PageArray.Length / 2, ShiftingValue);
    }

    public void SetShowIndexSecond(int index)
    {
        StartRoutine(Wait());

        IEnumerator Wait()
        {
            yield return EngineUtil.GetOneWaitForSeconds(0.3f);
            IsDrag = false;
            Choose(index, ShiftingValue);
        }
    }

    public void OnBeginDrag(PointerEvent e)
    {
        IsDrag = true;
        if (PageArray.Length > 0)
            OnCenterBegin?.Invoke(Page(CurrentPage));
    }

    public void OnDrag(PointerEvent e) { }

    public void OnEndDrag(PointerEvent e)
    {
        IsDrag = false;
        if (PageArray.Length == 0)
            return;
        ShiftingValue = 0;
        Choose(Array.IndexOf(PageArray, PageArray.MinBy(p => MathF.Abs(p - ContentX))), 0);
    }

    protected override void OnEnable()
    {
        if (GetComponent<ScrollRect>() is not { } scroll)
        {
            LogHub.Warning("CenterOnChild: No ScrollRect");
            Enabled = false;
            return;
        }
        scroll.Limit = ScrollLimit.None;
        m_fGridSpacing = Content!.GetComponent<RowLayout>()?.Spacing ?? 0;
        PlacePages(Content.Transform.ChildCount);
    }

    protected override void OnUpdate()
    {
        if (!IsDrag)
            ContentX += (TargetPagePosition - ContentX) * MathF.Min(ScrollSpeed * Clock.Delta, 1);
        for (var i = 0; i < PageArray.Length; i++)
        {
            var page = Page(i).Transform;
            var scale = MathF.Max(m_fMinScale, ScaleAt(MathF.Abs(PageArray[i] - ContentX)));
            page.LocalScale = new(scale, scale, page.LocalScale.Z);
        }
    }

    void PlacePages(int count)
    {
        PageArray = new float[count];
        if (count == 0)
            return;
        var middle = count / 2;
        PageArray[middle] = count % 2 == 1 ? 0 : -(CellWidth / 2) - m_fGridSpacing / 2;
        for (var i = middle - 1; i >= 0; i--)
            PageArray[i] = PageArray[i + 1] + Distance(middle - i);
        for (var i = middle + 1; i < count; i++)
            PageArray[i] = PageArray[i - 1] - Distance(i - middle);
    }

    /// <summary>From the middle of the child that many places out to its inner neighbour's.</summary>
    float Distance(int places) => (2 - m_fScaleSpeed * (2 * places - 1)) * (CellWidth / 2) + m_fGridSpacing;

    float ScaleAt(float distance)
    {
        for (var places = 1; places <= Steps; places++)
        {
            var step = Distance(places);
            if (distance < step)
                return 1 - m_fScaleSpeed * (places - 1 + distance / step);
            distance -= step;
        }
        return m_fMinScale;
    }

    void Choose(int page, float offset)
    {
        CurrentPage = page;
        TargetPagePosition = PageArray[page] + offset;
        OnCenter?.Invoke(Page(page));
    }

    SceneObject Page(int index) => Content!.Transform.GetChild(index).SceneObject;
}
