/// <summary>The reveal at the Sunken Gate, with lights of its own.</summary>
public class Window_SummonShowS3 : Window_SummonShow
{
    protected override string EffectEnding => "_2";

    protected override float EffectPosition_Y => -10;
}
