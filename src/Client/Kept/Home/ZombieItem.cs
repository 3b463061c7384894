/// <summary>A place for a zombie's figure that a patch fills and answers.</summary>
public class ZombieItem : Component
{
    public SceneObject? Rect_Model;
    public SceneObject? Rect_ModelParent;
    public SceneObject? npcGroupClick;

    public void SetData() => UIEventListener.Get(npcGroupClick!).onClick = OnZombieClick;

    public void SetZombieSpin()
    {
        EngineUtil.ClearChildrenImmediate(Rect_ModelParent!.Transform);
        Rect_ModelParent.Transform.LocalPosition = new(1, 1, 0);
    }

    void OnZombieClick(SceneObject clicked) { }
}
