/*
 * Runs the art and sound steps over a tiny set of descriptions and looks at the problems that they
 * report. The constructor writes descriptions that are whole; a test then changes one piece of
 * them through the ContentFolder and runs the steps again. xUnit makes a new instance for each
 * case, so no change reaches another one.
 */
using Kettlehelm.Content.Art;
using Kettlehelm.Content.Sound;

namespace Kettlehelm.Tests;

/// <summary>Pictures and sounds are written by hand: a slip must be found where it was made.</summary>
public sealed class DescriptionTests : IDisposable
{
    readonly ContentFolder folder = new();

    public DescriptionTests()
    {
        folder.Write("art/goods.art", "box\n    solid amber 4  round 0 0 20 20 3\n");
        folder.Write("art/atlases/Item.txt", "# Items\nicon_box drawing box\n");
        folder.Write("art/backdrops/field.txt", "sky #112233 #223344 #334455 #445566 #556677\nground #112233 #223344 #334455 #445566\n");
        folder.Write("art/heroes/cast.txt", "pim\n    hair short #5A3326\n");
        folder.Write("art/figures/motions.txt", "");
        folder.Write("art/figures/figures.txt", "");
        folder.Write("sounds/effects.txt", "tick\n    bell 0 .1 C5 .5\n");
    }

    public void Dispose() => folder.Dispose();

    [Fact]
    public void Whole_descriptions_pass() => Assert.Empty(Problems());

    [Theory]
    [InlineData("art/goods.art", "amber", "umber", "No colour is called umber")]
    [InlineData("art/goods.art", "solid", "sold", "Unknown word sold")]
    [InlineData("art/atlases/Item.txt", "drawing box", "drawing bag", "No drawing is called bag")]
    [InlineData("art/atlases/Item.txt", "# Items", "icon_box drawing box", "A second sprite is called icon_box")]
    [InlineData("art/atlases/Item.txt", "drawing box", "glyph Bag", "No pictogram is called Bag")]
    [InlineData("art/backdrops/field.txt", "ground", "grund", "Unknown word grund")]
    [InlineData("art/heroes/cast.txt", "hair", "hare", "Unknown word hare")]
    [InlineData("sounds/effects.txt", "bell", "bull", "No instrument is called bull")]
    public void A_slip_is_told_with_its_line(string file, string old, string now, string message)
    {
        var line = folder.Change(file, old, now);
        // The first of two equal names is right.
        if (message.StartsWith("A second"))
            line++;

        Assert.Contains($"{file}({line}): {message}", Problems());
    }

    [Fact]
    public void An_atlas_is_painted_again_when_a_drawing_changes_that_it_uses_through_another()
    {
        // The atlas now names only crate, so it depends on goods.art solely through more.art.
        folder.Write("art/more.art", "crate\n    use box\n");
        folder.Change("art/atlases/Item.txt", "drawing box", "drawing crate");
        var before = Painted();
        folder.Change("art/goods.art", "amber", "cream");
        Assert.NotEqual(before, Painted());
        // With the old colour back, the old bytes must come back too: this shows that the
        // difference came from the colour and not from running twice.
        folder.Change("art/goods.art", "cream", "amber");
        Assert.Equal(before, Painted());

        // Each call is a run with an output folder of its own, so it can't read what an earlier
        // run left.
        byte[] Painted() => File.ReadAllBytes(Path.Combine(folder.Run(new ArtStep()).Output, "atlases", "item.pixels"));
    }

    string[] Problems() => folder.Problems(folder.Run(new ArtStep(), new SoundStep()));
}
