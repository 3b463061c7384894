/*
 * Turns one line of a drawing, already split into words, into a piece of a house. TryDraw picks
 * the block by the first word, reads its numbers and hands them to Builder, whose methods work out
 * corners in grid units. Outline projects these through Place to the screen, and the drawing
 * paints the result. Only the sides that face the viewer are made, and within a block the later
 * pieces lie over the earlier ones, so the order of the calls is part of the picture.
 */
using System.Globalization;
using SkiaSharp;
using static Kettlehelm.Art.Shapes;

namespace Kettlehelm.Art;

/// <summary>
/// The building blocks of houses. They stand on a 2:1 diagonal grid: x runs down to the right, y down to the left, z up.
/// The left face has the base colour, the right one is darker, the top lighter.
/// </summary>
public static class Blocks
{
    /// <summary>Length of one grid unit on the screen.</summary>
    const float Unit = 62;
    /// <summary>
    /// Half the width on the screen of a round block with radius 1, about 81. A true circle on this
    /// grid would reach 1.41 units to each side, so round blocks come out a little slimmer than
    /// their radius says.
    /// </summary>
    const float RoundSide = Unit * 1.3f;

    /// <summary>Draws the block that a line of a drawing asks for; false when its first word names none.</summary>
    public static bool TryDraw(Drawing drawing, string[] words, Func<string, SKColor> colour)
    {
        var blocks = new Builder(drawing);
        // Reads numbers with a point whatever the machine's culture. A missing word or one that
        // isn't a number throws instead of returning false.
        float N(int index) => float.Parse(words[index], NumberStyles.Float, CultureInfo.InvariantCulture);
        switch (words[0])
        {
            // This word and the next two draw nothing themselves. They push a transform for what
            // follows, and nothing in this class takes it back.
            case "left":
                drawing.Push(OnWall(Place(N(1), N(2), N(3)), .5f));
                return true;
            case "right":
                drawing.Push(OnWall(Place(N(1), N(2), N(3)), -.5f));
                return true;
            case "spot":
                var spot = Place(N(1), N(2), N(3));
                drawing.Push(spot.X, spot.Y);
                return true;
            case "box":
                // A point in place of the second colour leaves the top to the block, which then
                // lightens the wall's colour. The drum reads it the same way.
                blocks.Box(colour(words[1]), words[2] == "." ? null : colour(words[2]), N(3), N(4), N(5), N(6), N(7), N(8));
                return true;
            case "ground":
                blocks.Flat(colour(words[1]), N(2), N(3), N(4), N(5), N(6));
                return true;
            case "roof-x":
                blocks.RoofX(colour(words[1]), colour(words[2]), N(3), N(4), N(5), N(6), N(7), N(8), N(9));
                return true;
            case "roof-y":
                blocks.RoofY(colour(words[1]), colour(words[2]), N(3), N(4), N(5), N(6), N(7), N(8), N(9));
                return true;
            case "hip":
                blocks.Hip(colour(words[1]), N(2), N(3), N(4), N(5), N(6), N(7), N(8));
                return true;
            case "drum":
                blocks.Drum(colour(words[1]), words[2] == "." ? null : colour(words[2]), N(3), N(4), N(5), N(6), N(7));
                return true;
            case "cone":
                blocks.Cone(colour(words[1]), N(2), N(3), N(4), N(5), N(6));
                return true;
            case "dome":
                blocks.Dome(colour(words[1]), N(2), N(3), N(4), N(5), N(6));
                return true;
            case "merlons":
                // The count is cut to a whole number, so 4.9 gives four merlons.
                blocks.Merlons(colour(words[1]), N(2), N(3), N(4), N(5), N(6), (int)N(7));
                return true;
            case "post":
                var from = Place(N(2), N(3), N(4));
                var to = Place(N(5), N(6), N(7));
                // The far end is a tenth thinner than the near one, so the order of the two points
                // matters.
                drawing.Solid(Limb(from.X, from.Y, N(8), to.X, to.Y, N(8) * .9f), colour(words[1]));
                return true;
            default:
                return false;
        }
    }

    /// <summary>Where a point of the grid lies in the drawing.</summary>
    public static SKPoint Place(float x, float y, float z) => new((x - y) * Unit, (x + y) * Unit * .5f - z * Unit);

    /// <summary>
    /// Keeps verticals upright and shears horizontals along the wall: with a slant of .5, a point
    /// 10 to the right lies 5 lower. Left faces run along x and need the positive slant, right
    /// faces run along y and need the negative one.
    /// </summary>
    static SKMatrix OnWall(SKPoint place, float slant) => new(1, 0, place.X, slant, 1, place.Y, 0, 0, 1);

    readonly struct Builder(Drawing drawing)
    {
        readonly Drawing drawing = drawing;

        /// <summary>
        /// The point x, y, z is the rear corner at the foot, and the block grows from there towards
        /// the viewer. A unit cube at the origin has its left face at (-62, 31), (0, 62), (0, 0)
        /// and (-62, -31).
        /// </summary>
        public void Box(SKColor wall, SKColor? top, float x, float y, float z, float width, float depth, float height)
        {
            var right = x + width;
            var front = y + depth;
            var up = z + height;
            Face(wall, 1.4f, x, front, z, right, front, z, right, front, up, x, front, up);
            Face(wall.Darker(.30f), 1.4f, right, front, z, right, y, z, right, y, up, right, front, up);
            Face(top ?? wall.Lighter(.30f), 1.4f, x, y, up, right, y, up, right, front, up, x, front, up);
        }

        public void Flat(SKColor colour, float x, float y, float z, float width, float depth) =>
            drawing.Flat(Outline(x, y, z, x + width, y, z, x + width, y + depth, z, x, y + depth, z), colour);

        /// <summary>Gable roof whose ridge runs along x.</summary>
        public void RoofX(SKColor roof, SKColor wall, float x, float y, float z, float width, float depth, float height, float eaves)
        {
            var right = x + width;
            var front = y + depth;
            var middle = y + depth / 2;
            var top = z + height;
            // The overhang also hangs lower than the wall's top: eaves of .2 end .16 below z.
            var low = z - eaves * .8f;
            var far = right + eaves;
            // The gable is painted first, so that the roof and its boards cover its upper edges.
            Face(wall.Darker(.30f), 1.4f, right, front, z, right, y, z, right, middle, top);
            // Only the slope towards the viewer is drawn. Its ridge lies .03 above the tip of the
            // gable, which hides the seam.
            Face(
                roof.Lighter(.10f),
                2.2f,
                x - eaves,
                front + eaves,
                low,
                far,
                front + eaves,
                low,
                far,
                middle,
                top + .03f,
                x - eaves,
                middle,
                top + .03f
            );
            // The edge of the roof at the gable end, .12 thick all along: from .03 above to .09
            // below the tip of the gable.
            Face(
                roof.Darker(.30f),
                0,
                far,
                front + eaves,
                low,
                far,
                middle,
                top + .03f,
                far,
                middle,
                top - .09f,
                far,
                front + eaves,
                low - .12f
            );
            // The same edge on the rear slope, which is itself out of sight; only this strip shows
            // beyond the gable.
            Face(roof.Darker(.42f), 0, far, y - eaves, low, far, middle, top + .03f, far, middle, top - .12f, far, y - eaves, low - .12f);
        }

        /// <summary>Gable roof whose ridge runs along y.</summary>
        public void RoofY(SKColor roof, SKColor wall, float x, float y, float z, float width, float depth, float height, float eaves)
        {
            var right = x + width;
            var front = y + depth;
            var middle = x + width / 2;
            var top = z + height;
            var low = z - eaves * .8f;
            var near = front + eaves;
            // Here the gable is on the left side and keeps the wall's full colour, to match the
            // left face of a box below it.
            Face(wall, 1.4f, x, front, z, right, front, z, middle, front, top);
            Face(
                roof.Darker(.18f),
                2,
                right + eaves,
                near,
                low,
                right + eaves,
                y - eaves,
                low,
                middle,
                y - eaves,
                top + .03f,
                middle,
                near,
                top + .03f
            );
            // The two edge strips come after the slope because they lie nearer to the viewer. This
            // one runs up the left half and is the lighter of the two.
            Face(
                roof.Lighter(.18f),
                0,
                x - eaves,
                near,
                low,
                middle,
                near,
                top + .03f,
                middle,
                near,
                top - .12f,
                x - eaves,
                near,
                low - .12f
            );
            Face(
                roof.Lighter(.05f),
                0,
                right + eaves,
                near,
                low,
                middle,
                near,
                top + .03f,
                middle,
                near,
                top - .12f,
                right + eaves,
                near,
                low - .12f
            );
        }

        /// <summary>Pyramid roof.</summary>
        public void Hip(SKColor roof, float x, float y, float z, float width, float depth, float height, float eaves)
        {
            var right = x + width + eaves;
            var front = y + depth + eaves;
            var middleX = x + width / 2;
            var middleY = y + depth / 2;
            // The eaves widen the foot of the roof but don't lower it, unlike those of the gable
            // roofs. The tip stays over the middle of the walls, as the widening is the same on
            // all sides.
            Face(roof.Lighter(.12f), 2.2f, x - eaves, front, z, right, front, z, middleX, middleY, z + height);
            Face(roof.Darker(.26f), 1.6f, right, front, z, right, y - eaves, z, middleX, middleY, z + height);
        }

        public void Drum(SKColor wall, SKColor? top, float x, float y, float z, float radius, float height)
        {
            var foot = Place(x, y, z);
            var wide = radius * RoundSide;
            // Half as high as wide, as the 2:1 grid flattens every circle that lies on it.
            var flat = wide * .5f;
            var up = height * Unit;
            var side = Build(path =>
            {
                path.MoveTo(foot.X - wide, foot.Y - up);
                path.LineTo(foot.X - wide, foot.Y);
                // Angles grow clockwise on the screen, so the negative sweep runs from the left
                // end through the lowest point to the right end, which gives the rounded foot.
                path.ArcTo(new SKRect(foot.X - wide, foot.Y - flat, foot.X + wide, foot.Y + flat), 180, -180, false);
                path.LineTo(foot.X + wide, foot.Y - up);
                path.Close();
            });
            drawing.Solid(side, wall, 0, 0);
            // The shaded strip reaches beyond the drum, and Common cuts it to the outline. It
            // starts a quarter of the half-width right of the middle.
            drawing.Flat(side.Common(Rect(foot.X + wide * .25f, foot.Y - up - flat, wide, up + flat * 2.2f)), wall.Darker(.30f));
            drawing.Flat(side.Common(Rect(foot.X - wide * .82f, foot.Y - up - flat, wide * .22f, up + flat * 2.2f)), wall.Lighter(.40f));
            // Comes last because the side ends in a straight line at the top, which the oval has
            // to cover.
            drawing.Solid(Oval(foot.X, foot.Y - up, wide, flat), top ?? wall.Lighter(.30f), 0, 1.4f);
        }

        public void Cone(SKColor roof, float x, float y, float z, float radius, float height)
        {
            var foot = Place(x, y, z);
            var wide = radius * RoundSide;
            var flat = wide * .5f;
            var up = height * Unit;
            var side = Build(path =>
            {
                path.MoveTo(foot.X, foot.Y - up);
                path.LineTo(foot.X - wide, foot.Y);
                path.ArcTo(new SKRect(foot.X - wide, foot.Y - flat, foot.X + wide, foot.Y + flat), 180, -180, false);
                path.Close();
            });
            drawing.Solid(side, roof, 0, 2);
            // Larger than the cone's right part on purpose; only the left edge, from the tip to
            // just right of the middle, shows as the border of the shadow.
            var shaded = Polygon(
                foot.X,
                foot.Y - up,
                foot.X + wide * .18f,
                foot.Y + flat * 1.1f,
                foot.X + wide * 1.1f,
                foot.Y + flat,
                foot.X + wide * 1.05f,
                foot.Y - flat * .2f
            );
            drawing.Flat(side.Common(shaded), roof.Darker(.30f));
        }

        public void Dome(SKColor roof, float x, float y, float z, float radius, float rise)
        {
            var foot = Place(x, y, z);
            var wide = radius * RoundSide;
            var flat = wide * .5f;
            drawing.Solid(
                Build(path =>
                {
                    path.MoveTo(foot.X - wide, foot.Y);
                    // The rise is a share of the half-width, not a height in grid units: 1 gives a
                    // half circle, .5 a dome as flat as its foot. This arc goes over the top, and
                    // the next one closes the outline along the front of the foot.
                    path.ArcTo(new SKRect(foot.X - wide, foot.Y - wide * rise, foot.X + wide, foot.Y + wide * rise), 180, 180, false);
                    path.ArcTo(new SKRect(foot.X - wide, foot.Y - flat, foot.X + wide, foot.Y + flat), 0, 180, false);
                    path.Close();
                }),
                roof,
                wide * .22f,
                2.4f
            );
        }

        /// <summary>Battlements along the two visible edges of a wall.</summary>
        public void Merlons(SKColor wall, float x, float y, float z, float width, float depth, int count)
        {
            // Each merlon fills 55% of its share of the edge. With a width of 2 and a count of 4
            // they start at .04, .54, 1.04 and 1.54 and are .275 wide. They stand inside the
            // wall's outer edge, and a count of zero draws none.
            for (var i = 0; i < count; i++)
                Box(wall, null, x + width * i / count + .04f, y + depth - .14f, z, width / count * .55f, .14f, .16f);
            for (var i = count - 1; i >= 0; i--)
                Box(wall, null, x + width - .14f, y + depth * i / count + .04f, z, .14f, depth / count * .55f, .16f);
        }

        void Face(SKColor colour, float light, params float[] corners) => drawing.Solid(Outline(corners), colour, 0, light);

        /// <summary>
        /// Takes three numbers for each corner and gives two, so 12 numbers become a shape with
        /// four corners. Numbers left over after the last full three are dropped.
        /// </summary>
        static SKPath Outline(params float[] corners)
        {
            var points = new float[corners.Length / 3 * 2];
            for (var i = 0; i < corners.Length / 3; i++)
            {
                var point = Place(corners[i * 3], corners[i * 3 + 1], corners[i * 3 + 2]);
                points[i * 2] = point.X;
                points[i * 2 + 1] = point.Y;
            }
            return Polygon(points);
        }
    }
}
