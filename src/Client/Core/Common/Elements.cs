/// <summary>The five elements, which the tables call relations and count from 1.</summary>
public static class Elements
{
    public const int Count = 5;

    /// <summary>As it stands in the names of effects.</summary>
    public static string ColourOf(int relation) =>
        relation switch
        {
            1 => "red",
            2 => "green",
            3 => "blue",
            4 => "purple",
            _ => "gold",
        };
}
