/*
 * Renders a figure's movements through the engine itself and saves them as a PNG. Write makes
 * engine sprites from the atlas, sets up a canvas on a raster screen and places one frozen figure
 * for each move and moment. A single engine step then prepares the scene for drawing. The screen
 * has to exist before the canvas, which takes its size from it.
 */
using System.Numerics;
using Kettlehelm.Art;
using Orvex.Engine;
using SkiaSharp;

namespace Kettlehelm.Content.Art;

/// <summary>Shows jointed figures as the game plays them: a line for each movement, moments from left to right.</summary>
static class FigureSheet
{
    const int Moments = 7;
    const int Side = 300;

    public static void Write(string file, FigureDescription description, Atlas atlas)
    {
        using var parts = atlas.Picture();
        var picture = new Texture(SKImage.FromBitmap(parts));
        var sprites = atlas
            .Places()
            .ToDictionary(
                place => place.Name,
                place => new Orvex.Engine.Sprite(
                    picture,
                    new(place.Area.Left, place.Area.Top, place.Area.Width, place.Area.Height),
                    place.Name
                )
                {
                    Density = place.Sprite.Density,
                    Pivot = new Vector2(place.Sprite.Pivot.X, place.Sprite.Pivot.Y),
                }
            );
        var data = new FigureData(description, sprites.GetValueOrDefault);
        // Moves with the same length and number of tracks count as one, and the first of them gets
        // the row.
        var moves = description.Moves.DistinctBy(move => (move.Length, move.Tracks.Length)).ToArray();

        using var screen = new RasterScreen(Moments * Side, moves.Length * Side);
        var canvas = new SceneObject("canvas").Transform;
        canvas.SceneObject.AddComponent<Canvas>();
        canvas.Size = Screen.Size;
        canvas.SceneObject.AddComponent<Image>().Color = new Color(.42f, .37f, .57f);
        var (width, height) = (Screen.Width / Moments, Screen.Height / moves.Length);
        for (var row = 0; row < moves.Length; row++)
        {
            for (var column = 0; column < Moments; column++)
            {
                var figure = new SceneObject("figure", canvas).AddComponent<Figure>();
                // Positions count from the middle of the canvas with y upwards. With two rows of
                // 300, the first figure stands at (-900, 30), nine tenths down its cell.
                figure.Transform.AnchoredPosition = new(
                    (column + .5f) * width - Screen.Width / 2,
                    Screen.Height / 2 - (row + .9f) * height
                );
                // The longer side of the figure fills 72 percent of the cell, 216 of 300.
                figure.Size = Math.Min(width, height) * .72f / Math.Max(description.Width, description.Height);
                figure.Data = data;
                figure.Frozen = true;
                // Dividing by one less than the number of columns makes the first show the start
                // and the last the very end; column 3 is halfway.
                figure.Play(moves[row].Name, from: moves[row].Length * column / (Moments - 1));
            }
        }
        // A step of no time updates the scene without moving the poses on.
        EngineLoop.Step(0);
        screen.Draw();
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, screen.ToPng());
        // Otherwise this canvas would still be in the scene when the next sheet is drawn.
        EngineObject.DestroyNow(canvas.SceneObject);
    }
}
