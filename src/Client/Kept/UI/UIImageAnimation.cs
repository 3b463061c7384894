/// <summary>Shows a row of sprites one after another.</summary>
public class UIImageAnimation : Component
{
    public List<Sprite> SpriteFrames = [];
    public float FPS = 6;
    public bool AutoPlay;
    public bool Loop;

    Image ImageSource = null!;
    /// <summary>
    /// Seconds gathered since the last step; a pause keeps them, so Resume goes on in the middle of
    /// a frame.
    /// </summary>
    float mDelta;
    int mCurFrame;
    bool Foward = true;

    public bool IsPlaying { get; private set; }

    public int FrameCount => SpriteFrames.Count;

    public void Play()
    {
        IsPlaying = true;
        Foward = true;
    }

    public void PlayReverse()
    {
        IsPlaying = true;
        Foward = false;
    }

    public void Pause() => IsPlaying = false;

    public void Resume() => IsPlaying = true;

    /// <summary>Back to the first picture.</summary>
    public void Stop()
    {
        IsPlaying = false;
        Show(0);
    }

    public void Rewind()
    {
        Show(0);
        Play();
    }

    protected override void OnCreate() =>
        ImageSource = GetComponent<Image>() ?? throw new InvalidOperationException($"'{Name}' has no image to change.");

    protected override void OnStart() => IsPlaying |= AutoPlay;

    protected override void OnUpdate()
    {
        if (!IsPlaying || FrameCount == 0)
            return;
        mDelta += Clock.Delta;
        // At 6 FPS a sprite stays until more than 1/6 of a second has gathered. The rest is
        // dropped, so one update moves at most one frame, however long it took.
        if (mDelta <= 1 / FPS)
            return;
        mDelta = 0;
        var next = mCurFrame + (Foward ? 1 : -1);
        // With 4 sprites, frame 3 is followed by 4, which is out of range: a loop goes on at 0,
        // otherwise playing ends and the last sprite stays.
        if (next >= 0 && next < FrameCount)
            Show(next);
        else if (Loop)
            Show(Foward ? 0 : FrameCount - 1);
        else
            IsPlaying = false;
    }

    void Show(int frame)
    {
        mCurFrame = frame;
        // Stop and Rewind ask for frame 0 even when the list is empty; then only the index is set.
        if (frame >= FrameCount)
            return;
        ImageSource.Sprite = SpriteFrames[frame];
        ImageSource.SetNativeSize();
    }
}
