/// <summary>Attack, defence and health, and what each has gained or would gain.</summary>
public class StatsPanel : Component
{
    // In this order.
    public GameButton[] Buttons = [];
    public Text[] Values = [];
    public Text[] Added = [];

    /// <summary>From a value to its tip.</summary>
    public Vector2 TipOffset = new(0, 0.8f);

    /// <param name="showsNoGain">A gain of nothing stands there too, in grey.</param>
    public void Show(HeroStats stats, HeroStats gains = default, bool showsNoGain = false)
    {
        Show(0, stats.Attack, gains.Attack, showsNoGain);
        Show(1, stats.Defence, gains.Defence, showsNoGain);
        Show(2, stats.Hp, gains.Hp, showsNoGain);
    }

    protected override void OnCreate()
    {
        Buttons[0].Explains("ui_tips_title_Attack", "ui_tips_content_Attack", TipOffset);
        Buttons[1].Explains("ui_tips_title_Defense", "ui_tips_content_Defense", TipOffset);
        Buttons[2].Explains("ui_tips_title_Health", "ui_tips_content_Health", TipOffset);
    }

    void Show(int row, int value, int gain, bool showsNoGain)
    {
        Values[row].Content = $"{value}";
        Gains.Show(Values[row], Added[row], gain, showsNoGain);
    }
}
