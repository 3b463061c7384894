/// <summary>The place of one pooled effect on the home map.</summary>
/// <param name="endsByItself">The effect goes back to its pool when it is over.</param>
public sealed class MapEffect(string name, Transform parent, bool endsByItself = false)
{
    SceneObject? shown;

    bool IsShown => shown != null && shown.Transform.Parent == parent;

    public void Show(Vector3 place = default)
    {
        if (IsShown && !endsByItself)
            return;
        shown = PoolInstantiater.GetPoolObject(name, Vector3.Zero, isUI: true, visible: true, 1, applyVisible: endsByItself, 0);
        if (shown == null)
            return;
        shown.Transform.SetParent(parent, keepWorld: false);
        shown.Transform.LocalScale = Vector3.One;
        shown.Transform.LocalPosition = place;
        shown.SetActive(true);
    }

    public void RemoveTemplate()
    {
        if (IsShown)
        {
            shown!.Transform.SetParent(PoolManager.SingleTon.Transform, keepWorld: false);
            PoolInstantiater.UnSpawn(true, shown, name, false);
        }
        shown = null;
    }
}
