/*
 * Opens the home screen with its shipped template, drags across it with a simulated pointer and
 * compares the map's point before and after. The same drag is repeated once the screen is hidden,
 * when it must have no effect.
 */
using System.Numerics;
using Orvex.Engine;
using Orvex.UI;

/// <summary>The home screen with its own template: its ground can be dragged.</summary>
public sealed class HomeMapTests : ShippedContentTest
{
    const int Home = ScreenType.HOME_SCREEN;

    [Fact]
    public void The_home_follows_the_mouse_while_it_is_open()
    {
        LayerManager.GetLayerContainer(LayerType.ScreenLayer)!.SceneObject.AddComponent<CanvasRaycaster>();
        ScreenManager.RegistScreen<ScreenHome>(Home, "Home/Screen_Home", "Home/Screen_Home", AlignType.Center, false, "");
        ScreenManager.ShowScreen(Home);
        Run(0.5f);
        var map = GlobalConstants.ScreenMoveCtl!;
        var before = map.Point;
        Drag(new(540, 960), new(440, 1010));
        // The drag goes 100 to the left and 50 up, and the map follows one to one.
        Assert.Equal(before + new Vector2(-100, 50), map.Point);

        ScreenManager.HideScreen(Home);
        Drag(new(540, 960), new(440, 1010));
        Assert.Equal(before + new Vector2(-100, 50), map.Point);
        ScreenManager.GetScreen(Home)!.Dispose();
    }

    static void Drag(Vector2 from, Vector2 to)
    {
        PointerInput.Press(from);
        // Time passes between press, move and release, so that they are not all handled in one
        // frame.
        Run(0.05f);
        PointerInput.Move(to);
        Run(0.2f);
        PointerInput.Release(to);
        Run();
    }
}
