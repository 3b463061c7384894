/*
 * Strengthens the favourite heroes one step at a time. TrainHeroes prefers an ascension whenever
 * one can be paid for, and otherwise teaches the hero who is furthest behind, using up spare cards
 * and food. It stops when neither is possible. Each step waits for the hero records to change,
 * because the next choice is made from them.
 */
namespace Kettlehelm.Journeys;

// Levels and ranks for the heroes of the team.
public sealed partial class MonthPlayer
{
    const int KeptStars = 3;

    /// <summary>
    /// The same hero may be pictured elsewhere, so only a card directly inside "Content" counts.
    /// </summary>
    static Target CardOf(HeroData hero) => Target.Of<HeroItem_New>(card => card.ID == hero.ID && card.Transform.Parent!.Name == "Content");

    /// <summary>
    /// Levels start over with each rank, so the earlier ranks are added up. At rank 3, with titles
    /// of 20 and 30 levels behind him and level 5 now, a hero has 55.
    /// </summary>
    static int LevelsOf(HeroData hero) => hero.ConfHero.titleLv.Take(hero.Dhero.rank - 1).Sum() + hero.HeroLevel;

    /// <summary>Sparring partners, plain heroes and doubles, unless they are needed somewhere.</summary>
    static List<HeroData> SpareCards()
    {
        // Besides the favourites, one card of each kind with enough stars is kept. Further copies
        // and plainer heroes become spare, unless ForLevelUp gives a reason against it.
        var kept = Favourites()
            .Concat(Heroes.Where(static hero => hero.ConfHero.star >= KeptStars).DistinctBy(static hero => hero.ConfHero.sn));
        return [.. HeroModel.Instance.GetAllValues().Except(kept).Where(static card => HeroVeils.ForLevelUp(card) == null)];
    }

    /// <summary>
    /// The team must still fit after the rise, with the row's cost in place of the hero's present
    /// one. If the favourites cost 30, the hero 6 and the row 8, then 32 must be within the limit.
    /// </summary>
    static bool CanAscend(HeroData hero) =>
        hero.HeroLevel == hero.LevelCap
        && !hero.HasLastRank
        && hero.AscensionRow(hero.Dhero.rank) is { } row
        && Me.Food >= row.upgradeFood
        && row.material.Zip(row.costNum).All(static need => Count(need.First) >= need.Second)
        && Favourites().Sum(static other => other.TeamCost) - hero.TeamCost + row.teamCostAdd <= Me.ConfHuman!.teamCost;

    void TrainHeroes()
    {
        while (true)
        {
            var pupil = Favourites().Where(static hero => hero.HeroLevel < hero.LevelCap).MinBy(LevelsOf);
            if (Favourites().Find(CanAscend) is { } ripe)
                Ascend(ripe);
            else if (pupil != null && SpareCards().Count > 0 && Me.Food >= pupil.ConfHeroUpLevel!.cardFood)
                Teach(pupil);
            else
                return;
            GoHome();
        }
    }

    void OpenHero(HeroData hero)
    {
        Tap("Button_Heroes");
        TapOnMap(CardOf(hero));
    }

    void Teach(HeroData hero)
    {
        OpenHero(hero);
        Tap("Window_HeroInfoScript/GameButton_LevelUp");
        // Each card costs the same food, so 1000 food at 300 a card allows three, up to the most
        // that one lesson takes.
        var affordable = (int)Math.Min(LevelWalk.MostCards, Me.Food / hero.ConfHeroUpLevel!.cardFood);
        // IsMax is asked before each card is tapped, so the choosing stops once the hero can learn
        // no more. Cards with the lowest FightNum go first.
        foreach (
            var card in SpareCards()
                .OrderBy(static card => card.FightNum)
                .Take(affordable)
                .TakeWhile(static _ => !Window_HeroLevelUpScript.IsMax)
        )
            TapOnMap(CardOf(card));
        // The lesson uses up the cards, so a smaller number of heroes shows that it has been
        // booked.
        var cards = HeroModel.Instance.Length;
        Tap("Window_HeroLevelUpScript/GameButton_LevelUp");
        Agree();
        WaitUntil(() => HeroModel.Instance.Length < cards, "the hero has learned");
    }

    void Ascend(HeroData hero)
    {
        // Kept from before the taps, to have something to compare the new rank with.
        var rank = hero.Dhero.rank;
        OpenHero(hero);
        Tap("Window_HeroInfoScript/GameButton_Ascend");
        Tap("Window_HeroAscendedScript/GameButton_Ascend");
        WaitUntil(() => HeroModel.Instance[hero.ID]!.Dhero.rank > rank, "the hero has risen");
        Did(Feature.Ascension);
    }
}
