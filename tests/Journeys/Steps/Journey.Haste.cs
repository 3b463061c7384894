namespace Kettlehelm.Journeys;

// A slow hand on quick servers, and a quick hand on slow ones.
public abstract partial class Journey
{
    /// <summary>With the presses themselves, the two clicks of the slowest hand lie 0.7 s apart.</summary>
    const float SlowestDoubleTap = 0.6f;

    /// <summary>Whoever takes longer means two taps, half a second apart.</summary>
    const float LongestSlip = 0.4f;

    const float SlowAnswer = 1;
    const string TypedOn = "7";

    bool tapsTwice;
    bool waitsForNoAnswer;

    /// <summary>
    /// The same hand taps again, up to 0.7 s later, and whatever has come under the finger meanwhile. That must pay for nothing that the
    /// player hasn't seen. The second half of a double click must spend nothing at all, nor do anything unseen, nor close a window before
    /// they have read it. If the second tap does anything else, the journey ends.
    /// </summary>
    /// <param name="known">The windows that were open before the first tap.</param>
    void TapAgain(Vector2 point, List<string> known)
    {
        var pause = (float)((steps.Count + (incident?.Seed ?? 0)) * Math.Sqrt(2) % 1) * SlowestDoubleTap;
        Frames(pause);
        if (!IsOnline)
            return;
        var (unseen, sent, before) = (OpenWindows().Except(known).ToList(), Machine.SentCount, OpenBooks());
        Down(point);
        var met = PointerInput.WentDown ? PointerInput.Touched : null;
        var (name, isKnown) = (met?.Transform.PathName(), met is not null && !unseen.Contains(met.Transform.View().PlainName()));
        // One that goes on while it is held counts up, and rightly does so twice.
        var counts = met?.GetComponent<UIButton>() is { onPress.Count: > 0 };
        Up(point);
        if (met is null || EngineLoop.QuitRequested)
            return;
        steps.Add($"(and again, on {name})");
        var isSlip = pause < LongestSlip;
        if (Machine.SentCount > sent && !counts && (isSlip || !isKnown))
            NoteFlaws(
                from deed in OpenBooks().Since(before, isKnown || !isSlip)
                // "Fight" follows "To battle" in rhythm, and is meant.
                where isSlip || !deed.StartsWith("spends energy", StringComparison.Ordinal)
                select $"The second tap on {name} {deed}."
            );
        Rest();
        if (isSlip)
            NoteFlaws(unseen.Except(OpenWindows()).Select(window => $"The second tap on {name} closes {window} unseen."));
        if (incident is not null)
            throw new EarlyEnd();
    }

    static List<string> OpenWindows() => [.. Places.OpenWindows().Select(static window => window.GetType().Name)];

    Books OpenBooks() =>
        new(
            Machine.Servers.World.Database.Read("SELECT kind, sum FROM part", static row => (row.GetString(0), row.GetInt64(1))),
            Booked(Stock.Booked)
        );

    void SlowDown(int seed)
    {
        Machine.AnswerSeconds = SlowAnswer;
        waitsForNoAnswer = seed % 2 == 1;
        tapsTwice = seed % 4 == 2;
    }

    /// <summary>The player wants to see that something goes on, or does something else at once, and that ends the journey.</summary>
    /// <param name="before">Where the player was before the step.</param>
    void AwaitSlowAnswer((int Screen, int Window) before)
    {
        if (incident is null || isInterrupting || !IsOnline)
            return;
        if (waitsForNoAnswer)
        {
            GoOnMeanwhile(incident.Seed);
            throw new EarlyEnd();
        }
        // The sign may have shown before the second tap.
        var hasSign = tapsTwice;
        for (var left = SlowAnswer; left > 0; left -= Machine.FrameSeconds)
        {
            hasSign |= Machine.IsWaiting || Whereabouts != before;
            Frame();
        }
        Frames(StillSeconds);
        if (!hasSign && Whereabouts != before)
            NoteFlaws([$"After \"{steps[^1]}\" nothing happens for a second, and then {NameOf(Whereabouts)} opens."]);
    }

    /// <summary>Types on, taps what can be tapped, or goes back, while the answer is on its way.</summary>
    void GoOnMeanwhile(int seed)
    {
        InputField? field = null;
        var typed = "";
        if (Target.Of<InputField>().Find().Find(static at => Hand.Reach(at) is not null) is { } found)
        {
            steps.Add($"(type in {found.PathName()} meanwhile)");
            Press(Hand.Reach(found)!.Value, 0);
            KeyInput.Type(TypedOn);
            Frame();
            field = found.GetComponent<InputField>()!;
            typed = field.Text;
        }
        else if (seed % 4 == 1 && new Sight().Buttons.ToList() is [_, ..] buttons)
        {
            var (button, point) = buttons[seed / 4 % buttons.Count];
            steps.Add($"(tap {button.PathName()} meanwhile)");
            Press(point, 0);
        }
        else
        {
            steps.Add($"(go back from {NameOf(Whereabouts)} meanwhile)");
            Strike(Key.Escape);
        }
        Frames(SlowAnswer + StillSeconds);
        Rest();
        // What has been sent goes, and what was typed meanwhile stays.
        if (field is { IsLive: true } && field.Text != typed && field.Text != TypedOn)
            NoteFlaws([$"The player has typed \"{typed}\" in {field.Transform.PathName()}, and an answer makes it \"{field.Text}\"."]);
    }
}
