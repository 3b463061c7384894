public enum RenderType
{
    FRONT,
    BACK,
}

/// <summary>Keeps what lies below its object one step in front of a canvas, or behind it.</summary>
public class RenderQueueModifier : Component
{
    public Canvas? m_target;
    public RenderType m_type;

    Renderer[] _renderers = [];
    int? _lastQueue;

    /// <summary>Looks again for what to keep in place.</summary>
    public void DoInit()
    {
        _renderers = [.. SceneObject.GetComponentsBelow<Renderer>()];
        _lastQueue = null;
    }

    protected override void OnStart() => DoInit();

    protected override void OnFixedUpdate()
    {
        if (m_target == null)
            return;
        var order = m_target.SortingOrder + (m_type == RenderType.FRONT ? 1 : -1);
        if (order == _lastQueue)
            return;
        _lastQueue = order;
        foreach (var renderer in _renderers)
            renderer.SortingOrder = order;
    }
}
