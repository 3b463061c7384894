/// <summary>Shows which of several teams is in view: few as dots, many on a slider.</summary>
public class TeamPoints : Component
{
    public const int MostDots = 5;
    const float DotStep = 50;

    public SceneObject pointGroup = null!;
    public Transform dots = null!;
    public Transform Image_Now = null!;
    public Slider slider_Now = null!;

    /// <param name="index">From 0.</param>
    /// <param name="movesSlider">Off while a hand holds it.</param>
    public void Show(int index, int count, bool movesSlider = true)
    {
        pointGroup.SetActive(count <= MostDots);
        slider_Now.SceneObject.SetActive(count > MostDots);
        foreach (var (number, dot) in dots.Children.Index())
            dot.SceneObject.SetActive(number < count);
        Image_Now.SetAnchorPositionX((index - (Math.Max(count, 1) - 1) / 2f) * DotStep);
        if (count > MostDots && movesSlider)
            slider_Now.SetQuietly(index / (count - 1f));
    }
}
