/// <summary>
/// Fills an item's reward cell from its row, or hides the cell when there is none.
/// </summary>
public class MatetialUIItem() : UIItem(BonusType.Item)
{
    const int PlainStars = 2;

    protected override void Fill(int key, int num)
    {
        var row = ConfItem.Get(key);
        Go.SetActive(row != null);
        if (row == null)
            return;
        SetIcon("Image_Icon", IconType.Item, row.icon);
        SetName(row.name);
        SetCount($"{num}");
        SetStars(row.star);
        // Lit from 3 stars up; a row with 2 turns it off.
        SceneObjectUtil.FindChild(Go, "Rect_Effect")?.SetActive(row.star > PlainStars);
    }
}
