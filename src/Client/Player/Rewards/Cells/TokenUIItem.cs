/// <summary>Gems, food and the like.</summary>
public class TokenUIItem() : UIItem(BonusType.Resource)
{
    /// <summary>Shows something that no table knows; a tap on it explains nothing.</summary>
    public void FillData(Sprite sprite, int num, [TextKey] string name)
    {
        Find<Image>("Image_Icon")!.Sprite = sprite;
        SetName(name);
        SetCount(NumHelper.ToNumberString(num));
    }

    protected override void Fill(int key, int num)
    {
        var row = ConfGameResource.Get(key);
        Go.SetActive(row != null);
        if (row == null)
            return;
        SetIcon("Image_Icon", IconType.Token, row.resIcon);
        SetName(row.name);
        SetCount(NumHelper.ToNumberString(num));
    }
}
