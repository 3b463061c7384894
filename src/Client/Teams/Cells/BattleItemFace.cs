/// <summary>What every cell of a battle item shows of it.</summary>
public abstract class BattleItemFace : Component
{
    public Image Image_ItemIcon = null!;
    public StarRow Rect_Stars = null!;
    public Text Text_Nums = null!;
    public Text? Text_Name;

    protected void ShowKind(ConfItem kind)
    {
        Image_ItemIcon.SetSprite(IconType.Item, kind.icon);
        Rect_Stars.Show(kind.star);
        if (Text_Name != null)
            Text_Name.Content = TextOf(kind.name);
    }
}
