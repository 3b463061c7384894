/// <summary>Lets its object grow with a text up to a largest width.</summary>
public class TextCustomPreferredSize : Follower
{
    public LayoutElement? LayoutElement;
    public Text? Text_Level;
    public float PreferredWidth = 660;

    /// <summary>Takes over the text's width; call it after the text was changed.</summary>
    public void Resize()
    {
        if (LayoutElement != null && Text_Level != null)
            LayoutElement.PreferredWidth = MathF.Min(Text_Level.PreferredSize.X, PreferredWidth);
    }

    protected override void OnStart() => Resize();

    protected override void Follow(Subscriptions whileShown)
    {
        whileShown.Add(ApplicationCMD.SETTING_LANGUAGE_CHANGE, Resize);
        Resize();
    }
}
