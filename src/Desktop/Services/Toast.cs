/*
 * Builds a separate canvas for each text, with a ground sized to fit it, and leaves a tween to
 * fade the whole out and destroy it. A new text first destroys the one before, so two never
 * overlap.
 */
using System.Numerics;
using Orvex.Engine;
using Orvex.UI;

namespace Kettlehelm;

/// <summary>A short text above everything, whatever the game shows.</summary>
static class Toast
{
    const int AboveAll = 1000;
    const float Seconds = 2;

    static SceneObject? last;

    public static void Show(string text)
    {
        EngineObject.Destroy(last);
        var root = new SceneObject("Toast") { KeepAcrossScenes = true };
        last = root;
        var canvas = root.AddComponent<Canvas>();
        canvas.OverrideSorting = true;
        canvas.SortingOrder = AboveAll;
        root.AddComponent<FittedCanvas>();
        var ground = new SceneObject("Ground", root.Transform).AddComponent<Image>();
        ground.Color = Color.Parse("#191430E6");
        ground.Transform.AnchoredPosition = new(0, -620);
        var label = new SceneObject("Text", ground.Transform).AddComponent<Text>();
        label.Transform.Size = new(900, 80);
        label.Content = text;
        label.FontSize = 34;
        label.Color = Color.Parse("#FFF3DC");
        label.OutlineColor = Color.Parse("#191430");
        label.OutlineWidth = 8;
        // Measured only once text and font size are set. The ground adds 36 at each side and 18
        // above and below: a text of 400 by 40 gets 472 by 76.
        ground.Transform.Size = label.PreferredSize + new Vector2(72, 36);
        var group = root.AddComponent<CanvasGroup>();
        // Stands for 1.6 seconds, then fades for 0.4. The end destroys the captured root, not
        // last, which may be a newer text by then.
        Tween
            .Sequence(root)
            .AppendPause(Seconds - 0.4f)
            .Append(Tween.To(() => group.Alpha, v => group.Alpha = v, 0, 0.4f))
            .OnComplete(() => EngineObject.Destroy(root));
    }
}
