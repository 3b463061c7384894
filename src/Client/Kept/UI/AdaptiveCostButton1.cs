/// <summary>Shrinks a button's label, icon and price together until they fit.</summary>
public class AdaptiveCostButton1 : Component
{
    const float Smallest = 0.5f;

    /// <summary>Holds the other three.</summary>
    public Transform? Rect_Root;
    public Transform? Rect_Icon;
    public Text? Text_Desc;
    public Text? Text_Cost;
    public float Spacing = 6;

    /// <summary>Width that they may take.</summary>
    public float WordWidth = 276;

    public void Init()
    {
        var width = Text_Desc!.PreferredSize.X + Rect_Icon!.Size.X + Text_Cost!.PreferredSize.X + 2 * Spacing;
        Rect_Root!.LocalScale = new(Math.Clamp(WordWidth / width, Smallest, 1));
    }

    protected override void OnStart() => Init();
}
