using System.Numerics;
using Orvex.Engine;
using Orvex.UI;

public sealed class TipTests() : ShippedContentTest("Item")
{
    static Transform Layer => LayerManager.GetLayerContainer(LayerType.TipLayer)!;

    [Fact]
    public void A_tip_is_made_once_stays_on_the_screen_and_has_the_blocker_behind_it()
    {
        TipManager.ShowCommonTip("Food", "Feeds your heroes.", new(1000, 0));
        Run(0.5f);
        var tip = Layer.SceneObject.GetComponentsBelow<CommonTipsScript>().Single();
        Assert.Equal((tip.Transform.Size.X / 2, 0.5f), (tip.Transform.AnchoredPosition.X, tip.Transform.Pivot.Y));
        TipManager.ShowCommonTip("Iron", "Builds your home.", new(0, 0), Pivot: 1);
        Assert.Equal(("Iron", new Vector2(0.5f, 1)), (tip.Text_Name.Content, tip.Transform.Pivot));
        Assert.NotNull(Layer.GetChild(0).GetComponent<GuidePostEvent>());
        TipManager.HideAllTips();
        Assert.Equal((false, true), (tip.SceneObject.ActiveSelf, Layer.GetChild(0).SceneObject.ActiveSelf));
    }

    [Fact]
    public void An_items_tip_tells_what_fits_the_page()
    {
        ConfItem.dic[-1] = new ConfItem { sn = -1, name = "Soup", des = "Hot.", tips = "Holds {0}.", star = 2, type = 5, useType = 3 };
        TipManager.ShowItemTip(null, new(0, 0), -1, false, PageTipType.Inventory);
        var tip = Layer.SceneObject.GetComponentsBelow<ItemTipsScript>().Single();
        Assert.Equal(("Soup", "Hot.", 2), (tip.Text_Name.Content, tip.Text_Info.Content, tip.Rect_Stars.Count(static s => s.SceneObject.ActiveSelf)));
        Assert.Equal((true, false), (tip.Text_DropOut.SceneObject.ActiveSelf, tip.Text_Get.SceneObject.ActiveSelf));
        TipManager.ShowItemTip(null, new(0, 0), -1, false, PageTipType.EditTeam);
        Assert.False(tip.Text_Info.SceneObject.ActiveSelf);
        // Nothing is known of it: no empty tip.
        TipManager.ShowItemTip(null, new(0, 0), -2, false, PageTipType.Common);
        Assert.False(tip.SceneObject.ActiveSelf);
    }

    [Fact]
    public void The_dialog_and_the_announcement_show_in_one_run()
    {
        TipManager.SystemDialog("News", "We are back.", "OK", null, false);
        TipManager.Dialog("Lost", "No connection.", "Again", null, false);
        Assert.True(TipManager.IsDialogBinding);
        TipManager.HideDialog();
        TipManager.HideSystemDialog();
        TipManager.Dialog("Lost", "No connection.", "Again", null, true);
        Assert.False(TipManager.IsDialogBinding);
    }
}
