/// <summary>What the completion of one simulated clear needs to know of it.</summary>
public class ServerCommonAttackContext : CallBackContext
{
    public List<ServerBattleEnemy> enemys = [];

    /// <summary>It is the move's last clear.</summary>
    public bool isEnd;

    /// <summary>The round in which it has struck.</summary>
    public int num;

    public void Init(MsgCallback callBack, object? callBackObj, List<ServerBattleEnemy> enemys, bool isEnd, int num)
    {
        Init(callBack, callBackObj);
        this.enemys = enemys;
        this.isEnd = isEnd;
        this.num = num;
    }

    public override void executeCallBack() => callBack?.Invoke([callBackObj, enemys, isEnd, num]);
}
