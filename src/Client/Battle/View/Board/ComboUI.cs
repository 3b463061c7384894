/*
 * Drives the combo counter through one flag, firstPlay, which is true while the counter is away.
 * The first play slides the damage factor in, later ones let the standing counter grow, and both
 * end in PopUp, which flashes, swells and settles. playStopAnim fades and slides everything out,
 * switches the object off and sets the flag again. Routines and tweens overlap, so each new
 * animation stops the earlier ones first.
 */
using System.Collections;

/// <summary>The combo counter beside the enemies: pops up with the second run of a move and fades when the move ends.</summary>
public class ComboUI : Component
{
    const float PopSeconds = 0.33f;
    const float SettleSeconds = 3;
    /// <summary>
    /// Counted in frames, not seconds: 18 frames last 0.3 s at 60 frames a second and 0.6 s at 30.
    /// </summary>
    const int PopFrames = 18;
    /// <summary>
    /// Alpha lost with each update of the fade, so full texts need 20 updates to vanish, about what
    /// PopSeconds holds at 60 frames a second.
    /// </summary>
    const float FadeStep = 0.05f;

    public Text ComboText = null!;
    public Text ComboTextW = null!;
    public Text ComboNumText = null!;
    public Text ComboNumTextW = null!;
    public Text AttackNumText = null!;
    public Text AttackNumTextW = null!;
    public Text AttTxtG = null!;
    public Text AttNumTxtGW = null!;
    public Transform AttackRectTransform = null!;
    public Transform CombRectTransform = null!;

    /// <summary>What fades with the texts.</summary>
    public Graphic[] Trims = [];

    bool firstPlay = true;

    /// <summary>
    /// ComboText stands first because Fade reads the alpha of the whole group from it.
    /// </summary>
    Graphic[] Texts => [ComboText, ComboNumText, AttackNumText, AttTxtG, .. Trims];

    /// <summary>Bright copies that flash over the texts.</summary>
    Graphic[] Flashes => [ComboTextW, ComboNumTextW, AttackNumTextW, AttNumTxtGW];

    /// <summary>Shows a combo count from 2 on, with the damage factor that goes with it.</summary>
    public void play(int comboNum)
    {
        if (comboNum < 2)
            return;
        ComboNumText.Content = ComboNumTextW.Content = comboNum.ToString(LanguageManager.Instance.Numbers);
        // The factor grows by a tenth per run: 2 gives 1.1, 3 gives 1.2, 10 gives 1.9.
        AttackNumText.Content = AttackNumTextW.Content = (comboNum * 0.1 + 0.9).ToString("0.0", LanguageManager.Instance.Numbers);
        SceneObject.SetActive(true);
        // An earlier PopUp may still be counting frames and would start its settling in the middle
        // of the new animation.
        StopAllRoutines();
        StartRoutine(firstPlay ? PlayAnim1() : PlayAnim2());
        firstPlay = false;
    }

    public void playStopAnim()
    {
        if (firstPlay)
            return;
        firstPlay = true;
        StopAllRoutines();
        Tween.StopOf(this);
        SetAlpha(Flashes, 0);
        // The size stays as it is; this tween runs only to call Fade on its updates, and starting
        // it also ends the settling.
        Scale(CombRectTransform, CombRectTransform.LocalScale.X, PopSeconds).OnUpdate(() => Fade(Texts));
        MoveFactor(130).OnComplete(() => SceneObject.SetActive(false));
    }

    IEnumerator PlayAnim1()
    {
        StopTweens();
        SetAlpha(Texts, 1);
        Place(1, -100);
        yield return PopUp(1, slidesIn: true);
    }

    IEnumerator PlayAnim2()
    {
        StopTweens();
        // Each run after the second adds 0.07, up to 0.56 at a combo of 10: a combo of 4 stands at
        // size 1.14 and swells to 1.54 in PopUp.
        var growth = Math.Min((SysModel.ComboNum - 2) * 0.07f, 0.56f);
        Place(1 + growth, 10);
        yield return PopUp(1 + growth, slidesIn: false);
    }

    IEnumerator PopUp(float size, bool slidesIn)
    {
        SetAlpha(Flashes, 1);
        yield return null;
        yield return null;
        CombRectTransform.LocalScale = new(size + 0.4f, size + 0.4f, 1);
        // Not tied to the counter's size: settling would stop it half-way.
        _ = new Tween(PopSeconds, t => SetAlpha(Flashes, 1 - t), this).SetEase(Ease.Linear);
        if (slidesIn)
            MoveFactor(10);
        for (var i = 0; i < PopFrames; i++)
            yield return null;
        Scale(CombRectTransform, size, SettleSeconds);
    }

    void Place(float size, float x)
    {
        AttackRectTransform.LocalScale = CombRectTransform.LocalScale = new(size, size, 1);
        AttackRectTransform.AnchoredPosition = new(x, -35);
    }

    Tween MoveFactor(float x)
    {
        var start = AttackRectTransform.AnchoredPosition;
        return new Tween(PopSeconds, t => AttackRectTransform.AnchoredPosition = Vector2.Lerp(start, new(x, -35), t), AttackRectTransform);
    }

    static Tween Scale(Transform group, float size, float seconds)
    {
        Tween.StopOf(group);
        return Tween.To(() => group.LocalScale, value => group.LocalScale = value, new(size, size, 1), seconds, group).SetEase(Ease.Linear);
    }

    /// <summary>
    /// Tweens are stopped by owner: the flash belongs to this component, the sizes and the slide to
    /// their transforms.
    /// </summary>
    void StopTweens()
    {
        Tween.StopOf(this);
        Tween.StopOf(CombRectTransform);
        Tween.StopOf(AttackRectTransform);
    }

    static void Fade(Graphic[] texts) => SetAlpha(texts, Math.Max(texts[0].Color.A - FadeStep, 0));

    static void SetAlpha(Graphic[] texts, float alpha)
    {
        foreach (var text in texts)
            text.Color = text.Color.WithAlpha(alpha);
    }
}
