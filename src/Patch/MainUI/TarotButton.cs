namespace Hot_Project;

/// <summary>The way to the tarot. It shows at home only, where videos can be played.</summary>
sealed class TarotButton : HudPart
{
    readonly GameButton button;
    readonly SceneObject dot;

    public TarotButton(UIView hud)
    {
        button = hud.BindButton("Rect_Left/Button_Tarot", () => ActivityModel.Instance.OpenTarot());
        dot = hud.Bind<SceneObject>("Rect_Left/Button_Tarot/Dot");
        // Nothing announces a new key, or the end of the pause between two videos.
        events.Every(1, Refresh);
    }

    public override void Refresh()
    {
        var tarot = ActivityModel.Instance;
        button.SceneObject.SetActive(Windows_MainUIScript.IsHome && tarot.IsTarotOn);
        dot.SetActive(tarot.TarotCanFlop() || tarot.TarotCanAd());
    }
}
