/// <summary>A level and its bar, with what a level-up would add or has added.</summary>
public class LevelPreview : Component
{
    public Text Text_HeroLevel = null!;
    public Text Text_AddLevel = null!;
    public Text Text_AddExp = null!;
    public ExpBar expBar = null!;
    public SliderProgressScript sliderProgressScript = null!;

    /// <summary>Plays when the choice reaches a higher level than the one before.</summary>
    public UTweener ut = null!;

    int level;
    int exp;
    int needed;
    int levelUpNum;

    /// <summary>Shows what is there, and no gain.</summary>
    /// <param name="neededExp">0 at the highest level.</param>
    public void Begin(int ownLevel, int ownExp, int neededExp)
    {
        level = ownLevel;
        exp = ownExp;
        needed = neededExp;
        levelUpNum = 0;
        Text_HeroLevel.Content = $"{level}";
        expBar.Show(exp, needed);
        sliderProgressScript.Init();
        Gains.Show(Text_HeroLevel, Text_AddLevel, 0, showsNoGain: false);
        Text_AddExp.SceneObject.SetActive(false);
    }

    /// <summary>Runs the bar from what is there to where the walk ends.</summary>
    /// <param name="neededThere">What the level reached takes; 0 when it is the highest.</param>
    public void Preview(int addedExp, LevelWalk walk, int neededThere)
    {
        Gains.Show(Text_HeroLevel, Text_AddLevel, walk.Levels, showsNoGain: false);
        // What is left over at the highest level is lost.
        if (neededThere == 0)
            addedExp = walk.Passed.Sum() - exp;
        Text_AddExp.SceneObject.SetActive(addedExp > 0);
        Text_AddExp.SetI18N("UI_Window_HeroLevelUp_12", addedExp);
        if (walk.Levels > levelUpNum)
            ut.Play();
        levelUpNum = walk.Levels;
        sliderProgressScript.PlayNewAnim(walk.Levels, exp, needed, walk.Exp, neededThere, level, walk.Passed, neededThere == 0);
    }

    /// <summary>After <see cref="Begin"/> with the new values: what they have gained.</summary>
    public void ShowGained(int levels, int addedExp)
    {
        Gains.Show(Text_HeroLevel, Text_AddLevel, levels, showsNoGain: true);
        Text_AddExp.SceneObject.SetActive(true);
        Text_AddExp.SetI18N("UI_Window_HeroLevelUp_12", addedExp);
    }

    protected override void OnDisable() => sliderProgressScript.StopAnim();
}
