/// <summary>How a board is set up, and where the board of the simulator departs from the played one.</summary>
public sealed record BoardOptions
{
    public required ColourWeights Colours { get; init; }

    /// <summary>
    /// The chance in per mille that a further run is forced at a combo count; null when it can't be, and then nothing is drawn.
    /// </summary>
    public required Func<int, int?> ForcedComboChance { get; init; }

    /// <summary>The weights of forcing one, two or three runs.</summary>
    public required IReadOnlyList<int> ForcedRunWeights { get; init; }

    /// <summary>The next colour that a tutorial board has laid out for a column, 0 when it is to be drawn; null on other boards.</summary>
    public Func<int, int>? PresetColour { get; init; }

    /// <summary>How often a first colour is drawn before a ready-made run is accepted, and what the cell then takes.</summary>
    public int SetupDraws { get; init; } = 1001;

    public int SetupFallback { get; init; } = 1;

    /// <summary>A free mover swaps without a run also when it is the second one.</summary>
    public bool FreeSwapEitherWay { get; init; }

    /// <summary>A decided battle stops the move after the refill instead of before the clear.</summary>
    public bool StopsAfterRefill { get; init; }
}
