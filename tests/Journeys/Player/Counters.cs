/*
 * Compares the amounts on the screen with those of the servers. `Differences` goes through the
 * texts in front, `NameOf` tells which amount a text stands for, and each mismatch becomes a
 * sentence. The names in both tables must be keys of the booked amounts, or the lookup fails.
 */
namespace Kettlehelm.Journeys;

/// <summary>The amounts that can be read in front, in the main display or in a window's bar.</summary>
static class Counters
{
    static readonly Dictionary<string, string> ofDisplay = new()
    {
        ["Food"] = "food",
        ["Iron"] = "iron",
        ["Recruits"] = "recruits",
        ["Gem"] = "gems",
        ["Energy"] = "energy for the world",
    };

    static readonly Dictionary<ResourcesItem.ResourceType, string> ofWindows = new()
    {
        [ResourcesItem.ResourceType.Gem] = "gems",
        [ResourcesItem.ResourceType.Food] = "food",
        [ResourcesItem.ResourceType.Iron] = "iron",
        [ResourcesItem.ResourceType.Ore] = "ore",
        [ResourcesItem.ResourceType.Recruits] = "recruits",
        [ResourcesItem.ResourceType.WorldEnergy] = "energy for the world",
        [ResourcesItem.ResourceType.RaidEnergy] = "energy for raids",
        [ResourcesItem.ResourceType.TitanEnergy] = "energy for titans",
        [ResourcesItem.ResourceType.TowerEnergy] = "energy for the tower",
    };

    /// <param name="booked">What the servers have, by the names of <see cref="Stock"/>.</param>
    public static IEnumerable<string> Differences(Dictionary<string, long> booked)
    {
        foreach (var shown in new Sight().InFront)
        {
            if (shown.Drawable is not Text text || NameOf(text) is not { } name)
                continue;
            // Of an amount with a limit, such as "12/30", the part before the slash counts.
            var read = shown.Words.Split('/')[0];
            // Either the plain number or the game's shortened form is right.
            if (read != $"{booked[name]}" && read != NumHelper.ToNumberString(booked[name]))
                yield return $"The player reads {read} for {name}, the servers have {booked[name]}.";
        }
    }

    /// <summary>
    /// Within a window's bar, texts other than its value are ignored. Elsewhere the parent's name
    /// decides, provided that it sits directly below "Counters"; unknown names give null and are
    /// skipped.
    /// </summary>
    static string? NameOf(Text text)
    {
        if (text.Transform.Above<ResourcesItem>().FirstOrDefault() is { } bar)
            return bar.txtValue == text ? ofWindows[bar.Type] : null;
        return text.Transform.Parent is { Parent.Name: "Counters" } counter ? ofDisplay.GetValueOrDefault(counter.Name) : null;
    }
}
