/*
 * Counts a number towards a target a little each frame and can write it to the Text on the same
 * object. Begin sets the starting number and callbacks, while StartPlay goes on from CurNumber;
 * both lead to Run, which sets the target and the distance. OnUpdate then adds steps until the
 * target is reached or passed, and End lands exactly on it.
 */
using System.Globalization;

/// <summary>Counts the number of its text to another one.</summary>
public class ScrollNumberAnim : Component
{
    public float PlayTime = 1;

    /// <summary>Steps in which a unit is counted.</summary>
    public int NumberDecimal = 1;

    /// <summary>Stand before and after the number.</summary>
    public string StrStart = "";
    public string StrExt = "";
    public bool IsUpdateText;

    /// <summary>Removes the component at the end.</summary>
    public bool IsEndDestory = true;
    public Action? PlayEnd;
    public Action<float>? StepFunc;

    /// <summary>How the number is written; null for the plain way.</summary>
    public Func<float, string>? NumberModFn;

    float SubNumber;

    public float CurNumber { get; protected set; }

    public float EndNumber { get; protected set; }

    public bool IsStart { get; protected set; }

    public void Begin(
        float startNumber,
        float endNumber,
        float time,
        string strExt,
        Action? playEnd,
        Action<float>? stepFunc,
        bool isUpdateText
    )
    {
        CurNumber = startNumber;
        StrExt = strExt;
        PlayEnd = playEnd;
        StepFunc = stepFunc;
        Run(endNumber, time, isUpdateText);
    }

    /// <summary>Counts on from the number that shows.</summary>
    public void StartPlay(float endNumber, float time) => Run(endNumber, time, true);

    protected string Written(float number) => NumberModFn?.Invoke(number) ?? number.ToString(CultureInfo.InvariantCulture);

    protected void Write(string number)
    {
        if (GetComponent<Text>() is { } text)
            text.Content = StrStart + number + StrExt;
    }

    protected void Run(float endNumber, float time, bool isUpdateText)
    {
        EndNumber = endNumber;
        PlayTime = time;
        IsUpdateText = isUpdateText;
        IsStart = true;
        // The whole distance in steps, not in units: from 0 to 5 with NumberDecimal 10 it is 50,
        // so each step adds 0.1.
        SubNumber = (endNumber - CurNumber) * NumberDecimal;
        if (SubNumber == 0)
            End();
    }

    protected override void OnUpdate()
    {
        if (!IsStart || Clock.TimeScale == 0)
            return;
        // Only whole steps are taken, and at least one per frame, so a short count ends before
        // PlayTime: 10 steps over 2 seconds at 0.02 a frame give 0.1, which becomes 1, and it is
        // over after 10 frames.
        var step = MathF.Truncate(SubNumber / PlayTime * Clock.Delta);
        if (step == 0)
            step = MathF.Sign(SubNumber);
        CurNumber += step / NumberDecimal;
        if (step > 0 ? CurNumber >= EndNumber : CurNumber <= EndNumber)
            End();
        else
            Show();
    }

    void End()
    {
        CurNumber = EndNumber;
        IsStart = false;
        Show();
        PlayEnd?.Invoke();
        // PlayEnd may have begun another count, which sets IsStart again; the component must then
        // stay.
        if (IsEndDestory && !IsStart)
            Destroy(this);
    }

    void Show()
    {
        StepFunc?.Invoke(CurNumber);
        if (IsUpdateText)
            Write(Written(CurNumber));
    }
}
