namespace Orvex.UI;

/// <summary>What a view follows while it shows: events, frames and countdowns. They all end together; then it can be filled anew.</summary>
public sealed class Subscriptions : IDisposable
{
    const float CountDownStep = 0.2f;
    const float SecondsBetweenQuestions = 5;

    readonly List<Action> removals = [];

    public void Add(string name, MsgCallbackForVoid handler) => Add(name, _ => handler());

    public void Add(string name, MsgCallback handler)
    {
        var bus = NotificationManager.Instance;
        bus.Follow(name, handler);
        AtEnd(() => bus.Unfollow(name, handler));
    }

    /// <summary>For a model's own event: add the handler there, and say here how it comes off.</summary>
    public void AtEnd(Action removal) => removals.Add(removal);

    /// <summary>Brings music of its own, or silence. Afterwards what played before comes back.</summary>
    public void Music(int music)
    {
        var soundtrack = SoundManager.Instance.Soundtrack;
        soundtrack.Ask(this, music);
        AtEnd(() => soundtrack.Leave(this));
    }

    /// <summary>Lets a dot show the count of its type.</summary>
    public void ShowRedDot(int type, RedDot dot)
    {
        RedDotManager.Instance.AddPoint(type, dot);
        AtEnd(() => RedDotManager.Instance.RemovePoint(type, dot));
    }

    public void EachFrame(Action action)
    {
        var timer = RunTimer.Instance;
        var isOver = false;
        timer.OnUpdate += Run;
        AtEnd(() =>
        {
            isOver = true;
            timer.OnUpdate -= Run;
        });

        void Run()
        {
            // The frame's handlers were listed before the first of them ran.
            if (!isOver)
                action();
        }
    }

    /// <summary>Runs the action again and again, first after the interval. Neither the frame rate nor the game's speed matter.</summary>
    public void Every(float seconds, Action action)
    {
        var due = Clock.RealTime + seconds;
        EachFrame(() =>
        {
            if (Clock.RealTime < due)
                return;
            due = Clock.RealTime + seconds;
            action();
        });
    }

    /// <summary>Repeats a question for as long as the sign of waiting shows: it may have been lost with the line.</summary>
    public void AskWhile(SceneObject sign, Action question) => Every(SecondsBetweenQuestions, () =>
        {
            if (sign.ActiveInScene)
                question();
        });

    /// <summary>Runs the action once, after some game seconds.</summary>
    public void After(float seconds, Action action)
    {
        var call = EngineUtil.SetTimeOut(seconds, action);
        AtEnd(() => call?.Stop());
    }

    /// <summary>Writes a countdown now, and often enough from then on that it skips no second.</summary>
    public void CountDown(Action show)
    {
        Every(CountDownStep, show);
        show();
    }

    public void Dispose()
    {
        Action[] ending = [.. removals];
        removals.Clear();
        foreach (var remove in ending)
            remove();
    }
}
