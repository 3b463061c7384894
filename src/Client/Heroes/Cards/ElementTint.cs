/// <summary>An image or a text in one of the element's tones. It keeps its opacity.</summary>
public class ElementTint : ElementPart
{
    public enum Tones
    {
        Base,
        Light,
        Dark,
        Deep,
    }

    public Tones Tone;

    protected override void Show(ConfRelation element)
    {
        var html = Tone switch
        {
            Tones.Light => element.cardTextLight,
            Tones.Dark => element.cardBgColor,
            Tones.Deep => element.cardTextDeep,
            _ => element.cardFrameColor,
        };
        var graphic = GetComponent<Graphic>()!;
        graphic.Color = CommonUtil.GetColorFromHtml(html).WithAlpha(graphic.Color.A);
    }
}
