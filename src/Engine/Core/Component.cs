using System.Collections;

namespace Orvex.Engine;

/// <summary>
/// A piece of behaviour of one scene object. The engine calls, in this order and only while the object is active:
/// OnCreate once, OnEnable, OnStart before its first update, OnUpdate and the others each frame, OnDisable, OnDestroy once.
/// </summary>
public abstract class Component : EngineObject
{
    bool enabled = true;
    internal bool Created;
    internal bool Live;
    internal bool Started;

    public SceneObject SceneObject { get; internal set; } = null!;

    public Transform Transform => SceneObject.Transform;

    public override string Name
    {
        get => SceneObject.Name;
        set => SceneObject.Name = value;
    }

    /// <summary>Switches the component without touching its object.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value)
                return;
            enabled = value;
            SceneObject.RefreshLife(this);
        }
    }

    /// <summary>True while the component is enabled and its object active in the scene.</summary>
    public bool IsLive => Live;

    public T? GetComponent<T>()
        where T : class => SceneObject.GetComponent<T>();

    /// <summary>The stored fields have their values from a template or a copied object. Comes before OnCreate, also in templates.</summary>
    protected internal virtual void OnRestored() { }

    protected internal virtual void OnCreate() { }

    protected internal virtual void OnEnable() { }

    protected internal virtual void OnStart() { }

    protected internal virtual void OnUpdate() { }

    protected internal virtual void OnLateUpdate() { }

    protected internal virtual void OnFixedUpdate() { }

    protected internal virtual void OnDisable() { }

    protected internal virtual void OnDestroy() { }

    /// <summary>The program was minimised (true) or came back.</summary>
    protected internal virtual void OnPause(bool paused) { }

    protected internal virtual void OnQuit() { }

    /// <summary>The object's rectangle got another size.</summary>
    protected internal virtual void OnResized() { }

    /// <summary>
    /// Runs a resumable routine: its first step now, the rest as it asks by what it yields: null for the next frame,
    /// a <see cref="Wait"/>, another routine, or anything that tells when it is done. It ends with its object's activity.
    /// </summary>
    public Routine StartRoutine(IEnumerator steps) => Routines.Start(this, steps);

    public void StopAllRoutines() => Routines.StopOf(this);

    /// <summary>
    /// Calls an operation of this component after some game seconds, and again every `repeat` seconds if that is above 0.
    /// </summary>
    public void CallLater(Action operation, float seconds, float repeat = 0) => Routines.CallLater(this, operation, seconds, repeat);

    /// <summary>Drops the delayed calls of one operation, or of all when none is named.</summary>
    public void CancelCalls(Action? operation = null) => Routines.CancelCalls(this, operation?.Method.Name);

    internal override void DestroySelf()
    {
        SceneObject.Drop(this);
        End();
    }

    /// <summary>Ends the component's life without touching the object's list.</summary>
    internal void End()
    {
        if (IsDestroyed)
            return;
        SceneObject.SetLive(this, false);
        // Set first: OnDestroy may destroy the whole object once more.
        IsDestroyed = true;
        Routines.StopOf(this);
        if (Created)
            Guard.Run(OnDestroy);
        LetGo();
    }

    /// <summary>Gives back what the component holds, also when it never was active.</summary>
    internal virtual void LetGo() { }
}
