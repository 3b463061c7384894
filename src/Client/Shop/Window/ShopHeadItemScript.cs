/// <summary>The row of the shop that leads to the avatars.</summary>
public class ShopHeadItemScript : Component
{
    // The template sets these.
    public Image Image_HeadIcon = null!;
    public GameButton GameButton_Get = null!;

    public void SetData(DAvatarGiftInfo offer)
    {
        if (ConfHeadPhoto.Get(offer.goodsSn) is { type: (int)AvatarKind.Portrait or (int)AvatarKind.Background } row)
            Image_HeadIcon.SetSprite(row.type == (int)AvatarKind.Portrait ? IconType.HeroPhoto : IconType.HeadBgIcon, row.image);
    }

    protected override void OnCreate() =>
        GameButton_Get.onEnableClick.Add(static () => WindowManager.ShowWindow(WindowType.Window_BuyHead));
}
