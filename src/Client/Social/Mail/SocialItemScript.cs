/// <summary>A row that leads to one of the game's pages on the web.</summary>
public class SocialItemScript : Component
{
    public Image Image_Icon = null!;
    public Text Text_Info = null!;

    public void SetData(ConfGameSocial page)
    {
        Image_Icon.SetSprite(IconType.Setting, page.image);
        Text_Info.SetI18N(page.btnName);
        GetComponent<GameButton>()!.onEnableClick.Add(() => Dialogs.OpenPage(page.link));
    }
}
