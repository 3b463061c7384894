/*
 * Draws animated figures with their names below, either the whole folder in "idle" or one figure
 * in several moves. Build chooses by the arguments: with a name it looks up that file and hands
 * over to ShowMoves, otherwise it lays out a grid itself. Both ways end in ShowOne, which scales
 * and places a figure.
 */
using Orvex.Engine;

namespace Kettlehelm.Gallery;

/// <summary>
/// All figures side by side, or one by its name in its movements: "Figures hero_tolla", "Figures hero_tolla attack".
/// </summary>
sealed class Figures : GalleryScene
{
    const string Folder = GameContent.AssetRoot + "skeleton/";
    const string Extension = ".figure";
    const int Columns = 6;

    public override void Build(Transform canvas)
    {
        if (GameContent.Sources is not { } sources)
            return;
        sources.Refresh();
        // The first word must be the file's name without folder and extension; the rest, possibly
        // none, are moves.
        if (Arguments is [var name, .. var moves])
        {
            if (sources.Find(Folder + name + Extension, typeof(FigureData)) is FigureData figure)
                ShowMoves(canvas, figure, moves);
            else
                LogHub.Error($"There is no figure '{name}'.");
            return;
        }
        var place = 0;
        foreach (
            var path in sources
                .Paths.Where(static p => p.StartsWith(Folder, StringComparison.Ordinal) && p.EndsWith(Extension, StringComparison.Ordinal))
                .Order()
        )
        {
            var figure = (FigureData)sources.Find(path, typeof(FigureData))!;
            // Six columns of 180: the figure at place 7 stands in column 1 of row 1, at (270,
            // 390).
            ShowOne(
                canvas,
                figure,
                "idle",
                Path.GetFileNameWithoutExtension(path),
                90 + place % Columns * 180,
                190 + place / Columns * 200,
                130
            );
            place++;
        }
    }

    static void ShowMoves(Transform canvas, FigureData figure, string[] moves)
    {
        // No moves given means all that the figure's data describes.
        if (moves.Length == 0)
            moves = [.. figure.Description.Moves.Select(static m => m.Name)];
        var columns = moves.Length > 1 ? 2 : 1;
        var rows = (moves.Length + columns - 1) / columns;
        // The side of a square that fits both ways. Five moves make 2 columns and 3 rows, so it is
        // the smaller of 500 and 566, which is 500; a single move gets 1000.
        var room = MathF.Min(1000f / columns, 1700f / rows);
        for (var i = 0; i < moves.Length; i++)
            ShowOne(
                canvas,
                figure,
                moves[i],
                moves[i],
                1080 * (i % columns + 0.5f) / columns,
                60 + room * (i / columns + 0.8f),
                room * 0.65f
            );
    }

    /// <summary>Places a figure by its feet.</summary>
    static void ShowOne(Transform canvas, FigureData data, string move, string title, float x, float y, float height)
    {
        var figure = Add<Figure>(canvas, x, y, 0, 0);
        figure.FirstMove = move;
        figure.Data = data;
        // Fits by height, or by 0.8 of the width for wide figures: at 200 high and 400 wide, 130 /
        // 320 gives about 0.41. The floor of 1 prevents a division by zero.
        figure.Size = height / MathF.Max(MathF.Max(data.Description.Height, data.Description.Width * 0.8f), 1);
        figure.Play(move, looping: true);
        var name = Add<Text>(canvas, x, y + 26, 180, 30);
        name.Content = title;
        name.FontSize = 20;
        name.BestFit = true;
    }
}
