/// <summary>A cloth or a symbol in its picker.</summary>
public class AllianceIconItemScript : Component
{
    public Transform Rect_Icon = null!;
    public Image Image_Icon = null!;

    /// <summary>Stands for the choice of no symbol.</summary>
    public SceneObject none = null!;

    public void SetImageSprite(Sprite? sprite) => none.SetActive(CommonUtil.ShowOrHide(Image_Icon, sprite) == null);

    public void SetLocalScale(float scale) => Rect_Icon.LocalScale = new(scale);
}
