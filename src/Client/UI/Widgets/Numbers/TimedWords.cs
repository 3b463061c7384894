/// <summary>Keeps words about a time true while they show.</summary>
public sealed class TimedWords : Follower
{
    const float Minute = 60;

    Func<string>? words;

    /// <param name="words">Read anew each minute.</param>
    public static void Show(Text label, Func<string> words)
    {
        var timed = label.GetComponent<TimedWords>() ?? label.SceneObject.AddComponent<TimedWords>();
        timed.words = words;
        timed.Refresh();
    }

    protected override void Follow(Subscriptions whileShown)
    {
        Refresh();
        whileShown.Every(Minute, Refresh);
    }

    void Refresh()
    {
        if (words != null)
            GetComponent<Text>()!.Content = words();
    }
}
