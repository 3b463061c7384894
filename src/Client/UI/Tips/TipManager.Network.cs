public partial class TipManager
{
    /// <summary>Shows that the connection is bad.</summary>
    public static void WifiTips() => Instance.Show<Window_WifiTip>(TipsType.WifiTips, "Window_Net/Window_WifiTip", LayerType.TopLayer);

    public static void HideWifiTips() => Instance.Hide(TipsType.WifiTips);

    /// <summary>Shows that the game waits for the server.</summary>
    public static void WaitTips() => Instance.Show<Component>(TipsType.WaitTips, "Window_Net/Window_Wait", LayerType.TopLayer);

    public static void HideWaitTips() => Instance.Hide(TipsType.WaitTips);

    void Hide(int id)
    {
        if (uiMap.TryGetValue(id, out var overlay) && overlay != null)
            overlay.SetActive(false);
    }
}
