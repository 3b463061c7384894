/*
 * Teaches talents to the heroes and sends them on errands, both from the college. Either needs
 * HasCollege: talents open, and a built college that is not busy. LearnTalents takes one hero and
 * one talent at a time until NextTalent finds nothing more to learn. SendOnErrands fetches the
 * rewards first and then fills the free places.
 */
namespace Kettlehelm.Journeys;

// Talents, and errands for the heroes.
public sealed partial class MonthPlayer
{
    static bool HasCollege =>
        TalentModel.Instance.IsOpen && Home.GetMaxLevelBuilding(eBuildingType.College) is { level: > 0, IsBusy: false };

    /// <summary>Down the left side of his tree, if he can have it now.</summary>
    static ConfTalentGrid? NextTalent(HeroData hero) =>
        ConfTalentGrid.array.Find(cell =>
            cell.talentGridId == hero.ConfHero.heroClass && cell.column < 2 && !hero.Dhero.talents.Contains(cell.sn)
        )
            is { } next
        && hero.Dhero.rank >= Math.Max(next.reqAscention, TalentModel.HeroOpenTalentRankLevel)
        && hero.HeroLevel >= TalentRules.LevelNeeded(next, hero.ConfHero, hero.Dhero.rank)
        && hero.Dhero.skillLevel >= next.reqSpeicalSkillLevel
        && Count(next.reqItemId) >= next.reqItemCount
        && Me.Food >= next.reqResCount1
        && Me.Mineral >= next.reqResCount2
            ? next
            : null;

    /// <summary>
    /// Opens the talents only because a chapter task asks for a look. Nothing is learned here.
    /// </summary>
    void LookAtTalents()
    {
        var hero = Heroes.FirstOrDefault(static hero => hero.Dhero.rank >= TalentModel.HeroOpenTalentRankLevel);
        if (HasCollege && ChapterMissionModel.Instance.IsHasViewTalentTask && hero != null)
            OpenTalents(hero);
    }

    void OpenTalents(HeroData hero)
    {
        OpenHero(hero);
        Tap("Window_HeroInfoScript/GameButton_Talent");
    }

    void LearnTalents()
    {
        // NextTalent judges only the first cell a hero lacks. If he cannot have that one he is
        // passed over, and no later cell is tried. The search begins anew each round, as the last
        // talent has used up items and food.
        while (HasCollege && Favourites().Find(static hero => hero.ConfHero.star >= KeptStars && NextTalent(hero) != null) is { } hero)
        {
            var talent = NextTalent(hero)!.sn;
            OpenTalents(hero);
            TapOnMap(Target.Of<TalentItem>(cell => cell.TalentGridId == talent));
            Tap("UI_Window_talentgrid_learn_btn");
            // Until his record holds the talent, NextTalent would offer the same one again. The
            // hero is looked up afresh by ID for this.
            WaitUntil(() => HeroModel.Instance[hero.ID]!.Dhero.talents.Contains(talent), "he has the talent");
            GoHome();
            Did(Feature.Talents);
        }
    }

    void SendOnErrands()
    {
        var board = DispatchModel.Instance;
        // The player leaves without a college, or when there is neither a reward to fetch nor room
        // for a task.
        if (!HasCollege || !board.HasReward && !board.HasRoomForATask)
            return;
        Operate(Home.GetMaxLevelBuilding(eBuildingType.College)!, eBuildSelect.HeroDispatch);
        while (board.HasReward)
        {
            TapOnMap("btnFetchReward");
            BackTo(WindowType.Window_HeroDispatch);
            Did(Feature.Errands);
        }
        // Counts the tasks that lack heroes, which stay at the top of the list. With one refused,
        // the second button is tapped; if that task is sent off, the count stays 1 and the second
        // button is tried again. The loop ends when there is no more room or all that could be
        // sent have been refused.
        for (var refused = 0; board.HasRoomForATask && refused < board.TaskList.Count(static task => task.CanDispatch); )
        {
            TapOnMap(Named("btnDispatch").Number(refused + 1));
            Tap("Choose for me");
            // Read only after the game has picked the heroes, as it judges that pick.
            if (board.UIModel.IsHeroEnough)
                Tap("Window_HeroDispatchTaskDetail/btnDispatch");
            else
                refused++;
            BackTo(WindowType.Window_HeroDispatch);
        }
    }
}
