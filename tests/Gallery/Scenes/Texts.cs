/*
 * Sets out samples of text on fixed places to be judged by eye: outline and shadow, scripts, tags,
 * wrapping, shrinking, alignment, spacing, rotation and size. Line makes a text with common
 * defaults and returns it, so that Build can change single properties afterwards. Frame tints the
 * same rectangle, which shows where a text leaves its box.
 */
using System.Numerics;
using Orvex.Engine;

namespace Kettlehelm.Gallery;

/// <summary>Every way to set a text.</summary>
sealed class Texts : GalleryScene
{
    static readonly Color ink = Color.Parse("#191430");
    static readonly Color cream = Color.Parse("#FFF3DC");

    public override void Build(Transform canvas)
    {
        var combo = Line(canvas, 310, 130, 580, 130, "COMBO ×4", 92);
        combo.TopColor = Color.Parse("#FFF0B8");
        combo.BottomColor = Color.Parse("#FFA83C");
        combo.ExtraWeight = 0.05f;
        combo.OutlineColor = ink;
        combo.OutlineWidth = 8;
        combo.ShadowColor = ink;
        combo.ShadowOffset = new(0, -6);
        var damage = Line(canvas, 820, 130, 300, 130, "2910", 86);
        damage.Color = Color.Parse("#37F5E8");
        damage.ExtraWeight = 0.05f;
        damage.OutlineColor = Color.Parse("#4A1020");
        damage.OutlineWidth = 7;
        damage.ShadowColor = Color.Parse("#4A1020");
        damage.ShadowOffset = new(0, -5);
        // Reads the colour back to change its alpha, so it has to follow the line that sets the
        // colour.
        damage.Color = damage.Color.WithAlpha(0.7f);

        // Pairs such as AV and To show kerning, and "fi" shows whether a ligature is formed.
        Line(canvas, 540, 250, 960, 60, "The quick brown fox jumps over 13 lazy dogs. AVAToLe fi", 34);
        Line(canvas, 540, 310, 960, 50, "Быстрая лиса · Γρήγορη αλεπού · Zażółć gęślą jaźń · Größe", 30, "Inter-Medium");
        // U+E123 lies in the private use area, where Unicode defines no character, so it shows
        // what happens to a glyph the fonts may lack.
        Line(canvas, 540, 370, 960, 50, "快速的棕色狐狸 すばやい茶色の狐 빠른 갈색 여우 \uE123", 30, "Inter-Medium");
        // The last two "<" open no tag and should appear as plain characters.
        Line(
            canvas,
            540,
            430,
            960,
            60,
            "<color=#ADFF31>+12</color> attack, <b>bold</b>, <i>italic</i>, <size=44>large</size>, <color=red>red</color>, 3 < 4 <3",
            30,
            "Inter-Medium"
        );

        var wrapped = Line(
            canvas,
            280,
            600,
            460,
            220,
            "The forge is still at work. Finish it at once? A text that is too long for its line goes on in the next one, and the-last-word-is-split-where-it-must.",
            30,
            "Inter-Medium"
        );
        wrapped.Align = TextAlign.UpperLeft;
        Frame(canvas, 280, 600, 460, 220);
        var chinese = Line(
            canvas,
            800,
            600,
            460,
            220,
            "铁匠铺仍在工作。要立刻完成吗？“太长的文字”会在下一行继续，标点不会出现在行首。",
            30,
            "Inter-Medium"
        );
        chinese.Align = TextAlign.LowerRight;
        Frame(canvas, 800, 600, 460, 220);

        var y = 790f;
        foreach (
            var text in new[] { "Finish", "Sofort fertigstellen", "Natychmiast zakończ budowę", "Finalizar inmediatamente la construcción" }
        )
        {
            // The four labels grow longer while the box stays 360 by 90, so BestFit has more to do
            // in each row.
            Line(canvas, 280, y, 360, 90, text, 38).BestFit = true;
            Frame(canvas, 280, y, 360, 90);
            y += 110;
        }
        var aligns = Enum.GetValues<TextAlign>();
        for (var i = 0; i < aligns.Length; i++)
        {
            // Three columns, with the row from integer division: i = 4 gives x = 800 and top =
            // 900. A new TextAlign value gets a place of its own.
            var x = 640 + i % 3 * 160;
            var top = 790 + i / 3 * 110;
            Line(canvas, x, top, 140, 90, "Agx", 30).Align = aligns[i];
            Frame(canvas, x, top, 140, 90);
        }
        var tight = Line(canvas, 280, 1330, 460, 200, "Lines that stand\ncloser together\nthan usual", 40);
        tight.LineSpacing = -20;
        var turned = Line(canvas, 800, 1330, 460, 200, "Turned", 70);
        turned.Transform.LocalAngles = new(0, 0, 12);
        turned.OutlineColor = ink;
        turned.OutlineWidth = 6;
        // Sizes go from 14 to 42 in steps of 4. Line takes the middle of the box, hence left +
        // size * 2 for a width of size * 4: the first spans 60 to 116, the second starts at 116,
        // and the last ends at 956.
        for (var (i, size, left) = (0, 14f, 60f); i < 8; i++, size += 4)
        {
            Line(canvas, left + size * 2, 1500, size * 4, 60, $"{size}px", size);
            left += size * 4;
        }
    }

    /// <summary>
    /// Takes the middle of the box as x, as Frame does, so equal numbers cover the same rectangle.
    /// </summary>
    static Text Line(Transform canvas, float x, float y, float width, float height, string content, float size, string font = "Inter-Bold")
    {
        var text = Add<Text>(canvas, x, y, width, height);
        text.Content = content;
        text.FontSize = size;
        text.Color = cream;
        text.Font = GameContent.Font(font);
        return text;
    }

    static void Frame(Transform canvas, float x, float y, float width, float height)
    {
        var frame = Add<Image>(canvas, x, y, width, height);
        frame.Color = new Color(1, 1, 1, 0.06f);
    }
}
