/// <summary>Waits for the cards of one step of the board.</summary>
public class CommonAttackContext : CallBackContext
{
    public List<BattleEnemy> enemys = [];
    public bool isEnd;
    public int num;
    public Action? callBackSkill;

    /// <summary>
    /// Leaves waitAmount alone; the steps to wait for are counted separately through addAmount.
    /// </summary>
    public void Init(MsgCallback callBack, object? callBackObj, List<BattleEnemy> enemys, bool isEnd, int num, Action? callBackSkill)
    {
        Init(callBack, callBackObj);
        this.enemys = enemys;
        this.isEnd = isEnd;
        this.num = num;
        this.callBackSkill = callBackSkill;
    }

    /// <summary>
    /// The callback reads these by index, so their order and number must match what it unpacks.
    /// </summary>
    public override void executeCallBack() => callBack?.Invoke([callBackObj, enemys, isEnd, num, callBackSkill]);
}
