/*
 * Shows the effects whose paths match a word in a grid and replays each without end. Build finds
 * the assets and gives each its own Player, whose routine copies the effect, plays it, waits and
 * destroys the copy.
 */
using System.Collections;
using System.Numerics;
using Orvex.Engine;

namespace Kettlehelm.Gallery;

/// <summary>
/// The effects of battles and windows, again and again. A word behind the name picks those that have it, a number makes them larger:
/// "Effects summon", "Effects bg_light 120".
/// </summary>
sealed class Effects : GalleryScene
{
    const int Columns = 4;

    public override void Build(Transform canvas)
    {
        if (GameContent.Sources is not { } sources)
            return;
        // There is no slash at the end, so this is a prefix that also matches longer folder names.
        var folder = GameContent.AssetRoot + "effectfor";
        var wanted = Arguments is [var word, ..] ? word : "effect_skill_";
        sources.Refresh();
        var names = sources
            .Paths.Where(path => path.StartsWith(folder, StringComparison.Ordinal) && path.Contains(wanted, StringComparison.Ordinal))
            .Order()
            .ToList();
        for (var i = 0; i < names.Count; i++)
        {
            // Fills row by row: number 5 is in column 1 of row 1, at (405, 430).
            var (x, y) = (140 + i % Columns * 265, 160 + i / Columns * 270);
            if (sources.Find(names[i], typeof(SceneObject)) is SceneObject effect)
                Add<Player>(canvas, x, y, 0, 0).Play(effect, Arguments is [_, var times] ? float.Parse(times) : 1);
        }
    }

    sealed class Player : Component
    {
        public void Play(SceneObject effect, float scale) => StartRoutine(Repeat(effect, scale));

        IEnumerator Repeat(SceneObject effect, float scale)
        {
            while (true)
            {
                // A new copy for each round starts the effect afresh; one without a ClipPlayer is
                // still shown.
                var shown = effect.Copy(Transform);
                shown.Transform.LocalScale = new(scale);
                shown.GetComponent<ClipPlayer>()?.Play(effect.Name);
                yield return Wait.Seconds(1.6f);
                Destroy(shown);
            }
        }
    }
}
