/*
 * Gives the path of an element's sign from its number, in two forms. Small looks up an icon name
 * and leaves place and size to the caller, while Of returns fixed outlines around the origin that
 * the caller must place; its sun is put together in code.
 */
using SkiaSharp;
using static Kettlehelm.Art.Shapes;

namespace Kettlehelm.Art;

/// <summary>The signs of the five elements. They never change with the colour.</summary>
public static class Emblems
{
    /// <summary>
    /// The index is the element number, so the order must agree with the cases in Of: 1 to 4 have
    /// outlines there, and every other number gets the sun. Small throws for a number outside 0 to
    /// 5.
    /// </summary>
    static readonly string[] pictograms = ["CircleMedium", "Fire", "Leaf", "Water", "MoonWaningCrescent", "WhiteBalanceSunny"];

    /// <summary>The small form, for clothes, shields and flags.</summary>
    public static SKPath Small(int element, float x, float y, float size) => Icon(pictograms[element], x, y, size);

    /// <summary>The form on tiles and badges, about 80 wide around the origin.</summary>
    public static SKPath Of(int element) =>
        element switch
        {
            1 => Svg(
                "M3,-40 C8,-24 30,-14 30,12 C30,30 16,40 0,40 C-17,40 -30,29 -30,11 C-30,0 -24,-8 -17,-14 C-16,-6 -12,-2 -8,-1 C-12,-16 -6,-32 3,-40Z"
                    + " M1,8 C-6,14 -11,18 -11,25 C-11,31 -6,34 0,34 C7,34 12,30 12,24 C12,16 5,13 1,8Z"
            ),
            2 => Svg("M-30,30 C-40,-4 -16,-34 32,-32 C36,10 10,36 -18,24 C-12,10 0,-4 14,-14 C-4,-8 -18,6 -26,22 L-28,36 L-36,36Z"),
            3 => Svg(
                "M-34,6 C-24,-8 -14,-8 -6,0 C2,8 10,8 18,0 C24,-6 30,-8 36,-4 L36,8 C30,4 26,6 20,12 C10,21 0,21 -9,12 C-15,6 -21,7 -26,14Z"
                    + " M-30,30 C-20,18 -12,18 -4,25 C3,31 9,31 16,25 C20,21 25,19 30,21 L26,33 C24,32 22,33 19,35 C10,42 1,42 -8,35 C-12,31 -17,32 -21,37Z"
                    + " M0,-44 C8,-34 13,-28 13,-21 C13,-14 7,-10 0,-10 C-7,-10 -13,-14 -13,-21 C-13,-28 -8,-34 0,-44Z"
            ),
            4 => Svg(
                "M6,-38 C-8,-30 -16,-18 -16,-4 C-16,14 -2,28 18,30 C10,36 2,38 -4,36 C-24,32 -37,16 -36,-4 C-35,-24 -18,-38 6,-38Z"
                    + " M22,-30 L27,-18 L39,-14 L27,-9 L22,3 L17,-9 L5,-14 L17,-18Z"
            ),
            _ => Sun(),
        };

    static SKPath Sun()
    {
        var sun = Oval(0, 0, 18, 18);
        // One ray above the disc is turned in steps of 45 degrees, from 0 to 315, which closes the
        // circle with eight. Another count needs another step.
        for (var i = 0; i < 8; i++)
            sun = sun.Join(Limb(0, -28, 5, 0, -37, 3.6f).Turned(i * 45));
        return sun;
    }
}
