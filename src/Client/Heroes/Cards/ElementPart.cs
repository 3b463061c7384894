/// <summary>A part of a window that takes its look from the element of whom the window shows.</summary>
public abstract class ElementPart : Component
{
    /// <summary>Paints all such parts on and below the object.</summary>
    public static void Paint(SceneObject root, int relation)
    {
        if (ConfRelation.Get(relation) is not { } element)
            return;
        foreach (var part in root.GetComponentsBelow<ElementPart>(includeInactive: true))
            part.Show(element);
    }

    protected abstract void Show(ConfRelation element);
}
