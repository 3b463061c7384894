/*
 * Checks what the report of suffered raids adds up and what a log row offers: a revenge button or
 * a line of text. Raids reach the client as a log update built by Raid, and the window shown
 * afterwards is read back through its rows and its medal sum.
 */
using msg;
using Orvex.UI;

/// <summary>The report of suffered raids, and the rows of a log.</summary>
public sealed class RaidReportTests : GameTest
{
    [Theory]
    [InlineData(false, false, 1, 1, "revenge")]
    [InlineData(false, false, 1, 0, "no revenge left")]
    [InlineData(false, true, 1, 1, "Your guards held")]
    [InlineData(false, false, 2, 1, "They wanted revenge")]
    [InlineData(true, false, 1, 1, "Your raid")]
    [InlineData(true, true, 2, 0, "Your revenge")]
    public void Only_a_lost_defence_against_a_raid_can_be_avenged(bool isAttacker, bool isWin, int type, int revenges, string shown)
    {
        // This raid only makes the window build one row; InitUI then fills that row with the data
        // of the case.
        Receive(new SCBattleLogUpdate { adds = [Raid(1, -5)] });
        var row = Rows<PvpBattleLogItemScript>(Show(WindowType.Window_EnemyRaid)).Single();

        row.InitUI(
            new()
            {
                targetName = "Odo",
                isAttacker = isAttacker,
                isWin = isWin,
                type = type,
                revengeAmount = revenges,
            },
            PvpLogTypeFrom.WatchTower
        );

        var button = row.gameButton_Revenge;
        // Two unequal flags mean that exactly one of button and text is visible.
        Assert.NotEqual(button.SceneObject.ActiveSelf, row.report.SceneObject.ActiveSelf);
        Assert.Equal(
            shown,
            !button.SceneObject.ActiveSelf ? row.report.Content
                : button.IsButtonEnable ? "revenge"
                : "no revenge left"
        );
    }

    [Fact]
    public void A_raid_that_comes_during_the_report_gets_one_of_its_own()
    {
        Receive(new SCBattleLogUpdate { adds = [Raid(1, -5), Raid(2, 2)] });
        var window = Show(WindowType.Window_EnemyRaid);
        // The report adds up its raids: -5 + 2 = -3.
        Assert.Equal("-3", TextAt(window, "Rect_Bottom/cup_num"));

        Receive(new SCBattleLogUpdate { adds = [Raid(3, 4)] });
        Click(window, "Rect_Bottom/gameButton_Next");

        Assert.True(MessageQueueManager.Instance.IsContainKey(MessageQueueType.PVP));
        // Raids already reported are not counted again, or the sum would be -3 + 4 = +1.
        Assert.Equal("+4", TextAt(Show(WindowType.Window_EnemyRaid), "Rect_Bottom/cup_num"));
    }

    /// <summary>
    /// The outcome follows from the sign of the medals, and zero counts as a loss.
    /// </summary>
    static DBattleLog Raid(int id, int medals) =>
        new()
        {
            id = id,
            type = 1,
            targetName = "Odo",
            isWin = medals > 0,
            medalChange = medals,
            revengeAmount = 1,
        };
}
