/*
 * Fills one copy of the shipped row template three times in succession, so each filling must also
 * clear away what the one before it left.
 */
using Orvex.Engine;
using Orvex.UI;

/// <summary>The rows of the invitations' rewards, with their own template.</summary>
public sealed class InviteRewardItemTests : ShippedContentTest
{
    [Fact]
    public void A_row_shows_its_rewards_and_what_was_taken()
    {
        var template = AssetManager.Instance.LoadOneAssetItemWithPathAndExt<SceneObject>(
            ResourcePath.GetUITemplatePath("Window_Email/InviteRewardItem"),
            ".prefab"
        )!;
        var row = template.Copy(LayerManager.GetLayerContainer(LayerType.WindowLayer)).GetComponent<InviteRewardItem>()!;
        // One reward counts as taken, so row 1 is covered and row 4 is not.
        InviteModel.Instance.inviteRewardIndex = 1;
        row.SetItemData(ConfInviteReward.Get(1), 0, true);
        Assert.Equal(("x50 x1", true), (Counts(row), row.coverObj.ActiveSelf));
        row.SetItemData(ConfInviteReward.Get(4), 3, true);
        Assert.Equal(("x300 x5", false), (Counts(row), row.coverObj.ActiveSelf));
        // A Dropindex of -1 gives no rewards: the five cells' worth of row 4 must be gone and the
        // level text empty.
        row.SetItemData(new ConfInviteReward { Dropindex = -1 }, 4, true);
        Assert.Equal(("", ""), (Counts(row), row.levelText!.Content));
    }

    /// <summary>
    /// Joins the amounts of all cells in their order, so a cell left over from an earlier filling
    /// would show up as an extra entry.
    /// </summary>
    static string Counts(InviteRewardItem row) =>
        string.Join(
            ' ',
            row.itemScrollView.Transform.Children.Select(static cell =>
                SceneObjectUtil.FindChildComponent<Text>(cell.SceneObject, "Text_Num")!.Content
            )
        );
}
