namespace Orvex;

/// <summary>Hands the moments of a scene object to actions, for patch code that needs no class of its own for them.</summary>
public sealed class BehaviourAction : Component
{
    public Action<Component>? Started;
    public Action<Component>? Activated;
    public Action<Component>? Deactivated;
    public Action<Component>? Updated;
    public Action<Component>? LateUpdated;
    public Action<Component>? FixedUpdated;
    public Action<Component>? Resized;
    public Action<Component, bool>? Paused;
    public Action<Component>? Quitting;
    public Action<Component>? Destroyed;

    protected override void OnStart() => Started?.Invoke(this);

    protected override void OnEnable() => Activated?.Invoke(this);

    protected override void OnDisable() => Deactivated?.Invoke(this);

    protected override void OnUpdate() => Updated?.Invoke(this);

    protected override void OnLateUpdate() => LateUpdated?.Invoke(this);

    protected override void OnFixedUpdate() => FixedUpdated?.Invoke(this);

    protected override void OnResized() => Resized?.Invoke(this);

    protected override void OnPause(bool paused) => Paused?.Invoke(this, paused);

    protected override void OnQuit() => Quitting?.Invoke(this);

    protected override void OnDestroy() => Destroyed?.Invoke(this);
}
