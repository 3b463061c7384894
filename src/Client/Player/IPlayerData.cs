/// <summary>A model that holds something of the player who is signed in. It needs a static Instance, by which it is found.</summary>
public interface IPlayerData
{
    /// <summary>Forgets all of it, so that nothing reaches the next account.</summary>
    void ClearData();
}
