/// <summary>A pin to choose; without a row it stands for "no pin".</summary>
public class HeadPinItemScript : AvatarCell
{
    public SceneObject Image_Bg = null!;
    public Image Image_Icon = null!;

    public static HeadPinItemScript GetHeadPinItemScript(Transform parent) =>
        UITemplate.Add<HeadPinItemScript>(GameUINames.HeadPinItem, parent);

    protected override void Show(AvatarChoice alone)
    {
        CommonUtil.SetPlayerPin(Image_Icon, alone.AvatarInfo);
        Image_Bg.SetActive(Row == null);
    }
}
