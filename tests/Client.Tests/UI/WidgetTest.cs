/*
 * Gives widget tests a canvas and a pointer that share one coordinate system. The constructor
 * builds the canvas, Add places components on it, and the mouse methods move the same coordinates
 * to screen space by adding the middle. Each mouse method also steps one frame, so a test can
 * check the outcome right after the call.
 */
using System.Numerics;
using Orvex.Engine;

/// <summary>A canvas over the whole screen, with (0, 0) in its middle, and a mouse.</summary>
public abstract class WidgetTest : ClientTest
{
    protected const float Frame = 1 / 60f;

    /// <summary>
    /// Half of a 1080 by 1920 screen: canvas point (-540, 0) becomes screen point (0, 960).
    /// </summary>
    static readonly Vector2 middle = new(540, 960);

    protected readonly Transform canvas;

    protected WidgetTest()
    {
        canvas = new SceneObject("Canvas").Transform;
        canvas.SceneObject.AddComponent<Canvas>();
        canvas.SceneObject.AddComponent<CanvasRaycaster>();
        canvas.SceneObject.AddComponent<CanvasScaler>();
    }

    /// <summary>An image with a component on it, placed by its middle.</summary>
    protected T Add<T>(float width, float height, float x = 0, float y = 0, Transform? parent = null)
        where T : Component, new()
    {
        var transform = new SceneObject(typeof(T).Name, parent ?? canvas).Transform;
        transform.Size = new(width, height);
        transform.AnchoredPosition = new(x, y);
        // The image comes before the component, so T already finds a graphic on its object when it
        // is added.
        transform.SceneObject.AddComponent<Image>();
        return transform.SceneObject.AddComponent<T>();
    }

    /// <summary>The mouse goes to a place and presses there.</summary>
    protected static void Press(float x, float y, PointerButton button = PointerButton.Left)
    {
        PointerInput.Move(middle + new Vector2(x, y));
        PointerInput.Press(middle + new Vector2(x, y), button);
        EngineLoop.Step(Frame);
    }

    protected static void Move(float x, float y)
    {
        PointerInput.Move(middle + new Vector2(x, y));
        EngineLoop.Step(Frame);
    }

    protected static void Release(float x, float y, PointerButton button = PointerButton.Left)
    {
        PointerInput.Release(middle + new Vector2(x, y), button);
        EngineLoop.Step(Frame);
    }

    protected static void Click(float x = 0, float y = 0)
    {
        // Press and release take a frame each, so a click costs two frames of time.
        Press(x, y);
        Release(x, y);
    }
}
