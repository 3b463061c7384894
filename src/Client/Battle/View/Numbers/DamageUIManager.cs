/// <summary>Lets the floating numbers start one after the other, so that the eye can follow a cascade.</summary>
public class DamageUIManager : Singleton<DamageUIManager>
{
    const float delayTime = 0.06f;

    readonly Queue<Action> callBackList = [];
    double lastStart = double.MinValue;

    public void AddDamageUI(Action callBack) => callBackList.Enqueue(callBack);

    public void OnUpdate()
    {
        if (Clock.Time - lastStart <= delayTime || !callBackList.TryDequeue(out var start))
            return;
        lastStart = Clock.Time;
        EventHelper.Instance.Do(start);
    }

    public new void Clear() => callBackList.Clear();
}
