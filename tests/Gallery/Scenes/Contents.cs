using Orvex.Engine;

namespace Kettlehelm.Gallery;

/// <summary>All scenes, to be opened by a click.</summary>
sealed class Contents : GalleryScene
{
    public override void Build(Transform canvas)
    {
        var y = 60f;
        foreach (var name in Names)
        {
            if (name == nameof(Contents))
                continue;
            var line = Add<Text>(canvas, 540, y, 960, 60);
            (line.Content, line.FontSize) = (name, 40);
            y += 70;
        }
    }
}
