namespace Kettlehelm.Servers.Game;

/// <summary>Something that the player has done, so many times.</summary>
readonly record struct Deeds(Deed Deed, int Parameter, int Amount)
{
    /// <summary>Whether a task with this condition counts them. One that wants the parameter 0 takes any.</summary>
    public bool CountFor(int condition, int wanted) => condition == (int)Deed && (wanted == 0 || wanted == Parameter);
}
