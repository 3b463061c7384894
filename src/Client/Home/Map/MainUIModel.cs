/// <summary>Remembers when something last happened that the effects on the home map may have to follow.</summary>
public class MainUIModel : Singleton<MainUIModel>
{
    public double CheckMapEffectTime { get; private set; }

    public void SetCheckMapEffect() => CheckMapEffectTime = Clock.RealTime;

    public bool IsMapEffectOverTime(float seconds) => Clock.RealTime - CheckMapEffectTime > seconds;
}
