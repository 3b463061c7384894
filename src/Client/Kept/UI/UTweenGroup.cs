/// <summary>Keeps its members in step with its own clock.</summary>
public class UTweenGroup : UTweener
{
    public List<UTweener> TweenrList = [];

    public void AddTweener(UTweener tween) => TweenrList.Add(tween);

    public void Remove(UTweener tween) => TweenrList.Remove(tween);

    public void ClearAll() => TweenrList.Clear();

    protected override bool StartsFromBeginning => false;

    protected override void OnCreate()
    {
        base.OnCreate();
        Play(false);
    }

    protected override void OnUpdate(float percent)
    {
        foreach (var tween in TweenrList)
        {
            // A member that is gone or switched off is passed over and stays as it was.
            if (tween == null || !tween.SceneObject.ActiveSelf)
                continue;
            // Members get the group's time and not the percent, then its direction, so both follow
            // the group on every update.
            tween.SetTime(m_time);
            tween.SetBackward(m_bBackward);
        }
    }
}
