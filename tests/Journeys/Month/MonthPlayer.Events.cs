/*
 * Fights a few event levels a visit, the least demanding first. FightEvent gathers the levels
 * within reach over all running events, picks the one with the lowest power, finds its row and
 * leaves the battle to FightLevel. LevelsWithinReach and AdmittedTo also serve the race and the
 * tower. Defeats count through Dares, so a level lost twice in a day is no longer offered.
 */
using System.Diagnostics.CodeAnalysis;

namespace Kettlehelm.Journeys;

// The events that are rows of levels.
public sealed partial class MonthPlayer
{
    const int EventFightsAVisit = 2;

    static bool AreEventsOpen => Me.Level >= ConfGameFunction.Get("quests")!.needLevel;

    /// <summary>It lasts for the rest of a battle at least.</summary>
    static bool IsOn([NotNullWhen(true)] QuestInfo? quest) => AreEventsOpen && quest?.SecondsLeft > 600;

    /// <summary>
    /// Gives a test for single heroes: one must fit the level's class and element, and must not be
    /// in the event's record of heroes yet.
    /// </summary>
    static Func<HeroData, bool> AdmittedTo(QuestInfo quest, QuestLevelInfo level) =>
        hero =>
            HeroItem_New.isTalentClass(level.ConfActiveInfo.specialAttackId, hero)
            && HeroItem_New.isElementColor(level.ConfActiveInfo.specialAttackId, hero)
            && !quest.GetQuestEventHeroRecord().Contains(hero.ID);

    /// <summary>The open levels of the easiest class that the team is a match for.</summary>
    IEnumerable<QuestLevelInfo> LevelsWithinReach(QuestInfo quest) =>
        quest
            .GetBTQuestLevelInfoList()
            .Where(level => level.Difficult <= 1 && level.GetLevelState(quest) == QuestLevelState.Unlock)
            .Where(level => Dares(level.Id) && level.Power <= Power && Me.PveEnergy >= level.Energy);

    /// <summary>Some levels a visit, the easiest of any event. The rest of the energy stays for the road.</summary>
    void FightEvents()
    {
        // The work is done in the condition. It stops early as soon as FightEvent finds nothing to
        // fight.
        for (var fights = 0; fights < EventFightsAVisit && FightEvent(); fights++) { }
    }

    bool FightEvent()
    {
        // Ordering by power goes across all events, so the first row is the easiest anywhere.
        // Levels that none of the heroes may enter are left out.
        var open =
            from each in QuestMapModel.Instance.GetQuestInfos()
            where (each.HasLevelList || each.IsNewbieQuest) && IsOn(each)
            from row in LevelsWithinReach(each)
            where Heroes.Any(AdmittedTo(each, row))
            orderby row.Power
            select (each, row);
        // With no level open the default is a pair of nulls, which this pattern turns away.
        if (open.FirstOrDefault() is not ({ } quest, { } level))
            return false;
        OpenEvents();
        TapOnMap(MarkOf(quest.Id));
        if (Sees("Normal"))
            Tap("Normal");
        // The rows must be there before one can be scrolled to.
        See(Target.Of<QuestActiveLevelItemScript>());
        ScrollTo(EventLevel(level.Id));
        // Other rows may carry the same name, so the one beside this level's row is meant.
        Tap(Named(level.ConfActiveInfo.name).Near(EventLevel(level.Id)));
        // Champion and trial events have a team of their own with limits on who may join. The
        // others are fought with the main team.
        var isWon = quest.Level is EventRarity.Champion or EventRarity.ClassTrial
            ? FightLevel(level.Id, level.ConfActiveInfo.teamId, AdmittedTo(quest, level))
            : FightLevel(level.Id, MainTeamId);
        // A defeat leaves both figures alone, so the hardest event is the highest power that was
        // beaten.
        if (isWon)
        {
            Today.EventsPassed++;
            Today.HardestEvent = Math.Max(Today.HardestEvent, level.Power);
        }
        // The order matters: a season event counts as Season whatever its rarity, while one for
        // newcomers falls through to the arms below.
        Did(
            quest switch
            {
                { MainType: QuestMainType.Season, IsNewbieQuest: false } => Feature.Season,
                { Level: EventRarity.Rare } => Feature.FallingStars,
                { Level: EventRarity.Champion } => Feature.Champions,
                { Level: EventRarity.ClassTrial } => Feature.Trials,
                _ => Feature.Events,
            }
        );
        // True means that a fight took place, even a lost one, so defeats use up the visit's share
        // too.
        return true;
    }
}
