/// <summary>An image with a sprite for each element.</summary>
public class ElementSprite : ElementPart
{
    public Sprite[] Sprites = [];

    protected override void Show(ConfRelation element) => GetComponent<Image>()!.Sprite = Sprites[element.sn - 1];
}
