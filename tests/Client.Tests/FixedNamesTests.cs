/*
 * Checks that the classes and members listed in FixedNames.txt still exist in the game's assembly.
 * Each line of the list holds a class and then its members, parted by spaces; lines that begin
 * with # are skipped. Names that are missing are collected, so a failure shows them all.
 */
using System.Reflection;
using System.Text.RegularExpressions;

/// <summary>Patches, templates and messages reach the game by name.</summary>
public sealed partial class FixedNamesTests
{
    const BindingFlags Own =
        BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly;

    [Fact]
    public void Every_name_on_the_list_is_in_the_game()
    {
        // A lookup and not a dictionary, because types that differ just in their number of type
        // parameters share one name here.
        var classes = typeof(PlayerModel).Assembly.GetTypes().ToLookup(NameOf);
        var listed = File.ReadLines(Path.GetFullPath("../../src/Patch/FixedNames.txt", NamedClasses.Folder()))
            .Where(static line => !line.StartsWith('#'))
            .Select(static line => line.Split(' '));

        // A missing class is named alone, without its members.
        var gone = listed.SelectMany(line =>
            classes.Contains(line[0])
                ? line.Skip(1).Except(classes[line[0]].SelectMany(MembersOf)).Select(member => $"{line[0]}.{member}")
                : [line[0]]
        );
        Assert.Empty(gone);
    }

    /// <summary>
    /// Reflection writes List`1 and Outer+Inner; the list leaves out the arity and uses a dot.
    /// </summary>
    static string NameOf(Type type) => Arity().Replace(type.FullName!, "").Replace('+', '.');

    /// <summary>A member may move up to a class below it.</summary>
    static IEnumerable<string> MembersOf(Type type)
    {
        // Goes up by hand, because reflection on a derived type leaves out the private members of
        // its bases.
        for (var owner = type; owner != null; owner = owner.BaseType)
            foreach (var member in owner.GetMembers(Own))
                yield return member.Name;
    }

    [GeneratedRegex(@"`\d+")]
    private static partial Regex Arity();
}
