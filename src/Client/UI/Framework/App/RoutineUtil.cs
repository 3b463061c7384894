using System.Collections;

namespace Orvex.UI;

/// <summary>Hosts delayed calls for code that has no component of its own. Survives scene changes.</summary>
public sealed class RoutineUtil : ComponentSingleton<RoutineUtil>
{
    /// <summary>Calls back after game seconds, never at once. Stop the returned routine to call it off.</summary>
    public Routine DelayTimeCall(float time, Action? callBack)
    {
        return StartRoutine(Steps());

        IEnumerator Steps()
        {
            yield return Wait.Seconds(time);
            callBack?.Invoke();
        }
    }

    protected override void OnStart() => Transform.Root.SceneObject.KeepAcrossScenes = true;
}

/// <summary>Hosts the routines of a view on its root.</summary>
public sealed class DelegateRoutine : Component;
