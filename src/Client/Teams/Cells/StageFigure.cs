/// <summary>A hero or a monster on the ground above a team's cards, with a shadow. A ring and a sign tell its element.</summary>
public class StageFigure : HeroDisplay
{
    public Image Image_Element = null!;
    public Sprite[] Elements = [];
    public Image Image_Ring = null!;
    public Sprite[] Rings = [];

    static readonly Color shadow = Color.Parse("#191430");

    bool isShadow;

    /// <param name="figure">Null for nobody.</param>
    /// <param name="asShadow">Somebody could stand there.</param>
    public void Show(string? figure, int element, bool asShadow = false)
    {
        SceneObject.SetActive(figure != null);
        foreach (var (sign, sprites) in new[] { (Image_Element, Elements), (Image_Ring, Rings) })
        {
            sign.Sprite = sprites.ElementAtOrDefault(element - 1);
            sign.SceneObject.SetActive(sign.Sprite != null);
        }
        if (figure == Wanted && asShadow == isShadow)
            return;
        isShadow = asShadow;
        Dispose();
        if (figure != null)
            Request(figure, null, Vector2.Zero, 1, null);
    }

    protected override SceneObject Place(SceneObject template)
    {
        var copy = template.Copy(skeletonParentTf);
        if (isShadow && copy.GetComponent<Figure>() is { } figure)
            figure.Color = shadow;
        return copy;
    }

    protected override void Release(SceneObject figure) => DestroyNow(figure);
}
