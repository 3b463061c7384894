namespace Orvex.Engine;

/// <summary>A row of a <see cref="ListView"/>. It shows one entry after the other.</summary>
public sealed class ListItem : Component
{
    /// <summary>The entry it shows.</summary>
    public int Index { get; internal set; }

    /// <summary>Canvas units from the view's snap point to the middle of the row; positive further down the list.</summary>
    public float Distance { get; internal set; }

    internal string Template = "";
}
