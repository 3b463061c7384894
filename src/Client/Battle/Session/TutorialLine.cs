/// <summary>The line of a tutorial's battle, which the server never hears of: its end is the tutorial's next step.</summary>
public sealed class TutorialLine(BattleStart start) : IBattleLine
{
    /// <summary>The step that ends the prologue, and the one with which the tutorial goes on.</summary>
    const int LastPrologueStep = 20006;
    const int StepAfterPrologue = 30001;

    public void Entered() => BattleAnalytics.EnterBattleCollection(start);

    public void Played(DBattleResultEvent input) { }

    public void WaveBeaten(int wave) => BattleAnalytics.KillWaveCollection(start, wave);

    public void BackUp(DBattleResult record) { }

    public void Ended(bool win) => BattleAnalytics.BattleEndDataCollection(start, win);

    public bool OfferRevival(Action declined) => false;

    public void Send(DBattleResult record)
    {
        var guide = GuideManager.Instance;
        if (guide.Id == LastPrologueStep)
            guide.SetGuideId(StepAfterPrologue);
        else
            guide.Next();
    }

    public void Fled() => BattleExits.FreeBattle(start);
}
