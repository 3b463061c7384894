namespace Kettlehelm.Journeys;

// A second person at the same machine, with a game of their own. Every frame that one of them plays, the other's game plays too.
public abstract partial class Journey
{
    FirstMachine FirstMachine => Machine as FirstMachine ?? throw new JourneyFault("The friend has no friend of their own.");

    /// <summary>Starts the game a second time, as a new player who gets the same first commands.</summary>
    protected void StartFriend()
    {
        FirstMachine.Invite(GetType(), Path.Combine(Album.Name, "friend"));
        Friend(ComeBack);
    }

    /// <summary>
    /// The friend does these steps in their own game. It knows the numbers and texts among the journey's variables, and can't change them.
    /// </summary>
    protected void Friend(Action steps) => HandOver<object>(steps);

    /// <summary>The same, and brings back a number, a text or a tuple of them.</summary>
    protected T Friend<T>(Func<T> steps) => HandOver<T>(steps);

    /// <summary>The friend's side of a journey, from its beginning to its end.</summary>
    internal void Accompany(Machine second, string name, Action serve)
    {
        (machine, album) = (second, new Album(name));
        serve();
        album.Close(steps);
    }

    internal object? Run(Errand errand)
    {
        try
        {
            return errand.RunFor(this);
        }
        catch (Exception e)
        {
            throw new JourneyFault($"The friend: {Tell(e)}\nThe first player:");
        }
    }

    T HandOver<T>(Delegate errand)
    {
        var friend = FirstMachine.Friend ?? throw new JourneyFault("A friend comes with StartFriend().");
        steps.Add("the friend's turn");
        var result = friend.Ask<T>(nameof(SecondMachine.Play), Errand.Of(errand));
        Machine.AwaitTraffic();
        Frames((float)Machine.AnswerSeconds);
        FailOnErrors();
        return result;
    }

    /// <summary>The friend's game ends with the same checks as the first.</summary>
    void SeeFriendOff()
    {
        if (machine is not FirstMachine { Friend: not null })
            return;
        var seen = Friend(() =>
        {
            Leave();
            FailOnErrors();
            return TakeFlaws();
        });
        if (seen.Length > 0)
            flaws.Add("The friend: " + seen);
    }
}
