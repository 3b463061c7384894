using System.Collections;

/// <summary>The board of one battle. Whatever waits on the board belongs to it and ends with it.</summary>
public sealed class BoardSession(BoardOptions options, IBoardHost battle, bool atOnce)
{
    readonly List<Routine> running = [];

    public IBoardHost Battle { get; } = battle;

    public BoardRules Rules { get; } = new(options, new BattleDraws(), battle);

    /// <summary>Nothing waits: a move with all that follows has ended when the call that made it returns.</summary>
    public bool AtOnce { get; } = atOnce;

    /// <summary>Runs a routine by the engine's frames, or to its end if nothing waits.</summary>
    public void Play(IEnumerator steps)
    {
        if (AtOnce)
        {
            PlayToEnd(steps);
            return;
        }

        running.RemoveAll(static routine => routine.IsDone);
        running.Add(PersistentRootScript.Instance!.StartRoutine(steps));
    }

    public void After(float seconds, Action action)
    {
        Play(Call());

        IEnumerator Call()
        {
            yield return Wait.Seconds(seconds);
            action();
        }
    }

    public void Close()
    {
        foreach (var routine in running)
            routine.Stop();

        running.Clear();
    }

    static void PlayToEnd(IEnumerator steps)
    {
        while (steps.MoveNext())
        {
            if (steps.Current is IEnumerator inner)
                PlayToEnd(inner);
        }
    }
}
