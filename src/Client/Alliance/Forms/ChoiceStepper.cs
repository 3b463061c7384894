/// <summary>A value between two arrows. Its style is "choice-stepper".</summary>
public class ChoiceStepper : Component
{
    public GameButton leftButton = null!;
    public GameButton rightButton = null!;
    public Text value = null!;

    /// <summary>Gets -1 from the left arrow and 1 from the right one.</summary>
    public Action<int>? Stepped { get; set; }

    protected override void OnCreate()
    {
        leftButton.onEnableClick.Add(() => Stepped?.Invoke(-1));
        rightButton.onEnableClick.Add(() => Stepped?.Invoke(1));
    }
}
