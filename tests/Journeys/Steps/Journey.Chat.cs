namespace Kettlehelm.Journeys;

// The chat.
public abstract partial class Journey
{
    /// <summary>Writes a line into the open chat, and waits until it has come back.</summary>
    protected void Say(string words)
    {
        Type("inputField", words);
        Tap("gameButton_Send");
        See("Write something");
        See(words);
    }
}
