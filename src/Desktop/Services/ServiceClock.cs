using Orvex.Engine;

namespace Kettlehelm;

/// <summary>Calls the services back later. It counts real time, so that a minimised game doesn't slow it down.</summary>
sealed class ServiceClock : Component
{
    static ServiceClock? instance;

    readonly List<(object Owner, double Due, Action Call)> waiting = [];

    static ServiceClock Instance
    {
        get
        {
            if (instance == null)
                instance = new SceneObject("Services") { KeepAcrossScenes = true }.AddComponent<ServiceClock>();
            return instance;
        }
    }

    public static void CallLater(object owner, double seconds, Action call) =>
        Instance.waiting.Add((owner, Clock.RealTime + seconds, call));

    /// <summary>Drops all calls that the owner waits for.</summary>
    public static void Cancel(object owner) => Instance.waiting.RemoveAll(entry => entry.Owner.Equals(owner));

    protected override void OnUpdate()
    {
        for (var i = 0; i < waiting.Count; i++)
        {
            if (waiting[i].Due > Clock.RealTime)
                continue;
            var call = waiting[i].Call;
            waiting.RemoveAt(i--);
            call();
        }
    }
}
