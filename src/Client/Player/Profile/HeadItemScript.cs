/// <summary>A face or a background to choose.</summary>
public class HeadItemScript : AvatarCell
{
    public Image Image_Bg = null!;
    public Image Image_Head = null!;

    public static HeadItemScript GetHeadItemScript(Transform parent) => UITemplate.Add<HeadItemScript>(GameUINames.HeadItem, parent);

    /// <summary>
    /// For a background row, alone carries face 0, so Row decides whether the face shows. A
    /// portrait row leaves background and pin at 0 in the same way.
    /// </summary>
    protected override void Show(AvatarChoice alone)
    {
        CommonUtil.SetPlayerBg(Image_Bg, alone.AvatarInfo);
        Image_Head.SceneObject.SetActive(Row?.type == (int)AvatarKind.Portrait);
        Image_Head.Sprite = CommonUtil.GetPlayerIcon(alone.SelctSn);
    }
}
