/// <summary>How views offer their elements to the tutorial.</summary>
public static class GuideTargets
{
    /// <summary>Lets steps point at the element for as long as the subscriptions last.</summary>
    public static void GuideTarget(this Subscriptions whileShown, int id, Component element, Action? callBack = null)
    {
        GuideManager.Instance.Add(id, element.Transform, callBack);
        whileShown.AtEnd(() => GuideManager.Instance.Remove(id));
    }
}
