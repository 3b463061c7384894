/// <summary>Lifts a pooled figure's pictures to the drawing order of the place where it appears.</summary>
public class SkeletonActor : Component
{
    int curOrderLayer = -1;

    /// <summary>Adds the order to that of every picture below, in place of the one added before.</summary>
    public void setParticleSystemSortingLayerByActor(int Order)
    {
        if (Order == curOrderLayer)
            return;
        var change = Order - Math.Max(0, curOrderLayer);
        curOrderLayer = Order;
        foreach (var renderer in SceneObject.GetComponentsBelow<Renderer>())
            renderer.SortingOrder += change;
    }
}
