using System.Text.RegularExpressions;

namespace Kettlehelm.Journeys;

/// <summary>
/// Something on the screen. A string means the words that a player reads (in English, whatever the run's language; or their key), the
/// name of an object, or names on the way to it: "Window_Shop/GameButton_Close". Of several the first counts, in reading order.
/// </summary>
public sealed partial class Target
{
    readonly string description;
    readonly Func<IEnumerable<Transform>> find;

    Target(string description, Func<IEnumerable<Transform>> find)
    {
        this.description = description;
        this.find = find;
    }

    /// <summary>Whether words that were read are the ones it means.</summary>
    internal Func<string, bool> Fits { get; private init; } = static _ => false;

    public static implicit operator Target(string name) =>
        new($"\"{name}\"", () => [.. Reading(IsWording(name)), .. Named(name)]) { Fits = read => IsWording(name)(read) };

    public static implicit operator Target(SceneObject obj) =>
        new(obj.Transform.PathName(), () => obj.ActiveInScene ? [obj.Transform] : []);

    public static implicit operator Target(Component component) => component.SceneObject;

    /// <summary>The objects with such a component: a building, a card, a row.</summary>
    public static Target Of<T>(Func<T, bool>? which = null)
        where T : class =>
        new($"a {typeof(T).Name}", () =>
            InReadingOrder(Objects().Where(at => at.GetComponent<T>() is { } found && which?.Invoke(found) != false))
        );

    /// <summary>A text that has these words in it.</summary>
    public static Target Containing(string words)
    {
        return new($"\"…{words}…\"", () => Reading(HasThem)) { Fits = HasThem };

        bool HasThem(string read) => read.Contains(Shown.OneLine(words), StringComparison.Ordinal);
    }

    /// <summary>The one that is in the same row or card as the other: has the nearest object above it in common.</summary>
    public Target Near(Target other) => new($"{this} near {other}", () =>
        {
            var own = Find();
            var above = own.SelectMany(Places.Lineage).ToHashSet();
            var common = other
                .Find()
                .Select(anchor => anchor.Lineage().FirstOrDefault(above.Contains))
                .OfType<Transform>()
                .MaxBy(static at => at.Lineage().Count());
            return common is null ? [] : own.Where(found => found.Lineage().Contains(common));
        });

    /// <summary>One of several, counted from 1 in reading order.</summary>
    public Target Number(int number) => new($"{this} number {number}", () => Find().Skip(number - 1).Take(1));

    public override string ToString() => description;

    /// <summary>All that are switched on, whether they can be seen or not.</summary>
    internal List<Transform> Find() => [.. find().Distinct()];

    static Func<string, bool> IsWording(string name)
    {
        var keys = (ConfKey.array ?? [])
            .Where(row => row.sn == name || row.English == name || IsInCapitals(row.English))
            .Select(static row => row.sn);
        var patterns = keys.Select(static key => TextOf(key))
            .SelectMany(text => name.Any(char.IsLower) ? [text] : new[] { text, text.ToUpperInvariant() })
            .Select(PatternOf)
            .ToList();
        var words = Shown.OneLine(name);
        return read => read == words || patterns.Exists(pattern => pattern.IsMatch(read));

        bool IsInCapitals(string? english) => name.Equals(english, StringComparison.OrdinalIgnoreCase) && !name.Any(char.IsLower);
    }

    static Regex PatternOf(string text) =>
        new($"^{string.Join(".*", Placeholder().Split(Shown.OneLine(Tag().Replace(text, ""))).Select(Regex.Escape))}$");

    static IEnumerable<Transform> Reading(Func<string, bool> fits) =>
        InReadingOrder(Sight.Drawn().Where(shown => shown.Drawable is Text && fits(shown.Words)).Select(static shown => shown.Transform));

    static IEnumerable<Transform> Named(string path)
    {
        var names = path.Split('/');
        return InReadingOrder(Objects().Where(at => at.PlainName() == names[^1] && LeadsThrough(at, names)));
    }

    static bool LeadsThrough(Transform transform, string[] names) =>
        transform.Lineage().Aggregate(names.Length, (left, at) => left > 0 && at.PlainName() == names[left - 1] ? left - 1 : left) == 0;

    static List<Transform> Objects() => [.. Scene.Roots.SelectMany(static root => root.SceneObject.GetComponentsBelow<Transform>())];

    static IEnumerable<Transform> InReadingOrder(IEnumerable<Transform> all) =>
        all.Where(static at => at.SceneObject.ActiveInScene)
            .OrderByDescending(static at => MathF.Round(at.OnScreen().Center.Y))
            .ThenBy(static at => at.OnScreen().Center.X);

    [GeneratedRegex(@"\{\d[^}]*\}")]
    internal static partial Regex Placeholder();

    [GeneratedRegex("<[^>]+>")]
    private static partial Regex Tag();
}
