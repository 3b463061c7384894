/*
 * Checks that local notifications are planned from the times at which buildings get ready, and are
 * called off again. The constructor makes this class the current activity, so the platform calls
 * arrive in Call and are noted in calls. The test compares that list after each step and empties
 * it before the cancelling, so that each comparison sees one step's calls.
 */
using Orvex.Engine;

public sealed class NotificationTests : ClientTest, IActivity
{
    readonly List<string> calls = [];

    public NotificationTests()
    {
        GameConfigManager.EditedProject = Folders.Data;
        Activity.Current = this;
        new SceneObject("SDKManager").AddComponent<SDKManager>();
        ConfBuilding.dic[601] = new ConfBuilding
        {
            sn = 601,
            buildingClass = 6,
            resource1PerHour = 3600,
            maxStoredResource1 = 100,
        };
        ConfBuilding.dic[602] = new ConfBuilding
        {
            sn = 602,
            buildingClass = 6,
            resource1PerHour = 3600,
            maxStoredResource1 = 3600,
        };
        ConfBuilding.dic[501] = new ConfBuilding { sn = 501, buildingClass = 5 };
        PlayerInfoModel.Instance.LoadServerTime(1_000_000_000);
    }

    /// <summary>
    /// Keeps the whole numbers of a push call and drops its texts, which the test doesn't compare.
    /// A call without "Push" in its name is noted as "other", so an unexpected one still breaks the
    /// comparison.
    /// </summary>
    string? IActivity.Call(string method, params object[] arguments)
    {
        calls.Add(
            method.Contains("Push") ? $"{method} {string.Join(' ', arguments.Where(argument => argument is int))}".TrimEnd() : "other"
        );
        return null;
    }

    [Fact]
    public void Notices_come_when_the_last_building_is_ready()
    {
        var notices = LocalNotifactionManager.Instance;
        foreach (var (id, row) in new[] { (1, 601), (2, 602), (3, 501) })
            HomeModel
                .Instance.SetBuilding(
                    new msg.DCommonBuilding
                    {
                        id = id,
                        buildingId = id,
                        confId = row,
                    }
                )
                .SetResource(0);
        BuildingTipModel.Instance.SetFunctionTime(3, 10, 600, 600, null, null);

        PlayerModel.Instance.PushSetting = false;
        notices.SetLocalNotifation();
        Assert.Empty(calls);

        PlayerModel.Instance.PushSetting = true;
        notices.SetLocalNotifation();
        // At 3600 an hour, 601 fills its 100 in 100 seconds and 602 its 3600 in 3600, so the
        // notice waits for the slower one. The 600 is the time that building 3 got from
        // SetFunctionTime.
        Assert.Equal(["LocalPushOnce 2001 1 3600", "LocalPushOnce 3002 4 600"], calls);
        calls.Clear();
        notices.Clear();
        Assert.Equal(["CancelLocalPushOnce 2001", "CancelLocalPushOnce 3002", "CancelAllLocalPushOnce"], calls);
    }
}
