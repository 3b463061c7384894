using System.Numerics;
using Orvex.Engine;

namespace Kettlehelm;

/// <summary>What shows until the game itself has started: the title on its sign.</summary>
static class FirstPicture
{
    public static void Build()
    {
        FontAsset.Default = Open("fonts/inter-bold").Load<FontAsset>("assets/gameassets/fonts/inter-bold.ttf");
        var parts = Open("atlas/ui").Load<SpriteAtlas>("assets/gameassets/atlas/ui.atlas");
        var root = new SceneObject("Start").Transform;
        root.SceneObject.AddComponent<Canvas>();
        root.SceneObject.AddComponent<CanvasScaler>();
        var night = new SceneObject("Night", root).AddComponent<Image>();
        night.Color = Color.Parse("#1E1838");
        night.Transform.Fill();
        var sign = new SceneObject("Sign", root).AddComponent<Image>();
        (sign.Sprite, sign.Kind, sign.Transform.Size) = (parts?.Find("board-amber"), ImageKind.Sliced, new(900, 280));
        var title = new SceneObject("Title", sign.Transform).AddComponent<Text>();
        title.Transform.Fill();
        (title.Content, title.FontSize, title.ExtraWeight) = ("KETTLEHELM", 118, 0.05f);
        (title.TopColor, title.BottomColor) = (Color.White, Color.Parse("#FFDF9A"));
        (title.OutlineColor, title.OutlineWidth) = (Color.Parse("#571430"), 10);
        (title.ShadowColor, title.ShadowOffset) = (Color.Parse("#571430"), new(0, -8));
        Tween.To(() => sign.Transform.LocalScale, v => sign.Transform.LocalScale = v, new Vector3(1.03f), 1.6f, sign)
            .SetEase(Ease.InOutSine).SetLoops(-1, backAndForth: true);
    }

    static AssetBundle Open(string name) =>
        AssetBundle.Open(Path.Combine(Folders.Shipped, "gameassets/android/assetbundles/assets/gameassets", name + ".bundle"));
}
