/*
 * Pins the order in which the messages of one answer reach the client. OrderOf sends a request and
 * returns the types of all that came because of it, and each test compares their places. The
 * servers are shared, so every test enters with a player of its own.
 */
using Kettlehelm.Servers.Tests.Support;

namespace Kettlehelm.Servers.Tests;

/// <summary>Some windows read the old records when their answer comes, others the new ones.</summary>
public class OrderTests(TestServers servers) : IClassFixture<TestServers>
{
    /// <summary>
    /// Compares the whole list, so any further message in this answer would fail the test as well.
    /// </summary>
    [Fact]
    public async Task A_new_name_is_answered_before_the_account_changes()
    {
        using var client = await servers.Enter("renamed");

        var order = await OrderOf(client, new CSChangeName { name = "Brindle" });

        Assert.Equal([typeof(SCChangeName), typeof(SCHumanUpdate)], order);
    }

    [Fact]
    public async Task The_result_of_a_battle_comes_after_all_that_it_has_changed()
    {
        using var client = await servers.Enter("winner");
        var start = await client.Ask<SCStageLevelBattle>(new CSStageLevelBattleNew { levelId = 10101, teamId = 1 });
        var result = new DBattleResult { token = start.battleToken, isWin = true };

        var order = await OrderOf(client, client.ResultOf(result));

        // Without this line the test would also pass if the battle had changed nothing and its
        // result came alone.
        Assert.Contains(typeof(SCHumanUpdate), order);
        Assert.Equal(typeof(SCBattleResult), order[^1]);
    }

    [Fact]
    public async Task A_builder_is_free_only_after_his_building_has_its_new_level()
    {
        using var client = await servers.Enter("builder");
        await client.Ask<SCUpgradeBuildingResult>(new CSUpgradeBuilding { buildingId = 1 });

        var order = await OrderOf(client, new CSCompleteBuildingWorker { buildingId = 1 });

        // IndexOf gives -1 for a message that is missing. The lower bound 0 thus demands the
        // building, and a missing worker message makes the upper bound -1, which no index can
        // meet.
        Assert.InRange(order.IndexOf(typeof(SCCommonBuilding)), 0, order.IndexOf(typeof(SCRemoveBuildingWorker)));
    }

    static async Task<List<Type>> OrderOf(GameClient client, msg_base request)
    {
        // All is awaited before and after the request. The first count cuts off what is older, and
        // SkipLast drops the message that ends the second call, so the last type in the list
        // belongs to the request.
        var before = (await client.All<msg_base>()).Count;
        client.Send(request);
        return [.. (await client.All<msg_base>()).Skip(before).SkipLast(1).Select(message => message.GetType())];
    }
}
