/// <summary>Shows how a portrait, a background or a pin would look on the player's own badge.</summary>
public class HeadItemTipsScript : TipView
{
    const float Widest = 300;
    const float Away = 160;
    const float Highest = 760;
    const float Lowest = -600;

    public Text Text_Name = null!;
    public Image Image_Bg = null!;
    public Image Image_Icon = null!;
    public Image Image_Pin = null!;

    /// <param name="sn">A row of the table HeadPhoto.</param>
    public void InitTipUI(int sn, Vector2 position)
    {
        PopUp();
        var item = ConfHeadPhoto.Get(sn);
        var look = item == null ? AvatarChoice.Own : AvatarChoice.Own.With(item);
        Text_Name.SetI18N(item?.name);
        Image_Icon.Sprite = CommonUtil.GetPlayerIcon(look.SelctSn);
        CommonUtil.SetPlayerBg(Image_Bg, look.AvatarInfo);
        CommonUtil.SetPlayerPin(Image_Pin, look.AvatarInfo);
        setPos(position);
    }

    /// <summary>Beside the point, towards the middle of the screen.</summary>
    void setPos(Vector2 position)
    {
        Place(position, Widest);
        StepTowardsMiddle(Away);
        Transform.AnchoredPosition = Transform.AnchoredPosition with { Y = Math.Clamp(Transform.AnchoredPosition.Y, Lowest, Highest) };
    }
}
