/*
 * Tries the tutorial's helpers on real layers and shipped tables. The constructor puts the mask on
 * the guide layer and a target of 200 by 100 on the window layer; the tests of the hole and of the
 * search share that target. Message handlers and the list of held messages are static, so the last
 * test has to leave neither a handler nor a message behind.
 */
using System.Numerics;
using Orvex.Engine;
using Orvex.Net;
using Orvex.UI;

/// <summary>What the steps are played with: the mask, the search for targets, the triggers and the held messages.</summary>
public sealed class GuideHelpersTests : ShippedContentTest
{
    readonly Window_GuideMask mask;
    readonly Transform target;

    public GuideHelpersTests()
    {
        mask = new(UITemplate.Add<Transform>(GameUINames.GuideMask, LayerManager.GetLayerContainer(LayerType.GuideLayer)!).SceneObject);
        target = new SceneObject("Target", LayerManager.GetLayerContainer(LayerType.WindowLayer)).Transform;
        target.Size = new(200, 100);
    }

    GuideGetTarget Finder => GuideGetTarget.Instance!;

    /// <summary>
    /// With the pivot at (0, 1) the target extends right and down from the origin. A scale of 2
    /// doubles the hole, but 0.4 leaves it at full size. A move ignores the target's size and spans
    /// two cells of 150: the one around the target and the next one above it, or to its left for
    /// R_L.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 0.5f, 1f, eGuideFingerOperate.None, -100, -50, 200, 100)]
    [InlineData(0f, 1f, 1f, eGuideFingerOperate.None, 0, -100, 200, 100)]
    [InlineData(0.5f, 0.5f, 2f, eGuideFingerOperate.None, -200, -100, 400, 200)]
    [InlineData(0.5f, 0.5f, 0.4f, eGuideFingerOperate.None, -100, -50, 200, 100)]
    [InlineData(0.5f, 0.5f, 1f, eGuideFingerOperate.B_T, -75, -75, 150, 300)]
    [InlineData(0.5f, 0.5f, 1f, eGuideFingerOperate.R_L, -225, -75, 300, 150)]
    public void The_hole_lies_over_the_target_or_the_cells_of_the_move(
        float pivotX,
        float pivotY,
        float scale,
        eGuideFingerOperate move,
        float x,
        float y,
        float width,
        float height
    )
    {
        target.Pivot = new(pivotX, pivotY);
        target.LocalScale = new(scale);
        target.LocalPosition = Vector3.Zero;

        mask.SetMask(target, isBlack: true, Vector2.One, handType: move);

        // Both corners are rounded, so small float errors from the change of coordinates do not
        // matter.
        Assert.Equal((new Vector2(x, y), new Vector2(width, height)), (Vector2.Round(mask.Hole.Min), Vector2.Round(mask.Hole.Size)));
    }

    [Fact]
    public void The_hole_follows_a_target_that_moves()
    {
        mask.SetMask(target, isBlack: true, Vector2.One);
        target.AnchoredPosition = new(30, -40);
        // The target was moved after SetMask, so the hole has to be worked out again from its
        // present place.
        mask.UpdatePos();

        Assert.Equal(new Vector2(30, -40), Vector2.Round(mask.Hole.Center));
    }

    [Fact]
    public void Every_search_answers_and_a_stopped_one_leaves_room_for_the_next()
    {
        List<string?> answers = [];
        Finder.FindTransformAsync("WindowLayer/Late", Note, 100);
        Finder.FindTransformAsync("WindowLayer/Target", Note, 100);
        Finder.FindT(guideTargetId: -1, Note);
        Run();
        // Three overlapping requests have given two nulls by now. Target exists, but its search
        // must not deliver it here.
        Assert.Equal([null, null], answers);

        // Drops what is still waiting without a further answer; the list below has only two more
        // entries, both from later searches.
        Finder.ResetRoutine();
        Finder.FindTransformAsync("WindowLayer/Late", Note, 100);
        Run();
        // The search is already under way when the name appears, so it must keep looking and not
        // give up after its first try.
        target.SceneObject.Name = "Late";
        Run();
        // A limit of 1 runs out within this Run, which gives a null and also logs an error.
        Finder.FindTransformAsync("WindowLayer/Never", Note, 1);
        Run();

        Assert.Equal([null, null, "Late", null], answers);
        Assert.Equal(["transform is null, path=[WindowLayer/Never]"], TakeErrors().Select(static error => error.Split('\n')[0]));

        void Note(Transform? found) => answers.Add(found?.Name);
    }

    [Fact]
    public void A_trigger_compares_only_what_its_type_names_and_a_last_hero_is_spoken_of_once()
    {
        // The wave decides for BattleWave, where 2 matches and 1 does not. The last two calls are
        // identical: the first finds the guide and the second gets 0, because that guide has been
        // given out already.
        Assert.Equal(
            [1200001, 0, 1200003, 0, 1200002, 0],
            [
                GuideOf(GuideTriggerType.BattleWave, 10107, wave: 2),
                GuideOf(GuideTriggerType.BattleWave, 10107, wave: 1),
                GuideOf(GuideTriggerType.FightResult, 10110, wave: 3),
                GuideOf(GuideTriggerType.BeforeFight, 10110, wave: 0),
                GuideOf(GuideTriggerType.BattleAliveHero, 10110, wave: 1),
                GuideOf(GuideTriggerType.BattleAliveHero, 10110, wave: 1),
            ]
        );

        static int GuideOf(GuideTriggerType type, int level, int wave) =>
            GuideTriggerManager.IsHasGuide(type, out var guide, level, wave: wave, aliveHeroNum: 1) ? guide : 0;
    }

    [Fact]
    public void Held_messages_come_in_their_order_and_one_that_is_held_meanwhile_stays()
    {
        const int id = 999_001;
        List<int> delivered = [];
        MsgHandler.Reg(id, message =>
        {
            // Holding message 3 from inside the handler adds to the list while it is being
            // released. It must neither be lost nor delivered in the same round.
            delivered.Add(((msg.SCKickPlayer)message).resultCode);
            if (delivered.Count == 1)
                Hold(3);
        });
        Hold(1);
        Hold(2);

        Assert.True(GuideMsgIntercept.CheckReleaseMsg());
        Assert.Equal([1, 2], delivered);
        // The second release delivers only message 3. The third finds nothing held and returns
        // false.
        Assert.True(GuideMsgIntercept.CheckReleaseMsg());
        Assert.False(GuideMsgIntercept.CheckReleaseMsg());
        Assert.Equal([1, 2, 3], delivered);
        MsgHandler.UnReg(id);

        static void Hold(int code) => GuideMsgIntercept.msgList.Add(new(id, new msg.SCKickPlayer { resultCode = code }));
    }
}
