/// <summary>One line of what a VIP card brings.</summary>
public class ShopVipAwardItemScript : Component
{
    // The template sets these.
    public Image Image_Icon = null!;
    public Text Text_Desc = null!;

    public void SetData(string imageName, string textId)
    {
        Image_Icon.Sprite = ShopPictures.Find(imageName, [IconType.Token, IconType.Shop, IconType.Item]);
        Text_Desc.SetI18N(textId);
    }
}
