/*
 * Decides which artifacts the team's own may use up, and does it at the furnace. TrainArtifacts
 * looks for a worn artifact that can evolve, then for one that can gain levels, and leaves the
 * taps to UseUp. SpareArtifacts, TwinsOf and LessonsFor choose the cards, and IsFree keeps those
 * that a team carries out of them. Nothing is remembered between rounds: each one reads the models
 * anew.
 */
namespace Kettlehelm.Journeys;

// What ore is for: the artifacts of the team grow by using up the others.
public sealed partial class MonthPlayer
{
    static ArtifactModel Artifacts => ArtifactModel.Instance;

    /// <summary>
    /// OfType drops ids for which the model finds no artifact.
    /// </summary>
    static List<ArtifactData> WornArtifacts => [.. MainTeam.artifactDict.Values.Select(Artifacts.GetArtifactData).OfType<ArtifactData>()];

    static Target CardOf(ArtifactData artifact) => Target.Of<ArtifactItem2Script>(card => card.m_ArtifactData?.Id == artifact.Id);

    static bool IsFree(ArtifactData artifact) => EditTeamNewModel.Instance.GetArtifactInTeamList(artifact.Id, true) is null or [];

    /// <summary>
    /// A formula whose product has no row counts as no lesson, since null == true is false.
    /// </summary>
    static bool IsLesson(ConfArtifactFormula row) => ConfArtifacts.Get(row.getArtifact)?.IsExpCard == true;

    /// <summary>The strongest that a hero can carry and nobody carries yet.</summary>
    static ArtifactData? BestArtifactFor(ConfHero hero, TeamData team) =>
        Artifacts
            .GetSameRelationArtifact(hero.relation)
            .Where(artifact => artifact.ConfArtifacts!.star <= hero.star && !team.artifactDict.ContainsValue(artifact.Id))
            .MaxBy(static artifact => artifact.Power);

    /// <summary>Ore goes into what a hero can carry instead of something worse, and then into lessons, but not into heaps.</summary>
    static bool IsWorthItsOre(ConfArtifactFormula row) =>
        IsLesson(row) ? SpareArtifacts().Count < LevelWalk.MostCards
        : ConfArtifacts.Get(row.getArtifact) is { } made
            ? !Artifacts.GetSameRelationArtifact(made.relation).Exists(owned => owned.ConfArtifacts!.star >= made.star)
        : true;

    /// <summary>Lessons, and what is worse than the best of its element. Twins of a worn one wait for its evolution.</summary>
    static List<ArtifactData> SpareArtifacts()
    {
        // Lessons are left out here, so they can't be among the kept and always come through as
        // spare unless a team carries them.
        var useful = Artifacts.GetArtifactDatas().FindAll(static artifact => !artifact.ConfArtifacts!.IsExpCard);
        // Sorted by stars, the first of each element is its best. With 5 and 3 stars in one
        // element the 5 stays and the 3 is spare, unless it shares its Sn with a worn one.
        var kept = useful
            .OrderByDescending(static artifact => artifact.ConfArtifacts!.star)
            .DistinctBy(static artifact => artifact.ConfArtifacts!.relation)
            .Concat(useful.Where(static artifact => WornArtifacts.Exists(worn => worn.Sn == artifact.Sn)));
        return Artifacts.GetArtifactDatas().Except(kept).Where(IsFree).ToList();
    }

    static List<ArtifactData> TwinsOf(ArtifactData artifact) =>
        Artifacts.GetArtifactDatas(artifact.Id).FindAll(other => other.Sn == artifact.Sn && IsFree(other));

    /// <summary>
    /// The ore is asked for per twin: at 3 twins and 100 ore each, it takes 300. An artifact
    /// without a row for its next step can't evolve.
    /// </summary>
    static bool CanEvolve(ArtifactData artifact) =>
        artifact.Rank < artifact.ConfArtifacts!.maxEvolve
        && artifact.ConfArtifactsEvolve is { } step
        && TwinsOf(artifact).Count >= step.artifactsCost
        && Me.Ore >= step.needAetherOres * step.artifactsCost;

    /// <summary>As many as the ore pays and the artifact can use, those of its own element first.</summary>
    static List<ArtifactData> LessonsFor(ArtifactData pupil)
    {
        // Rounds down: 250 ore at 100 a card pays for 2. The pupil must have a row for its next
        // level, which is why the caller passes only those below their highest level.
        var affordable = (int)Math.Min(LevelWalk.MostCards, Me.Ore / pupil.ConfArtifactsUpLevel!.cardIron);
        var lessons = new List<ArtifactData>();
        // True sorts before false in descending order, which puts the pupil's own element first.
        foreach (var card in SpareArtifacts().OrderByDescending(card => card.ConfArtifacts!.relation == pupil.ConfArtifacts!.relation))
        {
            // Asks anew with the lessons chosen so far, so a card is added only while those before
            // it leave something to be learned.
            if (lessons.Count < affordable && new ArtifactTraining(pupil, lessons).NeededThere > 0)
                lessons.Add(card);
        }
        return lessons;
    }

    /// <summary>
    /// Evolution comes before levels, and levels go to the lowest worn artifact. Each round uses up
    /// cards, and it ends when neither way is open or the furnace is busy.
    /// </summary>
    void TrainArtifacts()
    {
        while (Artifacts.IsOpen && Home.GetMaxLevelBuilding(eBuildingType.ArtifactFurnace) is { level: > 0, IsBusy: false } furnace)
        {
            // CanEvolve has counted the twins, so GetRange can't ask for more than there are.
            if (WornArtifacts.Find(CanEvolve) is { } ripe)
                UseUp(furnace, ripe, "GameButton_Evolve", TwinsOf(ripe).GetRange(0, ripe.ConfArtifactsEvolve!.artifactsCost));
            else if (
                WornArtifacts.Where(static worn => worn.Level < worn.ConfArtifacts!.maxLevel).MinBy(static worn => worn.Level) is { } pupil
                && LessonsFor(pupil) is { Count: > 0 } lessons
            )
                UseUp(furnace, pupil, "GameButton_LevelUp", lessons);
            else
                return;
            GoHome();
            Did(Feature.ArtifactTraining);
        }
    }

    /// <summary>
    /// Opens the pupil at the furnace, chooses the way, lays in the cards and confirms. The pupil
    /// is found among one kind of card and the cards to use up among another, so the two are not
    /// mixed up.
    /// </summary>
    void UseUp(HomeBuildingData furnace, ArtifactData pupil, string way, List<ArtifactData> cards)
    {
        var owned = Artifacts.GetArtifactDatas().Count;
        Operate(furnace, eBuildSelect.ArtifactInventory);
        TapOnMap(Target.Of<ArtifactItem1Script>(card => card.m_ArtifactData?.Id == pupil.Id));
        Tap(way);
        cards.ForEach(card => TapOnMap(CardOf(card)));
        // The same button confirms an evolution too. The path tells it from the GameButton_LevelUp
        // that may have been tapped as the way.
        Tap("Rect_Bottom/GameButton_LevelUp");
        Agree();
        // Fewer artifacts than before show that the cards are gone. Without the wait, the next
        // round could choose them again.
        WaitUntil(() => Artifacts.GetArtifactDatas().Count < owned, "the artifact has grown");
    }
}
