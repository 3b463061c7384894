/// <summary>Uses one item that gives some hours' work of the best farm or mine.</summary>
public class Window_BagUseItem3Script : OpenGoodsWindow
{
    const int SecondsAnHour = 3600;

    public struct Param
    {
        public int itemId;
    }

    protected override int ItemId => DataAs<Param>().itemId;

    protected override int Count => 1;

    protected override long Gain => (long)(Producer?.config?.resource1PerHour ?? 0) * ((Item?.addNum ?? 0) / SecondsAnHour);

    protected override long Shown => Stored;

    HomeBuildingData? Producer =>
        HomeModel.Instance.GetMaxLevelBuilding(IsFood ? eBuildingType.AdvancedFarm : eBuildingType.AdvancedMine)
        ?? HomeModel.Instance.GetMaxLevelBuilding(IsFood ? eBuildingType.Farm : eBuildingType.Mine);

    string WhyNot => TextOf(IsFood ? "use_item_no_farm" : "use_item_no_mine");

    protected override void bindingData()
    {
        base.bindingData();
        GameButton_Use.onUnEnableClick.Add(() => TipManager.ShowErrorTip(WhyNot));
    }

    protected override void Refresh()
    {
        base.Refresh();
        if (Gain > 0)
            return;
        Text_Info.Content = WhyNot;
        GameButton_Use.SetButtonEnable(false);
    }
}
