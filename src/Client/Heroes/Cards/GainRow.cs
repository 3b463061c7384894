/// <summary>An icon, a value, and what a level-up adds to it.</summary>
public abstract class GainRow : Component
{
    public Image Image_BuffIcon = null!;
    public Text Text_Buff = null!;
    public Text Tex_Add = null!;

    /// <param name="showsNoGain">A gain of nothing stands there too, in grey.</param>
    protected void Show(string icon, string value, int gain, bool showsNoGain)
    {
        Image_BuffIcon.SetSprite(IconType.TroopsIcon, icon);
        Text_Buff.Content = value;
        Gains.Show(Text_Buff, Tex_Add, gain, showsNoGain);
    }
}
