using System.Numerics;
using Orvex.Engine;

namespace Kettlehelm;

/// <summary>What shows until the game itself has started: the title on a sign.</summary>
static class FirstPicture
{
    public static void Build()
    {
        var root = new SceneObject("Start").Transform;
        root.SceneObject.AddComponent<Canvas>();
        root.SceneObject.AddComponent<CanvasScaler>();
        Area("Night", root, "#1E1838").Fill();
        var sign = Area("Sign", root, "#4E4480");
        sign.Size = new(820, 240);
        var title = new SceneObject("Title", sign).AddComponent<Text>();
        title.Transform.Fill();
        (title.Content, title.FontSize, title.Color) = ("Kettlehelm", 118, Color.Parse("#FFF3DC"));
        (title.OutlineColor, title.OutlineWidth) = (Color.Parse("#191430"), 8);
        Tween.To(() => sign.LocalScale, v => sign.LocalScale = v, new Vector3(1.03f), 1.6f, sign)
            .SetEase(Ease.InOutSine).SetLoops(-1, backAndForth: true);
    }

    static Transform Area(string name, Transform parent, string color)
    {
        var image = new SceneObject(name, parent).AddComponent<Image>();
        image.Color = Color.Parse(color);
        return image.Transform;
    }
}
