/// <summary>The chest that pulls fill: how far the next one is, and how many wait.</summary>
public class PullChest : Component
{
    public Slider Slider_Box = null!;
    public SceneObject BoxIconImage = null!;
    public SceneObject box_effect_reward_light = null!;
    public Text Text_BoxProgressNums = null!;
    public Text Text_BoxNum = null!;
    public Text DropBoxDesc = null!;

    bool isGrey;

    /// <param name="halt">Why pulls don't count at present; null while they do.</param>
    public void Show(int pulls, int pullsPerChest, string caption, string? halt)
    {
        var (waiting, progress) = Math.DivRem(pulls, pullsPerChest);
        DropBoxDesc.Content = caption;
        box_effect_reward_light.SetActive(waiting > 0);
        Text_BoxNum.Content = waiting > 1 ? $"x{waiting}" : "";
        Text_BoxProgressNums.Content = halt ?? $"{progress}/{pullsPerChest}";
        Slider_Box.Value = halt == null ? (float)progress / pullsPerChest : 0;
        if (isGrey == (halt != null && waiting < 1))
            return;
        isGrey = !isGrey;
        ShaderManager.SetEffect(BoxIconImage, isGrey ? ShaderType.Gray : ShaderType.None);
    }
}
