/// <summary>The experience within a level, as a bar and in numbers.</summary>
public class ExpBar : Component
{
    public Slider Slider_SliderExp = null!;
    public Text Text_SliderExp = null!;

    /// <param name="needed">0 at the highest level, where the bar is full.</param>
    public void Show(int exp, int needed)
    {
        Slider_SliderExp.Value = needed > 0 ? (float)exp / needed : 1;
        Text_SliderExp.Content = needed > 0 ? $"{exp}/{needed}" : TextOf("UI_Window_HeroLevelUp_13");
    }
}
