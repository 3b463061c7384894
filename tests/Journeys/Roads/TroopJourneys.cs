/*
 * Levels up one troop twice through the troop windows, once with two cards below the cap and once
 * up to the cap of its hall. Start grants seven troops, whose indexes the journey uses throughout;
 * Outcome reads the same four texts from the preview and from the result, so that the two can be
 * compared.
 */
namespace Kettlehelm.Journeys;

public sealed class TroopJourneys : Journey
{
    const int Archers = 22101;
    const int Pikes = 32101;
    const int RedGuard = 41101;
    const string LevelUp = "Window_TroopLevelUpScript";
    const string Result = "Window_TroopLevelUpResultScript";

    [Journey]
    public void A_troop_gets_what_the_preview_promises_up_to_the_cap_of_its_hall()
    {
        Start([
            Gm.Building((int)eBuildingType.Stronghold, 4),
            Gm.Building((int)eBuildingType.Magic, 2),
            Gm.Food(2000),
            Gm.Troop(Pikes),
            Gm.Troop(Pikes, 12),
            Gm.Troop(RedGuard, 3),
            .. Enumerable.Repeat(Gm.Troop(Archers), 3),
            Gm.Troop(Pikes, 20),
        ]);
        // The steps below count on the order of the grants: 0 is the plain Pikes, 1 the Pikes of
        // level 12, 2 the RedGuard, 3 to 5 the Archers and 6 the Pikes of level 20.
        var troops = TroopModel.Instance.GetAllValues();
        TapOnMap(Building(eBuildingType.Magic));
        Tap("Troops");
        Tap("gameButton_SortSelect");
        Tap("gameButton_SortByElement");
        Tap(Named("GameButton_Info").Near(Card(troops[2])));
        Tap("GameButton_UnLock");
        See("GameButton_Lock");
        Explain("Window_TroopInfoScript/Rect_Buff7");
        Back();

        Tap(Card(troops[0]));
        See(LevelUp);
        Tap(Card(troops[3]));
        Tap(Card(troops[4]));
        Wait(1.5f);
        Picture("two cards chosen");
        // Read before the tap, because the result comes in another window.
        var promised = Outcome(LevelUp);
        Tap("GameButton_LevelUp");
        See(Result);
        Assert.Equal(promised, Outcome(Result));

        Tap("GameButton_OK");
        Tap(Card(troops[1]));
        Tap(Card(troops[6]));
        See("UI_Window_HeroLevelUp_13");
        Tap(Card(troops[5]));
        See("UI_Window_HeroLevelUp_15");
        Tap("GameButton_LevelUp");
        Tap("GameButton_Yes");
        WhileItRuns(() =>
        {
            See("celebration_skip");
            Back();
        });
        Tap("GameButton_OK");
        See("troop_list_title");
        // The hall, eBuildingType.Magic, was built at level 2, so row 2 holds the cap.
        Assert.Equal(ConfToopsFormula.Get(2)!.star3MaxLevel, TroopModel.Instance[troops[0].ID]!.Level);
        // Of seven troops the first levelling used up two and the second two more, which leaves
        // three: the levelled Pikes, the locked RedGuard and the Archers at index 5, tapped when
        // the cap was already reached.
        Assert.Equal(3, TroopModel.Instance.Length);
    }

    /// <summary>
    /// Goes by ID, since sorting moves the cards about in the list.
    /// </summary>
    static Target Card(TroopData troop) => Target.Of<TroopsItem_New>(card => card.troopID == troop.ID);

    string[] Outcome(string window) =>
        [
            .. new[] { "Text_HeroLevel", "Text_SliderExp", "Text_AddExp", "TroopBuff/Value" }.Select(part =>
                Read(Named($"{window}/{part}").Number(1))
            ),
        ];
}
