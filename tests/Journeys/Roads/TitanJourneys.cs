/*
 * Follows titan hunts from the first look to the loot, including a titan that escapes, one that
 * falls and one struck with harpoons. `Strike` carries an attack from the titan's window to its
 * result, and the team fielded beforehand decides how hard it hits. Time is moved with `LetPass`,
 * and the harpoon journey sets the titan and the player's flags directly on the servers to reach a
 * state that would take many attacks.
 */
extern alias servers;
using Server = servers::Kettlehelm.Servers.Game;

namespace Kettlehelm.Journeys;

public sealed class TitanJourneys : Journey
{
    const int Harpoon = 621;

    [Journey]
    public void A_titan_that_is_struck_only_once_escapes()
    {
        Start(Gm.Veteran);
        // A weak team keeps the single strike from felling the titan, which has to survive in
        // order to escape.
        FieldTheWeakest();
        Tap("Button_Alliance");
        LetPass(minutes: 10);
        Tap("Titans");
        Tap("MoreButton");
        Tap(Named("Attacker").Number(1));
        See("Window_RaidPlayerInfo/Plate");
        Back();
        Tap("OK");
        Picture("the titan's page");

        Tap("Attack");
        Back();
        Back();
        Tap("Button_World");
        Tap("GameButton_Titan");
        Picture("the titan on the map");
        Assert.NotEqual(Vector2.Zero, Hunt.CurTitanPos);
        Tap("BossItem/Titan");
        Tap("SpeclalSkill");
        Tap("Loot");
        Tap("Rect_BossEnergy");
        Strike();
        Assert.Equal(Hunt.AllianceTitanBattleResult.Damge, ReadNumber("Panel/Damage"));
        Back();
        Assert.Contains(PlayerModel.Instance.Name!, Read(Named("Log/Attack").Number(1)));
        Back();
        See("BossItem/Titan");
        // With the titan itself in view, the button that leads to it must be gone.
        SeeNo("GameButton_Titan");

        Leave();
        LetPass(hours: 23);
        ArriveAt("Window_AllianceTitanHuntResultsScript");
        See("titan_escaped_desc_001");
        Tap("GameButton_Award");
        Tap("Collect");
    }

    [Journey]
    public void A_titan_falls_to_the_last_blows_and_the_next_one_is_awaited()
    {
        Start(Gm.Veteran, Gm.Level(45));
        FieldTheStrongest([]);
        JoinAlliance("Quiet Hearth");
        LetPass(hours: 18);
        Tap("Titans");
        Tap("Attack");
        // At most three strikes are allowed; a fourth round would start with 0 and fail. "Attack
        // again" returns to the titan's window, where `Strike` begins.
        for (var flags = 3; Hunt.IsHunting; flags--)
        {
            Assert.NotEqual(0, flags);
            Strike();
            Tap(Hunt.IsHunting ? "Attack again" : "To the map");
        }
        See("BossItem/Clock");
        Tap("Button_World");
        // The results come up on their own once the player is on the map, so they are awaited and
        // not opened.
        AwaitPopUp(Target.Containing(TextOf("ui_tips_title_titan_results")));
        Picture("the loot");
        Tap("Collect");

        GoHome();
        Tap("Button_Alliance");
        Tap("Titans");
        See("Item1/Next");
        Picture("the wait for the next");
        Tap("Details");
        SeeNo("Titan/Health");
        Picture("the fallen titan");
        // The wait for the next titan ends within these two hours while the page stays open, so
        // the health bar must appear without a reload.
        LetPass(hours: 2);
        See("Titan/Health");
    }

    [Journey]
    public void A_rare_titan_is_harpooned_until_the_flags_run_out()
    {
        Start(Gm.Veteran, Gm.Level(45), GmBuilding(eBuildingType.HunterLodge, 1), Gm.Item(Harpoon, 5));
        FieldTheStrongest([Harpoon]);
        JoinAlliance("Quiet Hearth");
        // The titan is changed before `Tell` sends it out, so the clients get the new values.
        // Seven harpoon hits are booked and one flag is left, which makes the next attack the
        // eighth hit and also the last the player can afford.
        OnServers("a rare titan comes, and the player has one flag left", static player =>
        {
            var alliance = Server.Alliances.Of(player)!;
            var titan = Server.Titans.Of(alliance).Titan!;
            (titan.sn, titan.hp, titan.harpoonAttackNum) = (70019, 290_000, 7);
            alliance.Tell(new() { bossInfo = titan });
            player.Human.bossEnergy = 1;
        });
        Tap("Titans");
        Tap("HarpoonHitGroup");
        See(TextOf("titan_harpoon_tips_title", 7));
        Picture("harpoons on the titan's page");
        Tap("Attack");
        Tap("Relation");
        Tap("Drop");
        Tap("Attack");
        Fight();
        // Choosing the harpoon alone does nothing to the count; it needs an enemy as its mark.
        Tap("BattleItem1/BattleItemClick");
        Tap(AnyEnemy);
        PlayToTheEnd(WindowType.Window_AllianceTitanHuntResult);
        Tap("Attack again");
        // One harpoon was thrown, so the title goes from 7 to 8.
        Assert.Equal(8, ReadNumber("HarpoonHitGroup/Title"));

        Tap("Attack");
        // The single flag went into the last attack, so Fight must open the window for missing
        // titan energy.
        Tap("GameButton_Fight");
        See("energy_out_panel_title_titan_energy");
        Tap("GameButton_Middle");
    }

    /// <summary>From the titan's window to the result of an attack.</summary>
    void Strike()
    {
        Tap("Attack");
        Fight();
        PlayToTheEnd(WindowType.Window_AllianceTitanHuntResult);
    }
}
