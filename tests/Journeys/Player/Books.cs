namespace Kettlehelm.Journeys;

/// <summary>What the servers have written down.</summary>
/// <param name="Parts">All that is saved, by its kind and sum.</param>
/// <param name="Goods">What the player has of everything, by the names of <see cref="Stock"/>.</param>
sealed record Books(List<(string Kind, long Sum)> Parts, Dictionary<string, long> Goods)
{
    /// <summary>What has been done since then.</summary>
    /// <param name="isKnown">The player had seen what did it, so that only what it costs counts.</param>
    public IEnumerable<string> Since(Books before, bool isKnown) =>
        isKnown
            ? before.Goods.Where(old => Goods.GetValueOrDefault(old.Key) < old.Value).Select(static old => $"spends {old.Key}")
            : Parts.Except(before.Parts).Select(static part => $"changes the {part.Kind} unseen");
}
