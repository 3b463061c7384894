/// <summary>Lists the blessings that the player holds in the tower.</summary>
public class BTBlessTipsScript : TipView
{
    public Text Text_Name = null!;
    public SceneObject BlessItem = null!;
    public SceneObject Rect_BlessContent = null!;

    readonly List<BabylonTipBlessItemScript> _cacheBlessItems = [];

    public void InitBTBlessTipUI(string title, Vector2 position)
    {
        PopUp();
        Text_Name.Content = title;
        SetBlessItems();
        Place(position, Transform.Size.X / 2);
    }

    public override void OnClose() => ClearItem();

    public void ClearItem()
    {
        _cacheBlessItems.Clear();
        EngineUtil.DestoryAllChild(Rect_BlessContent.Transform);
    }

    void SetBlessItems()
    {
        var blessings = BabylonTowerModel.Instance.curBuffList.Distinct().ToList();
        while (_cacheBlessItems.Count < blessings.Count)
            _cacheBlessItems.Add(CanvasHelper.AddChild<BabylonTipBlessItemScript>(Rect_BlessContent, BlessItem)!);
        foreach (var (i, row) in _cacheBlessItems.Index())
        {
            row.SceneObject.SetActive(i < blessings.Count);
            if (i < blessings.Count)
                row.SetItemData(blessings[i]);
        }
    }
}
