/// <summary>The last ten seconds of a battle against the clock, with a tick for each.</summary>
public class TenCdUI : CountDownTime
{
    const int Seconds = 10;

    /// <summary>Asked each second: a battle that is over ends the count.</summary>
    public Func<bool>? isBattleFinish;

    protected override void OnEnable()
    {
        times = Seconds;
        base.OnEnable();
    }

    protected override void Tick()
    {
        if (isBattleFinish?.Invoke() == true)
        {
            SceneObject.SetActive(false);
            return;
        }
        base.Tick();
        SoundManager.Instance.PlaySound(SoundType.MUSIC_Timer_Tick);
    }
}
