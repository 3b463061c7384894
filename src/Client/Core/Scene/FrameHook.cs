/// <summary>Passes the engine's calls on under other names, so that a component can have events called OnUpdate and so on.</summary>
public abstract class FrameHook : Component
{
    protected abstract void RaiseUpdate();

    protected abstract void RaiseLateUpdate();

    protected abstract void RaiseFixedUpdate();

    protected sealed override void OnUpdate() => RaiseUpdate();

    protected sealed override void OnLateUpdate() => RaiseLateUpdate();

    protected sealed override void OnFixedUpdate() => RaiseFixedUpdate();
}
