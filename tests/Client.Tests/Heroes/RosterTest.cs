/*
 * Empties the hero, troop and item models when a test begins and then fills them through Hero and
 * Troop, which pick a row from the shipped tables by its properties instead of by number. What
 * they return is already in its model, so windows and rules that look there by id find it.
 */
using msg;
using Orvex.Engine;
using Orvex.UI;

/// <summary>A player without heroes or troops, and ways to give them some.</summary>
public abstract class RosterTest : ShippedContentTest
{
    /// <summary>
    /// Shared by heroes and troops and raised before use, so the first id is 11 and no two things
    /// made by one test have the same.
    /// </summary>
    int lastId = 10;

    protected RosterTest()
    {
        HeroModel.Instance.Load([], []);
        TroopModel.Instance.Load([], []);
        ItemModel.Instance.Load([], []);
    }

    protected static Transform Layer => LayerManager.GetLayerContainer(LayerType.TipLayer)!;

    protected HeroData Hero(int star = 4, int relation = 1, int rank = 1, int level = 1, bool locked = false, bool isExpCard = false)
    {
        // Takes the first row that fits and throws if there is none. For experience cards the
        // relation is ignored, so passing one with isExpCard has no effect.
        var kind = ConfHero.array.First(row => row.star == star && row.IsExpCard == isExpCard && (isExpCard || row.relation == relation));
        HeroModel.Instance.AddLocalityData(
            new()
            {
                id = ++lastId,
                confId = kind.sn,
                rank = rank,
                level = level,
                skillLevel = 1,
                locked = locked,
            }
        );
        return HeroModel.Instance[lastId]!;
    }

    protected TroopData Troop(int star = 2, int level = 1, bool locked = false)
    {
        TroopData troop = new();
        var kind = ConfTroops.array.First(row => row.star == star);
        troop.InitDataByDTroop(
            new DTroop
            {
                id = ++lastId,
                confId = kind.sn,
                level = level,
                locked = locked,
            }
        );
        TroopModel.Instance.Add(troop.ID, troop);
        return troop;
    }

    protected static void PutInTeams(HeroData hero, params int[] teams)
    {
        // Places are numbered from 1, and the next one is taken from the count, which holds only
        // while a team has no gaps.
        foreach (var places in teams.Select(static team => EditTeamNewModel.Instance.GetTeamData(team).heroDict))
            places[places.Count + 1] = hero.ID;
        EditTeamNewModel.Instance.SetHeroAndTroopTeamInfo();
    }
}
