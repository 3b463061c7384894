/// <summary>Opens one window from another and brings the first one back, with its data, when the second is closed.</summary>
public class WindowMemoryManager
{
    static readonly Dictionary<int, (int WindowId, object? Data)> m_MemoryWindowDataDict = [];

    public static void ShowWindow(int curWindowId, object? curData, int nextWindowId, object? nextData)
    {
        WindowManager.ShowWindow(nextWindowId, nextData);
        m_MemoryWindowDataDict[nextWindowId] = (curWindowId, curData);
    }

    /// <summary>Whoever signs in anew begins at home.</summary>
    public static void ForgetAll() => m_MemoryWindowDataDict.Clear();

    /// <summary>Closing that window will bring nothing back.</summary>
    public static void Forget(int windowId) => m_MemoryWindowDataDict.Remove(windowId);

    public static void HideWindow(int curWindowId)
    {
        WindowManager.HideWindow(curWindowId);
        if (m_MemoryWindowDataDict.Remove(curWindowId, out var before) && before.WindowId > 0)
            WindowManager.ShowWindow(before.WindowId, before.Data);
    }
}
