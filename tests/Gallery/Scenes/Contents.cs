/*
 * Lists the names of the other scenes as a column of buttons and makes the chosen scene, without
 * arguments, when its button is clicked.
 */
using Orvex.Engine;

namespace Kettlehelm.Gallery;

/// <summary>All scenes, to be opened by a click. Escape comes back here.</summary>
sealed class Contents : GalleryScene
{
    public override void Build(Transform canvas)
    {
        var y = 90f;
        foreach (var name in Names.Where(static n => n != nameof(Contents)))
        {
            var plate = Add<Image>(canvas, 540, y, 800, 90);
            plate.Color = Color.Parse("#4E4480");
            plate.SceneObject.AddComponent<Button>().OnClick.Add(() => Show.Scene(Make(name, [])!));
            var label = Add<Text>(plate.Transform, 400, 45, 760, 80);
            label.Content = name;
            label.FontSize = 40;
            // Plates are 90 high, so a step of 110 leaves 20 between them.
            y += 110;
        }
    }
}
