/// <summary>Waits for the deaths that end a wave.</summary>
public class EnemyDeadContext : CallBackContext
{
    /// <summary>The round in which they have fallen.</summary>
    public int num;

    public void Init(MsgCallback callBack, object? callBackObj, int num)
    {
        Init(callBack, callBackObj);
        this.num = num;
    }

    public override void executeCallBack() => callBack?.Invoke([callBackObj, num]);
}
