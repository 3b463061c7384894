/// <summary>Shows and hides the small things over the windows: tips, toasts, dialogs. Each is made once and then only switched on and off.</summary>
public class TipManager
{
    private static readonly Dictionary<int, SceneObject> uiMap = [];

    /// <summary>Shows a floating message. With the flag the text is a text key.</summary>
    public static void ShowErrorTip(string errorID, float tipHeight, bool isKey)
    {
    }

    /// <summary>Shows a message with one button.</summary>
    public static void Dialog(string title, string msg, string btn, Action? callBack, bool isClose)
    {
    }

    public static void HideDialog()
    {
    }

    public static void HideAllTips()
    {
        foreach (var tip in uiMap.Values)
            tip.SetActive(false);
    }
}
