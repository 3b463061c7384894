/// <summary>Lists the items that the classes learn their talents with, and how many the player has of each.</summary>
public class TalentItemTipsScript : TipView
{
    /// <summary>The row to copy; it lies outside the list.</summary>
    public SceneObject itemGo = null!;
    public Transform itemParentTf = null!;

    public void OnOpen(Vector2 position)
    {
        PopUp();
        EngineUtil.ClearChildrenImmediate(itemParentTf);
        foreach (var item in ConfClass.array.Select(static row => ConfItem.Get(row.classItemId)).OfType<ConfItem>().Distinct())
        {
            var row = EngineUtil.CreateObject(itemGo, itemParentTf)!.Transform;
            row.SceneObject.SetActive(true);
            row.Bind<Image>("ItemIcon").Sprite = AssetManager.Instance.LoadSpriteItem(IconType.Item, item.icon);
            row.Bind<Text>("Text_Name").Content = TextOf(item.name);
            row.Bind<Text>("Text_Num").Content = $"X {ItemModel.Instance.GetItemNumber(item.sn)}";
        }
        Place(position);
    }
}
