/// <summary>One reward icon on its flight.</summary>
public class CommonFlyItem : FlyingIcon
{
    /// <summary>
    /// Multiplied by an index that CommonFlyManager counts from 1, so the icons get 0.1, 0.2, 0.3
    /// and so on.
    /// </summary>
    const float Pause = 0.1f;

    public AwardItemScript1 showItem = null!;

    Vector3 start;
    Vector3 end;
    /// <summary>
    /// Null for all icons of a flight but the last.
    /// </summary>
    Action? totalCallback;

    public override Vector3 StartPos => start;

    public override Vector3 EndPos => end;

    protected override SceneObject Picture => showItem.SceneObject;

    public void SetData(Vector3 startPos, Vector3 endPos, int type, int id, int num, int index, Action? landed)
    {
        start = startPos;
        end = endPos;
        totalCallback = landed;
        showItem.SetItemData(type, id, num, 0.8f, 1, false, -1);
        TakeOff(index * Pause, sway: 2);
    }

    protected override void Land()
    {
        // Parked before the callback runs, so a flight started there can already reuse this icon.
        CommonFlyManager.Instance.Remove(this);
        EventHelper.Instance.Do(totalCallback);
    }
}
