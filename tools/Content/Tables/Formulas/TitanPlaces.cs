using System.Drawing;
using System.Numerics;

namespace Kettlehelm.Content.Tables.Formulas;

/// <summary>A titan appears at one of the places nearest to the player's chapter. None may lie on a sign and take its clicks.</summary>
public sealed class TitanPlaces : IFormula
{
    const int FirstMap = 1;
    const int ForAChapter = 2;

    // Around their middles, as the templates Screen_WorldMap and map-chapter draw them.
    static readonly RectangleF Titan = RectangleF.FromLTRB(-120, -135, 120, 165);
    static readonly RectangleF[] Sign = [RectangleF.FromLTRB(-200, -175, 182, -20), RectangleF.FromLTRB(-170, -20, 178, 165)];

    public void Fill(TableSet tables)
    {
        var places = tables["AllianceBossPos"].Rows;
        foreach (var chapter in tables["ChapterList"].Rows.Where(chapter => chapter.Int("isFormal") == FirstMap))
        {
            var sign = new Vector2(chapter.Int("mapPosX"), chapter.Int("mapPosY"));
            if (places.FirstOrDefault(place => Sign.Any(part => Meet(part, sign, Titan, PointOf(place)))) is { } bad)
                throw bad.Wrong($"a titan would stand on the sign of chapter {chapter.Key}");
            tables["AllianceBossIndex"].Add(chapter.Key, chapter)["posGroup"] = places
                .OrderBy(place => Vector2.Distance(sign, PointOf(place)))
                .Take(ForAChapter)
                .Select(place => place.Key)
                .ToArray();
        }
    }

    static Vector2 PointOf(Row place) => new(place.Int("posX"), place.Int("posY"));

    static bool Meet(RectangleF first, Vector2 firstAt, RectangleF second, Vector2 secondAt)
    {
        first.Offset(new(firstAt - secondAt));
        return first.IntersectsWith(second);
    }
}
