/// <summary>
/// The bar of a level-up's preview. Each request shows what the chosen material would bring: the bar runs forward through the levels
/// gained, or drains back through those that are no longer reached.
/// </summary>
public class SliderProgressScript : Component
{
    const string HighestLevel = "UI_Window_HeroLevelUp_13";
    const float CountSeconds = 1;

    /// <summary>What the unit has, and in front of it what it would have.</summary>
    public Slider? Slider;
    public Slider? Slider_qian;

    /// <summary>Shows only while the bar runs in the unit's own level.</summary>
    public SceneObject? SliderFill;
    public Text? Text_Slider;
    public Text? Text_Level;

    /// <summary>Plays at each level passed.</summary>
    public ClipPlayer? Text_AddLevelAnim;
    public float totalAnimTime = 0.7f;

    /// <summary>Where the count begins that has nothing to go back from.</summary>
    public int CurExp;

    float[] SliderListStartValue = [];
    float[] SliderListEndValue = [];
    int[] StartTextList = [];
    int[] EndTextList = [];
    int[] OldEndTextList = [];
    int LastChangeLevel;
    int ChangeLevel;
    int CurChangedLevel;
    int CurLevel;
    int EndExp;
    int EndTotalExp;
    int fenmu;
    float oneAnimTime;
    bool IsMax;
    bool IsMaxLevel;
    bool hasLevels;
    Tween? tt;
    Tween? count;

    /// <summary>Back to what the unit has.</summary>
    public void Init()
    {
        StopAnim();
        ChangeLevel = 0;
        LastChangeLevel = 0;
        CurChangedLevel = 0;
        IsMax = false;
        IsMaxLevel = false;
        Slider_qian!.Value = Slider!.Value;
        SliderFill!.SetActive(true);
    }

    /// <summary>Stops this bar where it is.</summary>
    public void StopAnim()
    {
        tt?.Stop();
        count?.Stop();
    }

    /// <param name="curLevelChange">Levels gained.</param>
    /// <param name="startExp">The unit's experience, and what its level needs.</param>
    /// <param name="endExp">What is left over after the gain, and what the new level needs.</param>
    /// <param name="addListHeroConf">What each level passed needs.</param>
    /// <param name="isMax">The new level is the highest.</param>
    public void PlayNewAnim(
        int curLevelChange,
        int startExp,
        int startTotalExp,
        int endExp,
        int endTotalExp,
        int curLevel,
        List<int> addListHeroConf,
        bool isMax
    )
    {
        if (IsMax && isMax)
            return;
        IsMax = isMax;
        CurLevel = curLevel;
        EndExp = endExp;
        EndTotalExp = isMax ? 0 : endTotalExp;
        hasLevels = addListHeroConf.Count > 0;
        ChangeLevel = curLevelChange - LastChangeLevel;
        LastChangeLevel = curLevelChange;
        oneAnimTime = totalAnimTime / (Math.Abs(ChangeLevel) + 1);
        if (ChangeLevel < 1)
            OldEndTextList = EndTextList;
        var passed = Enumerable.Repeat(0, curLevelChange);
        SliderListStartValue = [startTotalExp == 0 ? 0 : (float)startExp / startTotalExp, .. passed.Select(static _ => 0f)];
        StartTextList = [startExp, .. passed];
        SliderListEndValue = [.. passed.Select(static _ => 1f)];
        if (EndTotalExp != 0)
            SliderListEndValue = [.. SliderListEndValue, (float)endExp / EndTotalExp];
        EndTextList = [.. addListHeroConf.Take(curLevelChange), endExp];
        tt?.Stop();
        StartNormalPlay(isFirst: true);
    }

    void StartNormalPlay(bool isFirst)
    {
        if (CurChangedLevel < SliderListEndValue.Length)
            PlayForward(isFirst);
        else
            PlayBackward();
    }

    void PlayForward(bool isFirst)
    {
        var at = CurChangedLevel = Math.Max(CurChangedLevel, 0);
        if (!isFirst)
            Slider_qian!.Value = SliderListStartValue[at];
        fenmu = at < EndTextList.Length - 1 ? EndTextList[at] : EndTotalExp;
        StartUITextAnim(StartTextList[at], EndTextList[at]);
        SliderFill!.SetActive(at == 0);
        Fill(SliderListEndValue[at], () =>
        {
            CurChangedLevel++;
            if (CurChangedLevel < SliderListEndValue.Length)
            {
                ShowLevel();
                if (Text_AddLevelAnim.IfAlive() is { Clips: [var clip, ..] } animation)
                    animation.Play(clip.Name);
                EngineUtil.DelayFrameCall(2, this, () => StartNormalPlay(false));
            }
            else if (EndTotalExp != 0)
            {
                CurChangedLevel = SliderListEndValue.Length - 1;
                // A way down that was cut short hasn't shown it.
                ShowLevel();
            }
            else
            {
                ShowLevel();
                ShowHighest();
            }
        });
    }

    void PlayBackward()
    {
        CurChangedLevel--;
        var at = CurChangedLevel;
        if (Slider_qian!.Value <= 0)
            Slider_qian.Value = 1;
        if (at < OldEndTextList.Length - 1)
            fenmu = OldEndTextList[at];
        if (at < OldEndTextList.Length)
            StartUITextAnim(OldEndTextList[at], 0);
        else
            StartUITextAnim(CurExp, EndExp);
        if (IsMaxLevel && at == SliderListEndValue.Length - 1)
        {
            IsMaxLevel = false;
            PlayJEnd();
            return;
        }
        Fill(0, () =>
        {
            ShowLevel();
            EngineUtil.DelayFrameCall(2, this, () =>
            {
                if (CurChangedLevel > SliderListEndValue.Length)
                {
                    StartNormalPlay(false);
                    return;
                }
                CurChangedLevel = SliderListEndValue.Length - 1;
                PlayJEnd();
            });
        });
    }

    /// <summary>The way down in the level that is reached now.</summary>
    void PlayJEnd()
    {
        ShowLevel();
        if (EndTotalExp != 0)
            fenmu = EndTotalExp;
        StartUITextAnim(fenmu, EndExp);
        if (!hasLevels)
            SliderFill!.SetActive(true);
        Slider_qian!.Value = 1;
        Fill(EndTotalExp == 0 ? 1 : (float)EndExp / EndTotalExp, static () => { });
    }

    void StartUITextAnim(int from, int to)
    {
        count?.Stop();
        count = new Tween(
            CountSeconds,
            t =>
            {
                if (CurChangedLevel >= SliderListEndValue.Length && EndTotalExp == 0)
                    ShowHighest();
                else
                    Text_Slider!.Content = $"{(int)MathF.Floor(from + (to - from) * t)}/{fenmu}";
            },
            this
        );
    }

    void Fill(float value, Action onComplete)
    {
        tt?.Stop();
        tt = Tween
            .To(() => Slider_qian!.Value, v => Slider_qian!.Value = v, value, oneAnimTime, this)
            .SetEase(Ease.Linear)
            .OnComplete(onComplete);
    }

    void ShowLevel() => Text_Level!.Content = $"{CurLevel + CurChangedLevel}";

    void ShowHighest()
    {
        IsMaxLevel = true;
        Text_Slider!.Content = TextOf(HighestLevel);
    }
}
