namespace Hot_Project;

/// <summary>Leads to the packages that the player fills himself, and tells how long they last.</summary>
sealed class CustomGiftButton : HudPart
{
    readonly GameButton button;
    readonly Text timeLeft;

    public CustomGiftButton(UIView hud)
    {
        button = hud.BindButton("Rect_Left/Button_CustomGift", Window_CustomGift.Open);
        timeLeft = hud.Bind<Text>("Rect_Left/Button_CustomGift/Text_Time");
        // Nothing announces a new week's packages.
        events.Every(1, Refresh);
    }

    public override void Refresh()
    {
        var packages = CustomGiftModel.Instance;
        button.SceneObject.SetActive(packages.IsOpen && Windows_MainUIScript.IsHome && !GuideManager.Instance.IsForceGuide);
        if (button.SceneObject.ActiveSelf)
            timeLeft.Content = packages.RemainTimeString;
    }
}
