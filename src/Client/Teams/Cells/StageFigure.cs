/// <summary>A hero or a monster on the ground above a team's cards, with the sign of its element.</summary>
public class StageFigure : HeroDisplay
{
    public Image Image_Element = null!;
    public Sprite[] Elements = [];

    /// <param name="figure">Null for nobody.</param>
    public void Show(string? figure, int element)
    {
        Image_Element.SceneObject.SetActive(figure != null && element >= 1 && element <= Elements.Length);
        if (Image_Element.SceneObject.ActiveSelf)
            Image_Element.Sprite = Elements[element - 1];
        if (figure == Wanted)
            return;
        Dispose();
        if (figure != null)
            Request(figure, null, Vector2.Zero, 1, null);
    }

    protected override SceneObject Place(SceneObject template) => template.Copy(skeletonParentTf);

    protected override void Release(SceneObject figure) => DestroyNow(figure);
}
