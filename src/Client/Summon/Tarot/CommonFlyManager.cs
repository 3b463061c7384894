/// <summary>Lets whole reward icons fly across the screen, one after the other.</summary>
public class CommonFlyManager : Singleton<CommonFlyManager>
{
    readonly List<CommonFlyItem> flyItemList = [];
    readonly Stack<CommonFlyItem> parked = new();

    /// <param name="totalCallback">Runs when the last one has landed.</param>
    public void Play(Vector3 startPos, Vector3 endPos, int type, int id, int num, int showCount, Action? totalCallback)
    {
        for (var index = 1; index <= showCount && Get() is { } icon; index++)
        {
            flyItemList.Add(icon);
            icon.SetData(startPos, endPos, type, id, num, index, index == showCount ? totalCallback : null);
        }
    }

    public void Remove(CommonFlyItem icon)
    {
        flyItemList.Remove(icon);
        if (icon == null)
            return;
        icon.SceneObject.SetActive(false);
        parked.Push(icon);
    }

    /// <summary>Ends all flights; nothing lands.</summary>
    public new void Clear() => flyItemList.ToList().ForEach(Remove);

    /// <summary>Null without the home screen, in whose container they fly.</summary>
    CommonFlyItem? Get()
    {
        while (parked.TryPop(out var idle))
        {
            if (idle == null)
                continue;
            idle.SceneObject.SetActive(true);
            return idle;
        }
        return ResourceHarvestItem.Container is { } container
            ? UITemplate.Add<CommonFlyItem>("Window_Tarot/CommonFlytItem", container)
            : null;
    }
}
