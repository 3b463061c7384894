/*
 * Checks the windows of a chapter's box: the preview, the claim and the reveal of the reward. The
 * tests use the current chapter of WorldMapModel, open a window with its parameters, click in it
 * and play the server's part with Receive. The chapter's state must follow the server's answer,
 * not the click.
 */
using msg;
using Orvex.Engine;
using Orvex.UI;

public sealed class ChapterBoxTests : GameTest
{
    readonly ChapterInfo chapter;

    public ChapterBoxTests() => chapter = WorldMapModel.Instance.CurChapterInfo!;

    [Fact]
    public void The_preview_shows_all_that_the_box_holds()
    {
        var drop = ConfDrops.Get(chapter.ConfChapterList.chapterBoxDropID)!;
        // The record is changed in place before the window opens, as the window takes its contents
        // from the configuration.
        drop.gemMax = 50;
        drop.ironMax = 120_000;
        drop.aetherOreMax = 15;
        // Kinds with nothing in them must not get a cell, so just four numbers are expected below.
        drop.foodMax = drop.farmerMax = drop.exp = 0;
        drop.sureHero = drop.sureTroop = [];
        // The item and its number stand at the same index of two lists, which gives the "x2".
        drop.sureItem = [601];
        drop.itemNum = [2];

        var window = Show(WindowType.Window_ChapterBox, new Window_ChapterBoxScript.Param { chapterInfo = chapter });

        Assert.Equal(
            ["x50", "x120000", "x15", "x2"],
            Rows<Text>(window).Where(static text => text.Name == "Text_Num").Select(static text => text.Content)
        );
        // canGet was not set, so the window is only a preview and offers no way to claim.
        Assert.Equal((false, true), (Shows(window, "GameButton_Get"), Shows(window, "GameButton_Ok")));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_box_is_gone_only_when_the_server_has_granted_it(bool isGranted)
    {
        Listen(MsgDef.CSObtainChapterBoxReward);
        var window = Show(WindowType.Window_ChapterBox, new Window_ChapterBoxScript.Param { chapterInfo = chapter, canGet = true });
        Click(window, "Panel/GameButton_Get");
        Assert.Equal(chapter.Id, Sent<CSObtainChapterBoxReward>().Single().chapterId);

        // Both cases report result = true. What decides is dropInfo: without it the box has to
        // stay.
        Receive(
            new SCObtainChapterBoxReward
            {
                result = true,
                chapterId = chapter.Id,
                dropInfo = isGranted ? new() { diamond = 5 } : null,
            }
        );

        Assert.Equal(isGranted, chapter.ChapterBoxState == ChapterBoxState.Receive);
    }

    [Fact]
    public void Skipping_a_long_reveal_shows_every_cell_and_the_end_of_the_row()
    {
        // Six kinds with an amount give six cells.
        DDropInfo drop = new()
        {
            diamond = 1,
            food = 2,
            iron = 3,
            farmer = 4,
            mine = 5,
            exp = 6,
        };
        Window_ChapterBoxGetRewardScript.Open(FromType.FROM_PVP_BOX, drop);
        var window = Opened(WindowType.Window_ChapterBoxGetReward);

        // A click on the background skips the reveal, and the run after it leaves time for the row
        // to fill and scroll.
        Click(window, "GameButton_EffectBg");
        Run(4);

        var row = window.Bind<ScrollViewLoop>("Rect_Rewards");
        // A horizontal position of 1 is the end of the row. Rounding allows for a small rest of
        // the scrolling.
        Assert.Equal((6, 1f), (row.Content!.ChildCount, MathF.Round(row.HorizontalPosition, 2)));
        Assert.Equal("Arena box", TextAt(window, "Rect_Top/Text_Title"));
    }
}
