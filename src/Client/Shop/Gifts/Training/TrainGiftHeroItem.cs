/// <summary>A hero of a gift pack with his stars and his count. A tap shows him as he can become.</summary>
public class TrainGiftHeroItem : Component
{
    // The template sets these. The head is the button.
    public Image Image_Bg = null!;
    public Image Image_HeadItemIcon = null!;
    public Image Image_HeadItemRelation = null!;
    public Transform[] Rect_Stars = [];
    public Text Text_Num = null!;

    ConfHero? confHero;

    public void SetData(int id, int num)
    {
        confHero = ConfHero.Get(id);
        SceneObject.SetActive(confHero != null);
        if (confHero == null)
            return;
        Image_Bg.SetSprite(IconType.HeroFrame, $"Ui_common_avatarBg_0{confHero.relation}");
        Image_HeadItemIcon.SetSprite(IconType.HeroIcon, confHero.icon);
        Image_HeadItemRelation.ShowSprite(IconType.HeroFrame, ConfRelation.Get(confHero.relation)?.cardFrameImage);
        Text_Num.Content = $"<color=#A1CAEC>x</color> {num}";
        ShopPictures.ShowStars(Rect_Stars, confHero.star);
    }

    protected override void OnCreate() => Image_HeadItemIcon.GetComponent<GameButton>()!.onEnableClick.Add(OnClick);

    void OnClick()
    {
        if (confHero != null)
            RewardTips.ShowOffered(BonusType.Hero, confHero.sn, 1, Transform.Position);
    }
}
