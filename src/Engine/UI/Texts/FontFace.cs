using System.Runtime.InteropServices;
using HarfBuzzSharp;
using SkiaSharp;

namespace Orvex.Engine;

/// <summary>One face of a font file: its glyphs for drawing and its rules for shaping. Lives as long as the program.</summary>
sealed class FontFace
{
    readonly Font shaper;

    FontFace(SKTypeface typeface, Blob file, int index)
    {
        Typeface = typeface;
        shaper = new Font(new Face(file, index));
        shaper.SetFunctionsOpenType();
        shaper.SetScale(typeface.UnitsPerEm, typeface.UnitsPerEm);
        using var font = new SKFont(typeface, 1) { LinearMetrics = true };
        Ascent = -font.Metrics.Ascent;
        Descent = font.Metrics.Descent;
    }

    public SKTypeface Typeface { get; }

    /// <summary>Height above the base line for a size of 1.</summary>
    public float Ascent { get; }

    /// <summary>Depth below the base line for a size of 1.</summary>
    public float Descent { get; }

    /// <summary>Null when the bytes are no font.</summary>
    public static FontFace? FromBytes(byte[] file)
    {
        using var data = SKData.CreateCopy(file);
        if (SKTypeface.FromData(data, 0) is not { } typeface)
            return null;
        var pinned = GCHandle.Alloc(file, GCHandleType.Pinned);
        return new(typeface, new Blob(pinned.AddrOfPinnedObject(), file.Length, MemoryMode.ReadOnly), 0);
    }

    /// <param name="index">Number of the face in a collection of several.</param>
    public static FontFace? FromFile(string path, int index) =>
        SKTypeface.FromFile(path, index) is { } typeface ? new(typeface, Blob.FromFile(path), index) : null;

    public bool Has(int character) => shaper.TryGetNominalGlyph(character, out _);

    /// <summary>
    /// Replaces the buffer's characters by placed glyphs, in units of which <see cref="UnitsPerEm"/> make the font's size.
    /// </summary>
    public void Shape(HarfBuzzSharp.Buffer buffer) => shaper.Shape(buffer);

    public int UnitsPerEm => Typeface.UnitsPerEm;

    /// <summary>The face at a size, smooth at any place and scale.</summary>
    public SKFont At(float size, bool bold, bool italic) =>
        new(Typeface, size)
        {
            Edging = SKFontEdging.Antialias,
            Subpixel = true,
            LinearMetrics = true,
            Hinting = SKFontHinting.None,
            Embolden = bold && !Typeface.IsBold,
            SkewX = italic && !Typeface.IsItalic ? -0.2f : 0,
        };
}
