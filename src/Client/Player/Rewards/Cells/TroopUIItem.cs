/// <summary>
/// Fills a troop's reward cell from its row, or hides it without one; the amount is written only
/// from 2 up.
/// </summary>
public class TroopUIItem() : UIItem(BonusType.Troop)
{
    protected override void Fill(int key, int num)
    {
        var row = ConfTroops.Get(key);
        Go.SetActive(row != null);
        if (row == null)
            return;
        SetIcon("Image_Icon", IconType.TroopsIcon, row.card);
        SetName(row.name);
        SetStars(row.star);
        if (num > 1)
            SetCount(NumHelper.ToNumberString(num));
    }
}
