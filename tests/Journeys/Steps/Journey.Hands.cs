namespace Kettlehelm.Journeys;

// What the player does with mouse and keys. All of it goes in as the window's events would.
public abstract partial class Journey
{
    const int DragFrames = 6;
    const int MostBacks = 20;
    const int MostSweeps = 40;
    const float StillGrey = 1;

    bool isFingerDown;

    /// <summary>Waits until it can be pressed, and taps it.</summary>
    protected void Tap(Target target) => Step($"tap {target}", () =>
        {
            var point = Aim(target);
            var known = OpenWindows();
            Press(point, 0);
            if (tapsTwice)
                TapAgain(point, known);
        });

    /// <summary>Taps what a second tap takes back, so that a hasty finger taps only once.</summary>
    protected void Switch(Target target) => Step($"switch {target}", () => Press(Aim(target), 0));

    /// <summary>The second tap lands wherever the first one leaves it, and so do all that follow.</summary>
    protected void DoubleTap(Target target, float pause = 0.1f, int taps = 2) => Step($"tap {target} {taps} times in a row", () =>
        {
            var point = Aim(target);
            // A line lost between the taps would leave time to see what has come under the finger.
            var losesLater = losesNextAnswer;
            losesNextAnswer = false;
            Press(point, 0);
            for (var tap = 1; tap < taps; tap++)
            {
                Frames(pause);
                Press(point, 0);
            }
            losesNextAnswer = losesLater;
        });

    protected void Hold(Target target, float seconds = 1) => Step($"hold {target}", () => Press(Aim(target), seconds));

    /// <summary>Keeps it pressed while other steps look at what that shows.</summary>
    protected void Hold(Target target, Action meanwhile)
    {
        var point = Vector2.Zero;
        Step($"hold {target}", () => Down(point = Aim(target)));
        meanwhile();
        Step("let go", () => Up(point));
    }

    /// <summary>Taps what moves as soon as it is within reach, and waits for its answer before anything has come to rest.</summary>
    protected void Catch(string what, Func<Transform?> withinReach, Func<bool> hasAnswered, float seconds) => Step($"catch {what}", () =>
        {
            Transform? caught = null;
            if (!FramesUntil(() => (caught = withinReach()) != null, seconds))
                throw new JourneyFault($"Waited {seconds} s in vain for {what}.");
            Press(caught!.OnScreen().Center, 0);
            if (!FramesUntil(hasAnswered, Patience))
                throw new JourneyFault($"No answer came from {what}.");
        });

    /// <summary>Taps whatever lies at a point, in layout pixels from the lower left corner.</summary>
    protected void TapAt(Vector2 point, int times = 1) => Step($"tap at {point:0}{(times > 1 ? $" {times} times" : "")}", () =>
        {
            for (var i = 0; i < times; i++)
                Press(point, 0);
        });

    protected void Drag(Target target, Vector2 by) => Step($"drag {target} by {by:0}", () =>
        {
            var from = PlaceOf(target);
            Pull(from, from + by);
        });

    protected void Drag(Target target, Target onto) => Step($"drag {target} onto {onto}", () => Pull(PlaceOf(target), PlaceOf(onto)));

    protected void Drag(Vector2 from, Vector2 to) => Step($"drag from {from:0} to {to:0}", () => Pull(from, to));

    /// <summary>Turns the mouse wheel over it; towards the player counts below zero.</summary>
    protected void Wheel(Target target, int notches) => Step($"turn the wheel over {target}", () =>
        {
            PointerInput.Scroll(PlaceOf(target), new(0, notches));
            Frame();
        });

    /// <summary>Drags the list or map in front until it shows well: towards it, or from end to end if its row isn't made yet.</summary>
    protected void ScrollTo(Target target) => Step($"scroll to {target}", () =>
        {
            var way = new Vector2(-1, 1);
            for (var sweeps = 0; sweeps < MostSweeps; sweeps++)
            {
                var found = target.Find();
                if (found.Exists(ShowsWell))
                    return;
                if (!found.Exists(PullIntoView) && !Sweep(way))
                    way = -way;
                Rest();
            }
            if (!Sees(target))
                throw new JourneyFault($"No scrolling brings {target} into view.");
        });

    /// <summary>Taps the field and types over what it holds.</summary>
    protected void Type(Target field, string text)
    {
        Tap(field);
        Step($"type \"{text}\"", () =>
        {
            if (KeyInput.TextField is null)
                throw new JourneyFault($"{field} takes no typing.");
            KeyInput.Press(Key.Control);
            Strike(Key.A);
            KeyInput.Release(Key.Control);
            Strike(Key.Backspace);
            KeyInput.Type(text);
        });
    }

    protected void PressKey(Key key) => Step($"press {key}", () => Strike(key));

    protected void Back() => Step($"go back from {NameOf(Whereabouts)}", () => Strike(Key.Escape));

    /// <summary>Twice within a moment, whatever moves meanwhile.</summary>
    protected void BackTwice(Action between) => Step("go back twice", () =>
        {
            Strike(Key.Escape);
            Frames(0.5f);
            between();
            Strike(Key.Escape);
        });

    /// <summary>Goes back until the home base shows and nothing pops up any more.</summary>
    protected void GoHome()
    {
        if (!FindsHome())
            throw new JourneyFault("Going back doesn't lead home.");
    }

    static bool IsLeftAlone => IsHome && !TipManager.IsAnnouncing;

    /// <summary>False when a question is in the way.</summary>
    bool FindsHome()
    {
        for (var tries = 0; tries < MostBacks; tries++)
        {
            // A pop-up comes a moment after the window before it has gone.
            if (!FramesUntil(static () => !IsLeftAlone, 0.5f))
                return true;
            Rest();
            if (!IsLeftAlone)
                Back();
        }
        return false;
    }

    Vector2 Aim(Target target)
    {
        if (Reach(target) is null && FramesUntil(() => Reach(target) is not null, Patience))
            Rest();
        if (Reach(target) is not { } point)
        {
            var reasons = target.Find().Take(3).Select(static found => $"{found.PathName()} {Hand.WhyOutOfReach(found)}");
            throw new JourneyFault($"{target} can't be tapped: {string.Join("; ", reasons.DefaultIfEmpty("it doesn't show"))}.");
        }
        // Nobody presses what has just opened under the pointer.
        FramesUntil(() => !PointerInput.IsLostTap(point, HitTest.Top(point), Clock.RealTime), Patience);
        // Whoever is in haste finds some buttons still grey, and waits for them.
        if (incident is { What: Interruption.Tap })
            FramesUntil(() => Hand.ReceiverAt(point)?.GetComponent<GameButton>() is not { IsButtonEnable: false }, StillGrey);
        // It may have gone meanwhile.
        if (Hand.ReceiverAt(point) is not { } receiver)
            return Aim(target);
        return Hand.IsDeaf(receiver) ? throw new JourneyFault($"{receiver.PathName()} is deaf: nobody listens to it.") : point;
    }

    /// <summary>A word may stand on a button and beside it too, in a window that takes taps as a whole.</summary>
    static Vector2? Reach(Target target) =>
        target
            .Find()
            .OrderBy(static found => Hand.ReceiverOf(found.SceneObject) is { } receiver && receiver.OnScreen().Height > Screen.Height / 2)
            .Select(Hand.Reach)
            .FirstOrDefault(static point => point is not null);

    protected Vector2 PlaceOf(Target target)
    {
        if (!FramesUntil(() => Sees(target), Patience))
            throw new JourneyFault($"{target} doesn't show.");
        var first = Visible(target)[0];
        return (first.Unmasked(first.OnScreen()) ?? first.OnScreen()).Center;
    }

    void Press(Vector2 point, float seconds)
    {
        Down(point);
        Frames(seconds);
        Up(point);
    }

    void Down(Vector2 point)
    {
        isFingerDown = true;
        PointerInput.Move(point);
        PointerInput.Press(point);
        Frame();
    }

    void Up(Vector2 point)
    {
        isFingerDown = false;
        PointerInput.Release(point);
        Frame();
    }

    void Strike(Key key)
    {
        KeyInput.Press(key);
        Frame();
        KeyInput.Release(key);
    }

    /// <summary>The finger rests before it lifts, so that nothing glides on.</summary>
    void Pull(Vector2 from, Vector2 to)
    {
        Down(from);
        for (var frame = 1; frame <= DragFrames; frame++)
        {
            PointerInput.Move(Vector2.Lerp(from, to, frame / (float)DragFrames));
            Frame();
        }
        Frames(0.3f);
        Up(to);
    }

    static bool ShowsWell(Transform found) =>
        found.Unmasked(found.OnScreen()) is { } left
        && left.Contains(found.OnScreen().Center)
        && (Hand.Reach(found) is not null || Hand.ReceiverOf(found.SceneObject) is null && Sees(found));

    bool PullIntoView(Transform found)
    {
        var mover = found.Above<ScrollRect>().FirstOrDefault()?.Transform
            ?? (found.IsOnMap() ? GlobalConstants.ScreenMoveCtl!.TargetTf : null);
        if (mover is null || Grip(mover) is not var (point, area))
            return false;
        Pull(point, point + Vector2.Clamp(area.Center - found.OnScreen().Center, -area.Size / 2, area.Size / 2));
        return true;
    }

    /// <summary>Pulls the largest list in front on by half its length; false at its end.</summary>
    bool Sweep(Vector2 way)
    {
        var list = Target
            .Of<ScrollRect>()
            .Find()
            .Select(static at => at.GetComponent<ScrollRect>()!)
            .Where(static list => Grip(list.Transform) is not null)
            .MaxBy(static list => list.Transform.Size.X * list.Transform.Size.Y);
        if (list is null || Grip(list.Transform) is not var (point, area))
            return false;
        var before = list.Content!.AnchoredPosition;
        Pull(point, point + area.Size / 2 * way * (list.Vertical ? Vector2.UnitY : Vector2.UnitX));
        Rest();
        return Vector2.Distance(before, list.Content.AnchoredPosition) > 1;
    }

    /// <summary>Where a list or map can be taken hold of, and what shows of it.</summary>
    static (Vector2 Point, Rect Area)? Grip(Transform mover)
    {
        if (mover.Unmasked(mover.OnScreen()) is not { } area)
            return null;
        foreach (var share in new[] { 0.5f, 0.4f, 0.6f, 0.3f, 0.7f })
        {
            var point = area.Min + area.Size * share;
            if (HitTest.Top(point) is { } hit && hit.Transform.IsBelow(mover))
                return (point, area);
        }
        return null;
    }
}
