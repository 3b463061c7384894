/// <summary>The bar of a battle pass: fills level after level, counts the points, and makes each new level's number pop.</summary>
public class SliderProgress : Component
{
    const float SinglePathSeconds = 0.2f;
    const float PopSeconds = 0.2f;
    const float PopScale = 1.5f;

    public Slider? Slider;
    public Text? Text_Value;
    public Text? Text_Level;

    /// <summary>Seconds of a run through all levels.</summary>
    public float TotalAnimTime = 1;

    readonly Queue<(int Value, int Max)> segments = [];
    readonly Queue<int> m_LevelPath = [];
    readonly Queue<float> m_TweenerPath = [];
    Action? arrived;
    float m_Duration = SinglePathSeconds;
    Tween? m_TweenerSlider;
    Tween? m_TweenerSliderValue;
    Tween? m_TweenerSliderLevel;

    /// <summary>Fills the bar up to each value of its maximum in turn, and after each shows the next level.</summary>
    /// <param name="arrived">Runs when it has come to the last value, unless it is stopped.</param>
    public void Play(List<int> startPath, List<int> endPath, List<int> levelPath, Action? arrived = null)
    {
        Stop();
        this.arrived = arrived;
        segments.Clear();
        m_LevelPath.Clear();
        foreach (var segment in startPath.Zip(endPath))
            segments.Enqueue(segment);
        levelPath.ForEach(m_LevelPath.Enqueue);
        m_Duration = TotalAnimTime / Math.Max(startPath.Count, 1);
        TweenerPlay();
    }

    /// <summary>Fills the bar to each value in turn, each time from its start.</summary>
    public void Play(List<float> path)
    {
        Stop();
        m_TweenerPath.Clear();
        path.ForEach(m_TweenerPath.Enqueue);
        m_Duration = SinglePathSeconds;
        PlayPath();
    }

    /// <summary>Stops this bar where it is.</summary>
    public void Stop()
    {
        m_TweenerSlider?.Stop();
        m_TweenerSliderValue?.Stop();
        m_TweenerSliderLevel?.Stop();
    }

    void TweenerPlay()
    {
        if (!segments.TryPeek(out var segment))
        {
            arrived?.Invoke();
            return;
        }
        var (value, max) = segment;
        var from = MathF.Floor(Slider!.Value * max);
        m_TweenerSliderValue = new Tween(m_Duration, t => Text_Value!.Content = $"{(int)(from + (value - from) * t)}/{max}", this);
        m_TweenerSlider = Fill((float)value / max, () =>
        {
            segments.Dequeue();
            if (segments.Count > 0)
                Slider.Value = 0;
            TweenerDOLevel();
            TweenerPlay();
        });
    }

    void PlayPath()
    {
        if (m_TweenerPath.TryDequeue(out var value))
            m_TweenerSlider = Fill(value, () =>
            {
                if (m_TweenerPath.Count > 0)
                    Slider!.Value = 0;
                PlayPath();
            });
    }

    void TweenerDOLevel()
    {
        if (!m_LevelPath.TryDequeue(out var level))
            return;
        m_TweenerSliderLevel?.Stop();
        var label = Text_Level!.Transform;
        Text_Level.Content = $"{level}";
        m_TweenerSliderLevel = new Tween(PopSeconds, t => label.LocalScale = new(1 + (PopScale - 1) * t), this).OnEnd(() =>
            label.LocalScale = Vector3.One
        );
    }

    Tween Fill(float value, Action onComplete) =>
        Tween.To(() => Slider!.Value, v => Slider!.Value = v, value, m_Duration, this).OnComplete(onComplete);
}
