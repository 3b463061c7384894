public class AvatarUIItem() : UIItem(BonusType.Avatar)
{
    protected override void Fill(int key, int num)
    {
        SetIcon("Image_Icon", IconType.Item, "icon_item_avatar");
        SetText("Text_Name", TextOf("avater_type_avatar_001").ToUpperInvariant());
        SetCount($"{num}");
    }
}
