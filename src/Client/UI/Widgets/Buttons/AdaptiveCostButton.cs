/// <summary>Fits the letters of a button's label and price to its width.</summary>
public class AdaptiveCostButton : Component
{
    const float SmallestIcon = 0.7f;

    public Text? Text_Desc;
    public Text? Text_Cost;
    public Transform? Rect_Icon;

    /// <summary>Width that label, icon and price share.</summary>
    public float TotalWidth;
    public int MaxFontSize = 53;

    /// <summary>Height of a letter of average width 1.</summary>
    public float widthFontRate = 2;

    string desc = "";
    string cost = "";

    public void Init(string desc, string cost)
    {
        this.desc = desc;
        this.cost = cost;
        var letters = Math.Max(desc.Length + cost.Length, 1);
        var fontSize = Math.Min(MaxFontSize, (int)(widthFontRate * (TotalWidth - Rect_Icon!.Size.X) / letters));
        Rect_Icon.LocalScale = new(MathF.Max((float)fontSize / MaxFontSize, SmallestIcon));
        Text_Desc!.Content = desc;
        Text_Desc.FontSize = fontSize;
        Text_Cost!.Content = cost;
        Text_Cost.FontSize = fontSize;
    }

    protected override void OnEnable()
    {
        if (desc != "" && cost != "")
            Init(desc, cost);
    }
}
