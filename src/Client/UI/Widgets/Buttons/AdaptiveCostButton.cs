/// <summary>Fits the letters of a button's label and price to its width.</summary>
public class AdaptiveCostButton : Component
{
    const float SmallestIcon = 0.7f;

    public Text? Text_Desc, Text_Cost;
    public Transform? Rect_Icon;

    /// <summary>Width that label, icon and price share.</summary>
    public float TotalWidth;
    public int MaxFontSize = 53;

    /// <summary>Height of a letter of average width 1.</summary>
    public float widthFontRate = 2;

    string desc = "", cost = "";

    public void Init(string desc, string cost)
    {
        (this.desc, this.cost) = (desc, cost);
        var letters = Math.Max(desc.Length + cost.Length, 1);
        var fontSize = Math.Min(MaxFontSize, (int)(widthFontRate * (TotalWidth - Rect_Icon!.Size.X) / letters));
        Rect_Icon.LocalScale = new(MathF.Max((float)fontSize / MaxFontSize, SmallestIcon));
        (Text_Desc!.Content, Text_Desc.FontSize) = (desc, fontSize);
        (Text_Cost!.Content, Text_Cost.FontSize) = (cost, fontSize);
    }

    protected override void OnEnable()
    {
        if (desc != "" && cost != "")
            Init(desc, cost);
    }
}
