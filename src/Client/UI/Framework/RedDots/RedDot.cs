using System.Globalization;

/// <summary>A badge with a count; hidden at 0.</summary>
public class RedDot : Component
{
    public Text? Text_Num;
    int pointType;

    public void SetData(int type) => pointType = type;

    public void RefreshPoint(int num)
    {
        if (Text_Num != null)
            Text_Num.Content = num <= 99 ? num.ToString(CultureInfo.InvariantCulture) : "99+";
        // The mine war's badge on the event map is moved by the open event window itself.
        if (pointType == RedDotType.QuestsMapMineWar && WindowManager.IsOpen(WindowType.Window_QuestInfo))
            return;
        SceneObject.SetActive(num > 0);
    }

    public void RefreshPoint() => RefreshPoint(RedDotManager.Instance.GetPoint(pointType));
}
