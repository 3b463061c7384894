/// <summary>Uses one item that gives some hours' work of the best farm or mine.</summary>
public class Window_BagUseItem3Script : OpenGoodsWindow
{
    public struct Param
    {
        public int itemId;
    }

    protected override int ItemId => DataAs<Param>().itemId;

    protected override int Count => 1;

    /// <summary>
    /// Worked out from the home's present rows. Refresh takes 0 to mean that no farm or mine can do
    /// the work.
    /// </summary>
    protected override long Gain => Item == null ? 0 : HomeRules.WorkIn(Item, HomeModel.Instance.Rows);

    /// <summary>
    /// Leaves Gain out, so the amount shown is what is stored now.
    /// </summary>
    protected override long Shown => Stored;

    string WhyNot => TextOf(IsFood ? "use_item_no_farm" : "use_item_no_mine");

    protected override void bindingData()
    {
        base.bindingData();
        // Reacts to clicks on the disabled button, so that the player learns the reason.
        GameButton_Use.onUnEnableClick.Add(() => TipManager.ShowErrorTip(WhyNot));
    }

    protected override void Refresh()
    {
        // Runs first, so that the text and the disabled button set below have the last word.
        base.Refresh();
        if (Gain > 0)
            return;
        Text_Info.Content = WhyNot;
        GameButton_Use.SetButtonEnable(false);
    }
}
