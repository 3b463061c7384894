/*
 * Lends one resource item the part's own subscriptions, so that disposing the part also ends what
 * the item follows.
 */
namespace Hot_Project;

/// <summary>How long the running boost still lasts.</summary>
sealed class BoostBar : HudPart
{
    readonly MainUI_AddResItem bar;

    public BoostBar(UIView hud)
    {
        bar = new(hud.Bind<SceneObject>("Rect_Top/Rect_AddResItem"));
        bar.Follow(events, MainUI_AddResItem.AnyMap);
    }

    public override void Refresh() => bar.InitData(MainUI_AddResItem.AnyMap);
}
