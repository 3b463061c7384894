/// <summary>
/// The newest of something that the player has been told of: a level, a raid. It is kept outside the run of the game, so whoever leaves
/// before they are told hears of it when they come back.
/// </summary>
public sealed class ToldMark(string name)
{
    /// <summary>Whatever is newer is news.</summary>
    public int Newest
    {
        get => SettingsStore.GetInt(Key, int.MaxValue);
        set => SettingsStore.SetInt(Key, value);
    }

    string Key => $"{name}Told_{PlayerModel.Instance.ID}";

    /// <summary>At each login. Who comes to this machine for the first time has heard all that there is.</summary>
    /// <param name="newest">What there is now. It may be less than before, and then the next is news again.</param>
    public void Begin(int newest) => Newest = Math.Min(Newest, newest);
}
