namespace Kettlehelm.Journeys;

// The fight itself.
public sealed partial class MonthPlayer
{
    const int TriesADay = 2;

    /// <summary>The levels that were lost today, once for each defeat.</summary>
    readonly List<int> defeats = [];

    bool Dares(int level) => defeats.Count(lost => lost == level) < TriesADay;

    /// <summary>From the editor to the result of a level, and on.</summary>
    bool FightLevel(int level, int teamId, Func<HeroData, bool>? isAdmitted = null)
    {
        LineUp(teamId, isAdmitted);
        Tap("GameButton_Fight");
        if (!HasBeds)
            Tap("hero_full_btn_001");
        var isWon = PlayBattle();
        if (!isWon)
            defeats.Add(level);
        if (Sees("Give up"))
            Tap("Give up");
        GoHome();
        return isWon;
    }

    /// <summary>Until a window tells how it went.</summary>
    bool PlayBattle()
    {
        AwaitBattle();
        PlayUntil(static () => WindowManager.CurrentWindow != -1, "the battle is over");
        var isWon = BattleServerModel.Instance.IsWin();
        Today.Won += isWon ? 1 : 0;
        Today.Lost += isWon ? 0 : 1;
        return isWon;
    }
}
