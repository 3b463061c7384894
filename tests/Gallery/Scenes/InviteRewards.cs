/*
 * Shows the rows of the invitation reward table, each as a copy of the game's own prefab, after
 * changing the last row's drop to hold other kinds of rewards.
 */
using Orvex.Engine;

namespace Kettlehelm.Gallery;

/// <summary>What inviting friends brings; the first reward is taken. The last row shows the other kinds of rewards.</summary>
sealed class InviteRewards : GalleryScene
{
    const float Top = 700;
    const float Step = 210;

    public override void Build(Transform canvas)
    {
        if (!GameStage.Open(canvas))
            return;
        var template = AssetManager.Instance.LoadOneAssetItemWithPathAndExt<SceneObject>(
            ResourcePath.GetUITemplatePath("Window_Email/InviteRewardItem"),
            ".prefab"
        )!;
        InviteModel.Instance.inviteRewardIndex = 1;
        var rows = ConfInviteReward.array;
        // This and the drop below are entries of the configuration tables themselves, not copies,
        // so the changes outlast the scene.
        rows[^1].inviteNum = 10;
        var mixed = ConfDrops.Get(rows[^1].Dropindex)!;
        mixed.sureHero = [ConfHero.array.First(static h => h.star == 4).sn];
        mixed.sureTroop = [ConfTroops.array.First().sn];
        mixed.gemMax = 0;
        mixed.sureItem = [];
        mixed.avatarDrop = [1];
        for (var i = 0; i < rows.Count; i++)
        {
            var row = template.Copy(canvas);
            // Rows go down by Step: row 3 is at 700 - 3 * 210 = 70.
            row.Transform.AnchoredPosition = new(0, Top - i * Step);
            row.GetComponent<InviteRewardItem>()!.SetItemData(rows[i], i, true);
        }
    }
}
