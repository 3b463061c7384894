/// <summary>A dot that stands for a page: small, or big for the one that shows.</summary>
public class DotElem
{
    public SceneObject? mDotElemRoot;
    public SceneObject? mDotSmall;
    public SceneObject? mDotBig;
}
