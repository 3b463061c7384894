/*
 * Waits for the home screen to open and, unless a forced guide runs, asks by notification for a
 * group of roles and sets it walking.
 */
namespace Hot_Project;

/// <summary>Two heroes take a walk whenever the player comes home.</summary>
[AutoInitAndRelease]
static class Strollers
{
    const int Group = 100;
    const int Walk = (int)RoleStatus.Walk;

    static readonly Subscriptions events = new();

    static void Init() => events.Add(ApplicationCMD.OnWindowOpen, SendOut);

    static void Release() => events.Dispose();

    static void SendOut(object? view)
    {
        if (view is not ScreenType.HOME_SCREEN || GuideManager.Instance.IsForceGuide)
            return;
        NotificationManager.Instance.Notify(ApplicationCMD.CREATE_HOME_ROLE, new[] { Group });
        // Comes second because it addresses the group requested just before.
        NotificationManager.Instance.Notify(ApplicationCMD.SET_HOME_ROLE_STATUS, new[] { Group, Walk, 0, 0 });
    }
}
