using msg;

namespace Kettlehelm.Journeys;

public sealed class BattleJourneys : Journey
{
    [Journey]
    public void A_level_is_lost()
    {
        Start(Gm.Level(12), Gm.Gems(100), Gm.Pass(10209));
        EnterLevel(10210);
        PlayToTheEnd();
        Wait(2);
        Picture("defeat");
    }

    [Journey]
    public void A_duel_is_fought()
    {
        Start(Gm.Level(12), Gm.FullEnergy);
        Send(new CSPvpMatch { pvpBattleType = 1 });
        EnterBattle(new CSPvpBattleNew { teamId = 1, pvpBattleType = 1 });
        AwaitTurn();
        Hold(AnyEnemy, () => ShowsTip("HeroTip"));
        PlayToTheEnd(WindowType.Window_PvpBattleResult);
        Wait(2);
        Picture("result");
    }

    void ShowsTip(string tip)
    {
        See(tip);
        Picture(tip);
    }
}
