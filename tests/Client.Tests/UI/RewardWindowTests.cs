/*
 * Opens the reward window from its shipped template and reads back its title and reward cells as
 * text. Each test builds a Param, passes it through Open, which also lets the first frames run,
 * and then drives the window by time, clicks or the back key. The cells appear over time, so what
 * Cells returns depends on how long Run was called before it.
 */
using msg;
using Orvex.Engine;

/// <summary>The window that announces a reward, with its own template.</summary>
public sealed class RewardWindowTests : ShippedContentTest
{
    const int Id = WindowType.Window_SummonBoxGetReward;

    static Window_SummonBoxGetReward Open(Window_ChapterBoxGetRewardScript.Param param) =>
        Open<Window_SummonBoxGetReward>(Id, "Window_Summon/Window_SummonBoxGetReward", param);

    /// <summary>
    /// Joins the amounts of the cells that exist at this moment, in child order, so a cell not yet
    /// revealed is missing from the string.
    /// </summary>
    static string Cells(Window_SummonBoxGetReward window) =>
        string.Join(
            ' ',
            window
                .FindChild("Rect_Rewards/Content")!
                .Transform.Children.Select(static c =>
                    Orvex.UI.SceneObjectUtil.FindChildComponent<Text>(c.SceneObject, "Text_Num")!.Content
                )
        );

    [Fact]
    public void It_reveals_cell_after_cell_until_a_tap_shows_them_all()
    {
        var window = Open(
            new()
            {
                FromType = FromType.FROM_USE_CODE_GIFT,
                DDropInfo = new()
                {
                    diamond = 5,
                    food = 7,
                    iron = 9,
                },
            }
        );
        Assert.Equal("Thank you!", TextAt(window, "Rect_Top/Text_Title"));
        // Together with the 0.2 seconds inside Open this is time enough for two of the three
        // cells, but not for the third.
        Run(0.5f);
        Assert.Equal("x5 x7", Cells(window));
        Click(window, "GameButton_EffectBg");
        Assert.Equal("x5 x7 x9", Cells(window));
        // Waits past the moment when the third cell was due, to show that the tap left no reveal
        // pending that would add it twice.
        Run(2);
        Assert.Equal("x5 x7 x9", Cells(window));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Closing_runs_the_callers_action_once_and_the_next_opening_begins_afresh(bool isBackKey)
    {
        var seen = 0;
        var window = Open(
            new()
            {
                FromType = FromType.FROM_DIAMOND_GIFT_BAG,
                TitleText = "Tier done!",
                DDropInfo = new() { food = 1 },
                Ok = () => seen++,
            }
        );
        Assert.Equal("Tier done!", TextAt(window, "Rect_Top/Text_Title"));
        if (isBackKey)
            Orvex.UI.WindowManager.Navigator!.BackWindow(Id);
        else
            Click(window, "GameButton_Ok");
        Assert.Equal(1, seen);
        Assert.False(Orvex.UI.WindowManager.IsOpen(Id));
        // Reopened under the same id, the window must show "x2" alone, without the "x1" of the
        // first opening.
        window = Open(new() { DDropInfo = new() { food = 2 } });
        Run(1);
        Assert.Equal("x2", Cells(window));
    }

    [Theory]
    [InlineData(FromType.FROM_STAGE_LEVEL, "Bonus chest")]
    [InlineData(FromType.FROM_CHAPTER_MISSION, "Your reward")]
    public void Who_has_looked_at_the_sunken_gate_gets_bonus_chests_there_and_nowhere_else(FromType from, string title)
    {
        var gate = ConfSummonGroups.array.Find(static pool => pool.Kind() == SummonTypeEnum.Lemuria_S3)!;
        // The gate is the only summon given to the model, so index 0 below means the gate.
        SummonModel.Instance.InitSummonInfo(new() { summons = [new() { summonSn = gate.sn }] });
        SummonModel.Instance.OpenPool(0);
        // OpenPool logs that a window is not registered, and the error is taken out here. The
        // visit still counts, as the "Bonus chest" title of the first case shows.
        Assert.Contains("not registered", TakeErrors().Single());
        Assert.Equal(
            title,
            TextAt(
                Open(
                    new()
                    {
                        FromType = from,
                        DDropInfo = new() { food = 1 },
                    }
                ),
                "Rect_Top/Text_Title"
            )
        );
    }
}
