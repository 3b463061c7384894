/// <summary>A part of the player's avatar, as it looks.</summary>
public class AvatarUIItem() : UIItem(BonusType.Avatar)
{
    protected override void Fill(int key, int num)
    {
        if (ConfHeadPhoto.Get(key) is { } part)
        {
            SetIcon("Image_Icon", part.Pictures(), part.image);
            SetText("Text_Name", TextOf(part.KindText()));
        }
        SetCount($"{num}");
    }
}
