/*
 * Builds the scene that fills the time before the first window opens: a backdrop over the whole
 * layout and a title that slowly swells and shrinks. Build reads both pictures and the font from
 * the shipped bundles, and its callers, Program and DamageNote, take an IOException from it as a
 * sign of damaged files. OnWindowOpen destroys the scene.
 */
using System.Numerics;
using Orvex.Engine;
using Orvex.UI;

namespace Kettlehelm;

/// <summary>What shows until the game itself has started: the start window's scene with its title.</summary>
static class FirstPicture
{
    public static void Build()
    {
        // Set before any text is made: DamageNote's label, for one, names no font of its own.
        FontAsset.Default = Open("fonts/inter-bold").Load<FontAsset>("assets/gameassets/fonts/inter-bold.ttf");
        var root = new SceneObject("Start").Transform;
        root.SceneObject.AddComponent<Canvas>();
        root.SceneObject.AddComponent<FittedCanvas>();
        var scene = new SceneObject("BG", root).AddComponent<Image>();
        scene.Sprite = Find("start", "backdrop");
        scene.Transform.Size = new(Screen.LayoutWidth, Screen.LayoutHeight);
        Backgrounds.Cover(scene);
        var sign = new SceneObject("Sign", root).AddComponent<Image>();
        sign.Sprite = Find("title", "title");
        sign.SetNativeSize();
        // Where the start window shows it too.
        sign.Transform.AnchorMin = sign.Transform.AnchorMax = new(0.5f, 1);
        // Counted from the top centre, so 280 units below the edge.
        sign.Transform.AnchoredPosition = new(0, -280);
        Tween
            .To(() => sign.Transform.LocalScale, v => sign.Transform.LocalScale = v, new Vector3(1.03f), 1.6f, sign)
            .SetEase(Ease.InOutSine)
            .SetLoops(-1, backAndForth: true);
        NotificationManager.Instance.Add(ApplicationCMD.OnWindowOpen, _ => EngineObject.Destroy(root.SceneObject));
    }

    /// <summary>
    /// Null if the atlas doesn't load or lacks the picture.
    /// </summary>
    static Sprite? Find(string atlas, string name) =>
        Open("atlas/" + atlas).Load<SpriteAtlas>($"assets/gameassets/atlas/{atlas}.atlas")?.Find(name);

    static AssetBundle Open(string name) =>
        AssetBundle.Open(Path.Combine(Folders.Shipped, "gameassets/android/assetbundles/assets/gameassets", name + ".bundle"));
}
