/*
 * Plays at most one level of the monthly race and one floor of the tower in a visit. Both check
 * that the contest is on and open, go through the events screen to its mark, and leave the fight
 * to EnterContest. They differ in whom they admit: the race takes heroes of few stars, the tower
 * those who suit the floor.
 */
namespace Kettlehelm.Journeys;

// The race and the tower: one new level of each a visit.
public sealed partial class MonthPlayer
{
    const int RaceStars = 3;

    static BabylonTowerModel Tower => BabylonTowerModel.Instance;

    /// <summary>
    /// The rows are alike, so a button is told apart by the row above it, which must own the button
    /// and show this floor. NumberOf finds its text in the same way.
    /// </summary>
    static Target BlessingOf(QuestLevelInfo floor) =>
        Target.Of<GameButton>(button =>
            button.SceneObject.GetComponentAbove<BabylonTowerLevelItemScript>() is { } row
            && row.GameButton_BlessBox == button
            && row.m_QuestLevelInfo.Id == floor.Id
        );

    /// <summary>Where a level's row holds nothing else that takes a tap.</summary>
    static Target NumberOf(QuestLevelInfo level) =>
        Target.Of<Text>(text =>
            text.SceneObject.GetComponentAbove<ContestLevelRow>() is { } row
            && row.Text_Index == text
            && row.m_QuestLevelInfo.Id == level.Id
        );

    /// <summary>
    /// A blessing waits where the floor offers buffs, has been passed, and its box is still closed.
    /// </summary>
    static bool HoldsBlessing(QuestLevelInfo floor) =>
        floor.ConfActiveInfo.choseBuff.Length > 0 && Tower.IsBTPassLevel(floor.Id) && !Tower.openedBoxList.Contains(floor.Id);

    void RunRace()
    {
        var race = QuestMapModel.Instance.CurMonthRaceQuestInfo;
        // IsOn comes first because it also rules out null, which the check of the phase relies on.
        if (!IsOn(race) || race.Phase != MonthRaceState.Open || LevelsWithinReach(race).FirstOrDefault() is not { } level)
            return;
        OpenEvents();
        TapOnMap(MarkOf(race.Id));
        EnterContest(Feature.Race, level, static hero => hero.ConfHero.star <= RaceStars);
    }

    void ClimbTower()
    {
        var tower = QuestMapModel.Instance.CurBabylonTowerInfo;
        // The tower has an energy of its own, so this does not compete with the road.
        if (!IsOn(tower) || tower.Phase != MonthRaceState.Open || Me.BTEnergy < 1)
            return;
        OpenEvents();
        TapOnMap(MarkOf(tower.Id));
        See("Window_BabylonTowerInfoScript");
        var floors = tower.GetBTQuestLevelInfoList();
        // Blessings are taken before the next floor is weighed, and also when no fight follows.
        foreach (var floor in floors.Where(HoldsBlessing))
        {
            TapOnMap(BlessingOf(floor));
            Tap("Take it");
        }
        if (
            floors.Find(static floor => Tower.GetLevelState(floor) == QuestLevelState.Unlock) is { } next
            && Dares(next.Id)
            && next.Power <= Power
        )
            EnterContest(Feature.Tower, next, AdmittedTo(tower, next));
    }

    void EnterContest(Feature contest, QuestLevelInfo level, Func<HeroData, bool> isAdmitted)
    {
        // Without a single admitted hero there would be nobody to line up, so the level is not
        // even opened.
        if (!Heroes.Any(isAdmitted))
            return;
        TapOnMap(NumberOf(level));
        FightLevel(level.Id, level.ConfActiveInfo.teamId, isAdmitted);
        // Noted for the attempt, whether it was won or lost.
        Did(contest);
    }
}
