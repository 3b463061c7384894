/// <summary>Something on the home map that lives while the screen is open.</summary>
public interface IHomePart
{
    /// <param name="whileOpen">Ends when the screen closes.</param>
    void OnOpen(Subscriptions whileOpen);

    void OnClose();
}
