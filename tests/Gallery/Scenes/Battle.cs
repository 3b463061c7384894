using System.Globalization;
using Orvex.Engine;
using Orvex.UI;

namespace Kettlehelm.Gallery;

/// <summary>
/// A battle without servers, between whoever chance brings together. "Battle 3 17 auto": its type, a seed, and whether it plays by itself.
/// </summary>
sealed class Battle : GalleryScene
{
    public override void Build(Transform canvas)
    {
        if (!GameStage.Open(canvas))
            return;
        var numbers = Arguments
            .Where(static text => text.All(char.IsAsciiDigit))
            .Select(static text => int.Parse(text, CultureInfo.InvariantCulture));
        var type = numbers.FirstOrDefault(BattleType.STAGE_LEVEL);
        new SceneObject("SDKManager").AddComponent<SDKManager>();
        if (Camera.Active.Count == 0)
            new SceneObject("Camera").AddComponent<Camera>();

        var start = Starts.OfType(type, new Random(numbers.ElementAtOrDefault(1)));
        BattleServerModel.Instance.Take(start);
        ScreenBattle.Open(start.LevelId);
        if (Arguments.Contains("auto"))
            Tween.After(3, () => canvas.SceneObject.GetComponentBelow<AutoButton>(includeInactive: true)!.Set(true));
    }
}
