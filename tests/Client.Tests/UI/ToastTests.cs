/*
 * Checks the short messages that drift over the tip layer: how soon another of the same kind may
 * follow, how long they stay and how they stack. The tests raise them through TipManager, move
 * time on with Run and read the items below the layer.
 */
using Orvex.Engine;
using Orvex.UI;

public sealed class ToastTests : ShippedContentTest
{
    static List<string> Shown =>
        [
            .. LayerManager
                .GetLayerContainer(LayerType.TipLayer)!
                .SceneObject.GetComponentsBelow<DriftMessageItem>()
                .Select(static i => i.Text_MessageInfo!.Content),
        ];

    [Fact]
    public void A_burst_of_errors_shows_once_and_the_last_one_takes_the_holder_with_it()
    {
        // Even in the first second of the program.
        TipManager.ShowErrorTip("first");
        TipManager.ShowErrorTip("dropped");
        // Just over a second, so the next error passes, while "dropped" came at the same moment as
        // "first" and was refused.
        Run(1.1f);
        TipManager.ShowErrorTip("UI_Window_TwiceNotarize_12", isKey: true);
        Assert.Equal(["first", "Not enough gems"], Shown);
        // Now 2.1 s have passed since "first" and 1 s since the second toast, so the older one
        // alone is gone.
        Run(1);
        Assert.Equal(["Not enough gems"], Shown);
        Run(2);
        Assert.Empty(Shown);
        Assert.DoesNotContain(LayerManager.GetLayerContainer(LayerType.TipLayer)!.Children, static c => c.SceneObject.ActiveSelf);
    }

    [Fact]
    public void An_older_toast_makes_room()
    {
        TipManager.ShowErrorTip("older");
        Run(1.1f);
        TipManager.ShowErrorTip("newer");
        Run(0.6f);

        var toasts = LayerManager.GetLayerContainer(LayerType.TipLayer)!.SceneObject.GetComponentsBelow<DriftItem>();
        // The older toast, found first, has moved above the newer one.
        Assert.InRange(toasts[0].Transform.LocalPosition.Y - toasts[1].Transform.LocalPosition.Y, 80, 200);
    }

    [Fact]
    public void Each_kind_keeps_its_own_interval()
    {
        TipManager.ShowErrorTip("full");
        TipManager.ShowUseItemTip("icon_resource_food", "+3", 0);
        TipManager.ShowRevertEnergyTip("Energy", "+10", "2", 0, false);
        Run();
        // All three came in the same instant, so a shared interval would have let one through.
        Assert.Equal(3, LayerManager.GetLayerContainer(LayerType.TipLayer)!.SceneObject.GetComponentsBelow<DriftItem>().Count);
    }
}
