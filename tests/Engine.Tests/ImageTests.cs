/*
 * Draws images, masks and materials into a small picture and compares the colours at chosen
 * points, and watches how much texture memory that takes. Tests place images with picture.Add,
 * often with textures written as rows of letters, and read the result through ColorsAt, whose
 * points count from the lower left corner, or as pixels from Draw. The last tests compare
 * TextureMemory.BytesInUse around a drawing, so they depend on when pixels are unpacked and put
 * away again.
 */
using System.Numerics;
using Orvex.Engine;

namespace Kettlehelm.Engine.Tests;

public class ImageTests : EngineTest
{
    readonly Picture picture;

    /// <summary>
    /// Created here and not at the field, since field initializers run before the base constructor,
    /// which resets the engine.
    /// </summary>
    public ImageTests() => picture = new();

    static readonly Rect whole = new(0, 0, 100, 100);

    /// <summary>
    /// The points lie clear of both the middle lines and the diagonal. Radial360 starts at the top
    /// for origin 2 and at the right for 1, so half a turn clockwise covers the right or the lower
    /// half. For Radial90 the dividing line is the diagonal: (20, 30) and (20, 90) lie above it,
    /// (80, 30) and (80, 70) below.
    /// </summary>
    [Theory]
    [InlineData(FillMethod.Horizontal, 0, true, "FF0000 000000 FF0000 000000")]
    [InlineData(FillMethod.Horizontal, 1, true, "000000 FF0000 000000 FF0000")]
    [InlineData(FillMethod.Vertical, 0, true, "FF0000 FF0000 000000 000000")]
    [InlineData(FillMethod.Vertical, 1, true, "000000 000000 FF0000 FF0000")]
    [InlineData(FillMethod.Radial360, 2, true, "000000 FF0000 000000 FF0000")]
    [InlineData(FillMethod.Radial360, 2, false, "FF0000 000000 FF0000 000000")]
    [InlineData(FillMethod.Radial360, 1, true, "FF0000 FF0000 000000 000000")]
    [InlineData(FillMethod.Radial180, 0, true, "FF0000 000000 FF0000 000000")]
    [InlineData(FillMethod.Radial90, 0, true, "FF0000 000000 FF0000 000000")]
    [InlineData(FillMethod.Radial90, 2, false, "FF0000 000000 FF0000 000000")]
    public void Half_a_fill_shows_half_the_picture(FillMethod method, int origin, bool clockwise, string corners)
    {
        var image = picture.Add<Image>(whole);
        image.Color = new(1, 0, 0);
        image.Kind = ImageKind.Filled;
        image.FillAmount = 0.5f;
        image.FillMethod = method;
        image.FillOrigin = origin;
        image.FillClockwise = clockwise;
        // Lower left, lower right, upper left, upper right; none on a diagonal.
        Assert.Equal(corners, picture.ColorsAt((20, 30), (80, 30), (20, 90), (80, 70)));
    }

    [Fact]
    public void Borders_keep_their_size()
    {
        var image = picture.Add<Image>(whole);
        // The rectangle counts from the texture's top left and cuts out a red ring with a blue
        // middle; the white cells around it must not show. The ring stays 1 wide, so x = 3 is
        // already blue. Stretched with the rest, it would be 25 wide.
        image.Sprite = new(Picture.Texture("wwwwww", "wwrrrr", "wwrbbr", "wwrbbr", "wwrrrr"), new(2, 1, 4, 4), border: new(1, 1, 1, 1));
        image.Kind = ImageKind.Sliced;
        Assert.Equal("FF0000 0000FF 0000FF FF0000", picture.ColorsAt((0, 50), (3, 50), (96, 3), (50, 99)));
    }

    [Fact]
    public void A_border_on_one_side_leaves_the_other_to_the_middle()
    {
        var image = picture.Add<Image>(whole);
        // The last border value is the top one. One row of red stays at the upper edge and the
        // blue middle fills everything down to the bottom, as there is no lower border.
        image.Sprite = new(Picture.Texture("rr", "bb", "bb"), new(0, 0, 2, 3), border: new(0, 0, 0, 1));
        image.Kind = ImageKind.Sliced;
        Assert.Equal("FF0000 0000FF 0000FF", picture.ColorsAt((50, 99), (50, 96), (50, 0)));
    }

    [Fact]
    public void What_is_too_thin_to_be_cut_shows_nothing_else_of_its_texture()
    {
        var image = picture.Add<Image>(whole);
        // The piece is one pixel high, less than its upper and lower borders together, so no
        // middle row is left to cut. The columns still keep red at the sides, and the white rows
        // next to the piece must not show.
        image.Sprite = new(Picture.Texture("wwwwww", "wrbbrw", "wwwwww"), new(1, 1, 4, 1), border: new(1, 1, 1, 1));
        image.Kind = ImageKind.Sliced;
        Assert.Equal("FF0000 0000FF 0000FF 0000FF FF0000", picture.ColorsAt((0, 50), (50, 2), (50, 50), (50, 97), (99, 50)));
    }

    [Fact]
    public void Tiles_begin_at_the_lower_left_corner_and_keep_to_the_sprites_piece()
    {
        var image = picture.Add<Image>(whole);
        // The piece is 8 wide, four red columns and then four blue. At x = 9 and 14 the second
        // tile shows its columns 1 and 6, red and blue again; the white edge of the texture stays
        // out.
        image.Sprite = new(Picture.Texture("wwwwwwwwww", "rrrrrbbbbw", "rrrrrbbbbw", "rrrrrbbbbw", "rrrrrbbbbw"), new(1, 1, 8, 4));
        image.Kind = ImageKind.Tiled;
        Assert.Equal("FF0000 0000FF FF0000 0000FF", picture.ColorsAt((1, 1), (6, 1), (9, 50), (14, 98)));
    }

    [Fact]
    public void A_turned_picture_that_reaches_over_the_screen_keeps_its_colours_in_place()
    {
        var image = picture.Add<Image>(new(-50, -50, 200, 200));
        image.Transform.Pivot = new(0.5f);
        image.Transform.AnchoredPosition = new(50);
        // A quarter turn against the clock takes the upper left red to the lower left and the
        // lower left green to the lower right. Half opacity over black halves each colour, FF to
        // 80.
        image.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.PI / 2);
        image.Sprite = Sprite.Of(Picture.Texture("rrbb", "rrbb", "ggww", "ggww"));
        image.Color = Color.White.WithAlpha(0.5f);
        // Lower left, lower right, upper right, upper left.
        Assert.Equal("800000 008000 808080 000080", picture.ColorsAt((10, 10), (90, 10), (90, 90), (10, 90)));
    }

    [Fact]
    public void A_texture_outlives_its_bundle_while_an_image_shows_it_or_will_show_it()
    {
        var texture = Picture.Texture("r");
        var template = picture.Add<Image>(whole).SceneObject;
        template.GetComponent<Image>()!.Sprite = Sprite.Of(texture);
        template.SetActive(false);
        var copy = template.Copy(picture.Root);
        EngineObject.DestroyNow(template);
        EngineObject.DestroyNow(texture);
        // The copy is inactive, so the picture is black, yet it must keep the texture for the time
        // when it is shown. Its pixels may go once the copy, its last user, is destroyed.
        Assert.Equal("000000", picture.ColorsAt((50, 50)));
        copy.SetActive(true);
        Assert.Equal("FF0000", picture.ColorsAt((50, 50)));
        var image = copy.GetComponent<Image>()!;
        EngineObject.DestroyNow(copy);
        // The variable still refers to the object; comparing a destroyed engine object with null
        // gives true.
        Assert.True(texture == null);

        // A picture that arrives after its window has gone.
        var late = Picture.Texture("r");
        // The image is destroyed already, so giving it a sprite must not make it hold the texture.
        image.Sprite = Sprite.Of(late);
        EngineObject.DestroyNow(late);
        Assert.True(late == null);
    }

    /// <summary>
    /// The red image lies over a black one, or a blue one for the additive shader, where red and
    /// blue add up to FF00FF. A _FillPhase of 0.5 is halfway from red to white, an _Alpha of 0 lets
    /// the black through, and a shader name that isn't known draws the image unchanged.
    /// </summary>
    [Theory]
    [InlineData("UI/White", "", 0, "FFFFFF")]
    [InlineData("UI/White", "_FillPhase", 0.5f, "FF8080")]
    [InlineData("UI/White", "_FillPhase", 0, "FF0000")]
    [InlineData("UI/White", "_Alpha", 0, "000000")]
    [InlineData("Particles/Additive", "", 0, "FF00FF")]
    [InlineData("UI/ImageGray", "", 0, "4C4857")]
    [InlineData("Something/Else", "", 0, "FF0000")]
    public void A_material_changes_the_colours(string shader, string value, float number, string color)
    {
        picture.Add<Image>(whole).Color = shader == "Particles/Additive" ? new(0, 0, 1) : Color.Black;
        var image = picture.Add<Image>(whole);
        image.Sprite = Sprite.Of(Picture.Texture("r"));
        image.Material = new(Shader.Named(shader));
        if (value != "")
            image.Material.SetFloat(value, number);
        Assert.Equal(color, picture.ColorsAt((50, 50)));
    }

    [Fact]
    public void Masks_cut_what_is_below_them_and_nothing_else()
    {
        var mask = picture.Add<RectMask>(new(0, 0, 50, 100));
        // The inner mask is the upper half and lies below one for the left half, so just the upper
        // left quarter remains. HitTest has to agree: the upper right is inside the image but hits
        // nothing. It takes screen positions, hence the factors of Screen.Size.
        var inner = picture.Add<RectMask>(new(0, 50, 100, 50), mask.Transform);
        picture.Add<Image>(whole, inner.Transform).Color = new(1, 0, 0);
        Assert.Equal("FF0000 000000 000000 000000", picture.ColorsAt((25, 75), (75, 75), (25, 25), (75, 25)));
        Assert.Null(HitTest.Top(Screen.Size * new Vector2(0.75f, 0.75f)));
        Assert.NotNull(HitTest.Top(Screen.Size * new Vector2(0.25f, 0.75f)));
        // Added beside the masks, not below them, and outside their area: it must appear uncut.
        picture.Add<Image>(new(75, 0, 25, 100)).Color = new(0, 1, 0);
        Assert.Equal("FF0000 00FF00", picture.ColorsAt((25, 75), (80, 25)));
    }

    [Fact]
    public void A_shaped_mask_cuts_along_its_picture()
    {
        picture.Add<Image>(whole).Color = new(0, 0, 1);
        var shape = picture.Add<Image>(whole);
        shape.Sprite = Sprite.Of(Picture.Texture("ww..", "ww..", "....", "...."));
        // With ShowsShape off the white quarter isn't drawn itself, but still limits the red child
        // to the upper left.
        shape.SceneObject.AddComponent<ShapeMask>().ShowsShape = false;
        picture.Add<Image>(whole, shape.Transform).Color = new(1, 0, 0);
        Assert.Equal("FF0000 0000FF 0000FF", picture.ColorsAt((20, 80), (80, 80), (20, 20)));
    }

    /// <summary>
    /// At 700 the picture is shown pixel for pixel and a white line stays 255. At 350 a pixel
    /// blends one white and one empty row, at 175 two of each, which gives 128. Memory follows the
    /// shown size at 4 bytes a pixel: 350 * 350 * 4 = 490000.
    /// </summary>
    [Theory]
    [InlineData(700, 255)]
    [InlineData(350, 128)]
    [InlineData(175, 128)]
    public void A_picture_takes_no_more_pixels_than_it_is_shown_with(int side, int brightness)
    {
        // Where the lines are finer than the screen, they become one grey.
        using var lines = new SkiaSharp.SKBitmap(700, 700);
        for (var y = 0; y < 700; y += 2)
            lines.Erase(SkiaSharp.SKColors.White, new(0, y, 700, y + 1));
        var before = TextureMemory.BytesInUse;
        var image = picture.Add<Image>(new(0, 0, side, side));
        image.Sprite = Sprite.Of(Texture.Decode(lines.Encode(SkiaSharp.SKEncodedImageFormat.Png, 100).ToArray())!);
        using var seen = picture.Draw();
        Assert.Equal(brightness, seen.GetPixel(50, 50).Red);
        Assert.Equal(side * side * 4, TextureMemory.BytesInUse - before);
    }

    [Fact]
    public void Of_a_picture_larger_than_the_screen_only_what_can_be_seen_is_unpacked_and_shows_no_seam()
    {
        using var pixels = new SkiaSharp.SKBitmap(2048, 2048);
        pixels.Erase(SkiaSharp.SKColors.White);
        pixels.Erase(SkiaSharp.SKColors.Red, new(1024, 0, 2048, 2048));
        var before = TextureMemory.BytesInUse;
        // Its middle, where four pieces meet, lies between two of the screen's pixels.
        var image = picture.Add<Image>(new(-949.7f, -949.7f, 2000, 2000));
        image.Sprite = Sprite.Of(Texture.Decode(pixels.Encode(SkiaSharp.SKEncodedImageFormat.Png, 100).ToArray())!);
        using var seen = picture.Draw();
        // Columns 48 and 52 lie on either side of the middle at 50.3. Going through all the rows
        // would also reveal a horizontal seam between the pieces.
        for (var y = 0; y < 100; y++)
            Assert.Equal(("#ffffffff", "#ffff0000"), (seen.GetPixel(48, y).ToString(), seen.GetPixel(52, y).ToString()));
        // Unpacked whole, 2048 * 2048 * 4 bytes would be 16 MiB, twice the upper bound.
        Assert.InRange(TextureMemory.BytesInUse - before, 1, 8 << 20);
    }

    [Fact]
    public void A_picture_that_nobody_sees_is_put_away_and_comes_back_as_it_was()
    {
        // Larger than one square of the packed pixels, with its colours in different ones.
        using var pixels = new SkiaSharp.SKBitmap(700, 700);
        pixels.Erase(SkiaSharp.SKColors.Red);
        // SkiaSharp counts rows from the top, so blue is the lowest 200 of 700 rows, the bottom 28
        // or so of the 100 shown.
        pixels.Erase(SkiaSharp.SKColors.Blue, new(0, 500, 700, 700));
        var picture = new Picture();
        var image = picture.Add<Image>(new(0, 0, 100, 100));
        image.Sprite = Sprite.Of(Texture.Decode(pixels.Encode(SkiaSharp.SKEncodedImageFormat.Png, 100).ToArray())!);
        Assert.Equal("FF0000 0000FF", picture.ColorsAt((50, 90), (50, 5)));

        image.Enabled = false;
        using var screen = new RasterScreen(100, 100);
        // The image is disabled and the loop does nothing but draw, so drawing without it is what
        // must bring the memory down to 0. Enabling it has to unpack the same pixels again.
        for (var frame = 0; frame < 2000; frame++)
            screen.Draw();
        Assert.Equal(0, TextureMemory.BytesInUse);

        image.Enabled = true;
        Assert.Equal("FF0000 0000FF", picture.ColorsAt((50, 90), (50, 5)));
    }
}
