/// <summary>Counts the steps that something waits for, and goes on when the last has reported.</summary>
public class CallBackContext
{
    public int waitAmount;
    public object? callBackObj;
    public MsgCallback? callBack;

    public delegate void MsgCallback(object?[] values);

    public virtual void Init(MsgCallback callBack, object? callBackObj)
    {
        this.callBack = callBack;
        this.callBackObj = callBackObj;
    }

    public void addAmount(int amount) => waitAmount += amount;

    /// <summary>One awaited step has ended. What the continuation throws doesn't reach that step.</summary>
    public void doCallBack()
    {
        if (--waitAmount == 0)
            EventHelper.Instance.Do(executeCallBack);
    }

    public virtual void executeCallBack() => callBack?.Invoke([callBackObj]);
}
