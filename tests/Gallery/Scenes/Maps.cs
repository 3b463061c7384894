/*
 * Puts the home screen's prefab on the stage and drives its map with the game's own move
 * controller. Build copies the screen, joins the controller to the map and its two depth groups,
 * opens it, and then applies a given zoom and place or adds the settings panel. AddSettings works
 * on the controller's own moveParam object, so the fields and the map share one set of values.
 */
using Orvex.Engine;
using Orvex.UI;

namespace Kettlehelm.Gallery;

/// <summary>
/// The home's map to be dragged, flung and zoomed; "Maps tune" adds fields that change how it moves, "Maps 1 200 -300" shows a zoom and a
/// place.
/// </summary>
sealed class Maps : GalleryScene
{
    /// <summary>
    /// Field becomes the end of the input's object name and Name its caption. The names go into
    /// markup attributes, so a double quote in one would break it.
    /// </summary>
    static readonly (string Field, string Name)[] settings =
    [
        ("1", "Zoom of a finger's pixel"),
        ("2", "Speed of the zoom's way back"),
        ("3", "Fewest pixels that zoom"),
        ("4", "Speed of a drag"),
        ("4_1", "Speed of the way back"),
        ("5", "Share of a drag beyond the range"),
        ("7", "Damping of a fling"),
        ("8", "Smallest zoom"),
        ("9", "Largest zoom"),
        ("10", "Fastest fling"),
    ];

    public override void Build(Transform canvas)
    {
        if (!GameStage.Open(canvas))
            return;
        var template = AssetManager.Instance.LoadOneAssetItemWithPathAndExt<SceneObject>(
            ResourcePath.GetUITemplatePath("Home/Screen_Home"),
            ".prefab"
        )!;
        var screen = template.Copy(LayerManager.GetLayerContainer(LayerType.ScreenLayer));
        screen.Transform.Fill();
        var map = screen.Transform.Find("ScreenContainer")!;
        var camera = new ScreenMoveCtl(map, new(1.4f, 2.4f), new(-600, 600), new(-400, 350), 1.5f);
        camera.SetDepthOfField(map.Find("MiddleGroup"), map.Find("DistantGroup"));
        camera.OnOpen();
        // Takes exactly three numbers. Scale and point are set first, and UpdatePosition then
        // brings the map there.
        if (Arguments is [var zoom, var x, var y])
        {
            camera.SetScale(float.Parse(zoom));
            camera.Point = new(float.Parse(x), float.Parse(y));
            camera.UpdatePosition(false, false);
        }
        if (Arguments is ["tune"])
            AddSettings(screen, camera.moveParam);
    }

    static void AddSettings(SceneObject screen, ScreenMoveParam moveParam)
    {
        // Rows are 62 apart: the tenth input starts 24 + 9 * 62 = 582 below the top and ends at
        // 636, within the panel's 670. Another row would need a higher panel.
        var rows = settings.Select(
            static (s, i) =>
                $"""
                    <caption content="{s.Name}" anchor="top left" at="30 {-26 - i * 62}" size="430 50" align="Left" fontSize="26"/>
                    <input name="InputField_Value{s.Field}" anchor="top right" at="-26 {-24 - i * 62}" size="170 54"/>
                    """
        );
        var panel = GameContent.Sources!;
        panel.Refresh();
        panel
            .Read($"""<panel anchor="bottom left" at="20 20" size="680 670">{string.Concat(rows)}</panel>""", nameof(Maps))
            .Copy(screen.Transform);
        // Created for what its constructor does with the screen, so the panel must already be
        // copied below it.
        _ = new SetScreenMoveParam(screen, moveParam);
    }
}
