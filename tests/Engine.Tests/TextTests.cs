/*
 * Checks how text is parsed, broken into lines, shrunk and measured. Most tests make a Text with
 * New, change its properties and read Block, the layout that follows from them; line break rules
 * and RichText.Parse are also called directly. Letters become boxes of a known width, 6 at font
 * size 10, so expected widths and carets can be worked out by hand.
 */
using System.Numerics;
using Orvex.Engine;

namespace Kettlehelm.Engine.Tests;

/// <summary>No font knows the character that stands for each letter here, so every one is a box of 0.6 times the font size.</summary>
public class TextTests : EngineTest
{
    const char Box = '\u0378';

    /// <summary>
    /// Turns just the letters a to z into boxes; spaces, signs and line ends stay. Markup passed
    /// through here would lose its tag names, so tests with tags set Content themselves.
    /// </summary>
    static Text New(string letters, float width, float height = 100)
    {
        var text = new SceneObject().AddComponent<Text>();
        text.Transform.Size = new(width, height);
        text.FontSize = 10;
        text.Content = string.Concat(letters.Select(static c => c is >= 'a' and <= 'z' ? Box : c));
        return text;
    }

    /// <summary>The letters, with a bar before each new line.</summary>
    static string Lines(Text text, string letters)
    {
        var lines = new List<string>();
        for (var i = 0; i < letters.Length; i++)
        {
            var line = text.Block.CaretAt(i).Line;
            // A line number that jumps ahead leaves empty entries, which show up as doubled bars.
            while (lines.Count <= line)
                lines.Add("");
            lines[line] += letters[i];
        }
        return string.Join('|', lines);
    }

    /// <summary>
    /// Five places of 6 fill 30 exactly, so "aa bb" fits in 30 but not in 29. Spaces at a line's
    /// end may hang over the edge, as three do at width 12. A word too long for a line is cut,
    /// three letters to 20, and a question mark takes the word before it along, even across a
    /// space.
    /// </summary>
    [Theory]
    [InlineData("aa bb cc", 30, "aa bb |cc")]
    [InlineData("aa bb cc", 29, "aa |bb |cc")]
    [InlineData("aaaaaaa b", 20, "aaa|aaa|a b")]
    [InlineData("aa-bb", 24, "aa-|bb")]
    [InlineData("aa\nbb", 100, "aa\n|bb")]
    [InlineData("aa   bb", 12, "aa   |bb")]
    [InlineData("aa\r\nbb", 100, "aa\r\n|bb")]
    [InlineData("aa bb ?", 30, "aa |bb ?")]
    public void Lines_break_where_they_may(string text, float width, string lines) => Assert.Equal(lines, Lines(New(text, width), text));

    [Theory]
    [InlineData('中', '文', true)]
    [InlineData('文', '。', false)]
    [InlineData('（', '文', false)]
    [InlineData('한', '글', false)]
    [InlineData('a', '文', true)]
    [InlineData('3', ',', false)]
    public void Chinese_breaks_anywhere_but_before_its_full_stops(char before, char after, bool may) =>
        Assert.Equal(may, LineBreaks.Between(new(before), new(after)));

    [Fact]
    public void Best_fit_shrinks_only_what_has_no_room_and_rather_wraps_than_to_get_tiny()
    {
        var text = New("aaaaaa", 31, 13);
        text.BestFit = true;
        // Six letters are 36 wide. At 0.84 they take 30.24 of the 31, while 0.88 would need 31.68.
        Assert.Equal((0.84f, 1), (MathF.Round(text.Block.Scale, 2), text.Block.LineCount));
        text.Transform.Size = new(30, 60);
        text.Content = $"{Box}{Box} {Box}{Box}{Box}";
        // One row would need 36 of the 30, but there is height for two, so nothing shrinks.
        Assert.Equal((1f, 2), (text.Block.Scale, text.Block.LineCount));
        text.Transform.Size = new(20, 13);
        // A single row would have to shrink to 20/36, about 0.56; two rows keep 0.8.
        Assert.Equal((0.8f, 2), (text.Block.Scale, text.Block.LineCount));
        text.Transform.Size = new(12, 13);
        // The longest word, 18 wide, now sets the scale: 0.64 makes it 11.52, within 12.
        Assert.Equal((0.64f, 2), (MathF.Round(text.Block.Scale, 2), text.Block.LineCount));
    }

    [Fact]
    public void A_word_that_no_size_can_save_is_broken_in_the_largest()
    {
        var text = New("aaaaaaaaaaaa", 30, 40);
        text.BestFit = true;
        // One row would need 30/72, about 0.42. Instead the full size stays and the word is cut
        // into rows of 5, 5 and 2 letters.
        Assert.Equal((1f, 3), (text.Block.Scale, text.Block.LineCount));
    }

    /// <summary>Letters of 18. What shows of a cut text counts the ellipsis too, whose width depends on the machine's fonts.</summary>
    [Theory]
    [InlineData(5, 100, 40, false, 1, 1, 5)]
    [InlineData(5, 80, 40, false, 0.88f, 1, 5)]
    [InlineData(10, 96, 40, false, 0.8f, 1, 6)]
    [InlineData(10, 100, 80, true, 1, 2, 10)]
    [InlineData(20, 100, 80, true, 0.8f, 2, 12)]
    public void What_a_player_types_shrinks_as_far_as_it_can_be_read_and_then_ends_early(
        int letters,
        float width,
        float height,
        bool wrap,
        float scale,
        int lines,
        int shown
    )
    {
        var text = New(new string('a', letters), width, height);
        text.FontSize = 30;
        (text.BestFit, text.Typed, text.Wrap) = (true, true, wrap);
        // Typed text stops shrinking at 0.8, where a letter is 14.4 wide. Ten letters in 96 then
        // leave six pieces, and twenty in two rows of 100 leave twelve. Five letters in 80 need no
        // cut, since 0.88 makes them 79.2.
        Assert.Equal((scale, lines, shown), (MathF.Round(text.Block.Scale, 2), text.Block.LineCount, text.Block.Pieces.Count));
        // The count is of what was typed, not of what still shows.
        Assert.Equal(letters, text.CharacterCount);
    }

    [Fact]
    public void Nothing_is_laid_out_again_while_nothing_changes()
    {
        var text = New("aa bb", 30);
        var before = text.Block;
        text.Color = new(1, 0, 0);
        // Colour has no part in the layout, so the same Block object must come back; a new width
        // must give another.
        Assert.Same(before, text.Block);
        text.Transform.Size = new(12, 100);
        Assert.NotSame(before, text.Block);
        // The preferred width is that of the unwrapped line, five places of 6, although the box is
        // now 12 wide.
        Assert.Equal(30, text.PreferredSize.X, 3);
    }

    [Fact]
    public void The_caret_finds_its_place_and_the_place_its_letter()
    {
        var text = New("aa bb", 30);
        text.Align = TextAlign.UpperLeft;
        text.Wrap = true;
        Assert.Equal((24f, 0), text.Block.CaretAt(4));
        Assert.Equal((30f, 0), text.Block.CaretAt(5));
        // The nearest gap counts: 25 lies next to the one at 24, before the fifth character.
        Assert.Equal(4, text.Block.CharacterAt(new(25, 5)));
        Assert.Equal(5, text.Block.CharacterAt(new(200, 5)));
        text.Transform.Size = new(13, 100);
        Assert.Equal((0f, 1), text.Block.CaretAt(3));
        // Right of the first row the answer is 2, before the space. Index 3 would already put the
        // caret on the second row.
        Assert.Equal(2, text.Block.CharacterAt(new(200, 5)));
        Assert.Equal(3, text.Block.CharacterAt(new(-5, 20)));
    }

    [Theory]
    [InlineData("a<color=#FF0000>b</color>c", "a b#FF0000FF c")]
    [InlineData("<font color='#00FF00'>a</font>b", "a#00FF00FF b")]
    [InlineData("<size=20>a<size=50%>b</size></size>c", "a@20 b@10 c@10")]
    [InlineData("<b>a<i>b</b></i>c", "a* b*/ c")]
    [InlineData("a<br>b", "a\nb")]
    [InlineData("<style=x>a</style>", "a")]
    [InlineData("<3 a < b > c <color=zzz>", "<3 a < b > c <color=zzz>")]
    [InlineData("<\u200Bb>a", "<\u200Bb>a")]
    public void Tags_change_the_look_and_everything_else_is_text(string text, string looks)
    {
        var spans = new List<TextSpan>();
        // The 10 is the size outside any size tag. A percentage goes by the enclosing size, so 50%
        // within 20 gives 10.
        var plain = RichText.Parse(text, 10, [], spans);
        var start = 0;
        var found = new List<string>();
        // A span holds just its end, exclusive; its start is the end of the one before.
        foreach (var (end, style) in spans)
        {
            var size = looks.Contains('@') ? $"@{style.Size}" : "";
            found.Add($"{plain[start..end]}{style.Color}{size}{(style.Bold ? "*" : "")}{(style.Italic ? "/" : "")}");
            start = end;
        }
        // Spans are joined with a blank to show where the look changes, except where the expected
        // text starts with a bracket or holds a line break.
        Assert.Equal(looks, string.Join(looks.StartsWith('<') || looks.Contains('\n') ? "" : " ", found));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(2, 12)]
    [InlineData(3, 18)]
    [InlineData(99, 24)]
    public void Characters_that_dont_show_yet_keep_their_places(int visible, float shownWidth)
    {
        var text = New("", 100);
        text.Align = TextAlign.UpperLeft;
        text.Content = $"{Box}<color=#FF0000>{Box}{Box}</color>{Box}";
        text.VisibleCharacters = visible;
        // Hidden characters stay among the pieces in a clear colour, which is why the caret after
        // the fourth is at 24 whatever is visible.
        var shown = text.Block.Pieces.Where(static piece => piece.Style.Color != Color.Clear);
        Assert.Equal(shownWidth, shown.Sum(static piece => piece.Width), 3);
        Assert.Equal((4, 24f), (text.CharacterCount, text.Block.CaretAt(4).X));
    }

    [Fact]
    public void An_emoji_that_no_font_knows_is_one_box()
    {
        var text = New("", 100);
        // Two surrogate pairs, a variation selector and a joiner make six chars, but one piece.
        text.Content = "\U0001FC00\uFE0F\u200D\U0001FC00";
        Assert.Single(text.Block.Pieces);
    }

    [Fact]
    public void A_sprite_tag_puts_in_a_picture_as_wide_as_it_needs()
    {
        var texture = Picture.Texture("rr", "rr");
        var text = New("", 100);
        text.Sprites = [new Sprite(texture, new(0, 0, 2, 1), "smile")];
        text.Content = "<sprite name=\"smile\"><sprite name=\"frown\">";
        // The whole tag counts as one character, and the picture is twice as wide as high. The
        // unknown name below stays as plain text.
        Assert.Equal(23, text.Block.CaretAt(1).X - text.Block.CaretAt(0).X, 3);
        Assert.EndsWith("<sprite name=\"frown\">", string.Concat(text.Words));
    }
}
