/*
 * Adds a second text with the signed difference to the counting number. Both StartPlayAnim methods
 * go through Play, which starts the inherited count, or sets the number at once if the object is
 * not active in the scene. The setters can also be called directly; through Take they end a
 * running count before they write.
 */
using System.Globalization;

/// <summary>Also shows by how much the number changes: green for more, red for less.</summary>
public class ScrollNumberChangeAnim : ScrollNumberAnim
{
    public Text? Text_Change;

    public void StartPlayAnim(float endNumber, float time) => Play(endNumber, time, SetCurNumber);

    public void StartPlayAnimPercent(float endNumber, float time) => Play(endNumber, time, SetCurNumPercent);

    public void SetCurNumber(float value)
    {
        Take(value);
        Write(Written(value));
    }

    /// <summary>Shows 0.5 as 50.0%.</summary>
    public void SetCurNumPercent(float value)
    {
        Take(value);
        // The percent sign goes in front of StrExt, which Write appends. NumberModFn gets the
        // number already multiplied by 100.
        Write((NumberModFn?.Invoke(value * 100) ?? (value * 100).ToString("0.0", CultureInfo.InvariantCulture)) + "%");
    }

    public void ChangeEnd()
    {
        if (Text_Change != null)
            Text_Change.SceneObject.SetActive(false);
    }

    void Play(float endNumber, float time, Action<float> setAtOnce)
    {
        if (endNumber == CurNumber)
            return;
        if (!SceneObject.ActiveInScene)
        {
            setAtOnce(endNumber);
            ChangeEnd();
            return;
        }
        var change = endNumber - CurNumber;
        // Cleared before the run so that the component outlives it and can show the next change.
        IsEndDestory = false;
        Run(endNumber, time, true);
        if (Text_Change == null)
            return;
        (Text_Change.Content, Text_Change.Color) =
            change > 0 ? ("+" + Written(change), GameUtility.ColorGreen) : (StrStart + Written(change) + StrExt, GameUtility.ColorRed);
        Text_Change.SceneObject.SetActive(true);
    }

    void Take(float value)
    {
        // Stops OnUpdate from counting on over the new value, without calling PlayEnd. CurNumber
        // is what Play compares the next target with.
        IsStart = false;
        CurNumber = value;
        EndNumber = value;
    }
}
