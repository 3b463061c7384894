/// <summary>The last ten seconds of a battle against the clock, with a tick for each.</summary>
public class TenCdUI : CountDownTime
{
    const int Seconds = 10;

    /// <summary>Asked each second: a battle that is over ends the count.</summary>
    public Func<bool>? isBattleFinish;

    int first = Seconds;

    /// <summary>Begins the count; with fewer than ten seconds if the game has slept through the first of them.</summary>
    public void CountFrom(int seconds)
    {
        first = Math.Min(seconds, Seconds);
        SceneObject.SetActive(true);
    }

    protected override void OnEnable()
    {
        times = first;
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
