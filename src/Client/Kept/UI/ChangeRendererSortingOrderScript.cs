/// <summary>Lifts everything below its object above the orders that it had when <see cref="Init"/> was called.</summary>
public class ChangeRendererSortingOrderScript : UIChangeRendererSortingOrderScript
{
    readonly List<(Renderer Renderer, int Order)> renderers = [];

    /// <summary>The object's own script, added if it has none.</summary>
    public static new void AddOrder(SceneObject targetGameObject, int order) =>
        AddOrder<ChangeRendererSortingOrderScript>(targetGameObject, order);

    public override void Init()
    {
        base.Init();
        renderers.Clear();
        foreach (var renderer in SceneObject.GetComponentsBelow<Renderer>(includeInactive: true))
            renderers.Add((renderer, renderer.GetComponent<SortingOrderScript>()?.SortingOrder ?? renderer.SortingOrder));
    }

    public override void AddOrder(int order)
    {
        base.AddOrder(order);
        foreach (var (renderer, own) in renderers)
            renderer.SortingOrder = own + order;
    }
}

/// <summary>The same for canvases alone.</summary>
public class UIChangeRendererSortingOrderScript : Component
{
    readonly List<(Canvas Canvas, int Order)> canvases = [];

    /// <inheritdoc cref="ChangeRendererSortingOrderScript.AddOrder(SceneObject, int)"/>
    public static void AddOrder(SceneObject targetGameObject, int order) =>
        AddOrder<UIChangeRendererSortingOrderScript>(targetGameObject, order);

    /// <summary>Takes the orders that everything has now as its own.</summary>
    public virtual void Init()
    {
        canvases.Clear();
        foreach (var canvas in SceneObject.GetComponentsBelow<Canvas>(includeInactive: true))
            canvases.Add((canvas, canvas.SortingOrder));
    }

    /// <summary>Puts everything this far above its own order, however often it is called.</summary>
    public virtual void AddOrder(int order)
    {
        foreach (var (canvas, own) in canvases)
        {
            canvas.OverrideSorting = true;
            canvas.SortingOrder = own + order;
        }
    }

    protected static void AddOrder<T>(SceneObject target, int order)
        where T : UIChangeRendererSortingOrderScript, new()
    {
        if (target.GetComponent<T>() is not { } script)
        {
            script = target.AddComponent<T>();
            script.Init();
        }
        script.AddOrder(order);
    }
}

/// <summary>The order that <see cref="ChangeRendererSortingOrderScript"/> takes for its renderer's own.</summary>
public class SortingOrderScript : Component
{
    public int SortingOrder;
}
