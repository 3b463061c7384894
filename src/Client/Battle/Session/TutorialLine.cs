/// <summary>The line of a tutorial's battle, which the server never hears of: its end is the tutorial's next step.</summary>
public sealed class TutorialLine(BattleStart start) : IBattleLine
{
    /// <summary>The step that ends the prologue, and the one with which the tutorial goes on.</summary>
    const int LastPrologueStep = GuideId.Guide_20006;
    const int StepAfterPrologue = GuideId.Guide_30001;

    readonly BattleKind kind = BattleKinds.Of(start.Type)!;

    public void Entered() => kind.EnterBattleCollection(start.LevelId);

    public void Played(DBattleResultEvent input) { }

    public void WaveBeaten(int wave) => kind.KillWaveCollection(start.LevelId, wave);

    public void BackUp(DBattleResult record) { }

    public void Ended(bool win) => kind.BattleEndDataCollection(start.LevelId, win);

    public bool OfferRevival(Action declined) => false;

    public void Send(DBattleResult record)
    {
        var guide = GuideManager.Instance;
        if (guide.Id == LastPrologueStep)
            guide.SetGuideId(StepAfterPrologue);
        else
            guide.Next();
    }

    public void Fled() => kind.FreeBattle(start);
}
