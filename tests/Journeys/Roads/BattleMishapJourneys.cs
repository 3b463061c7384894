/*
 * Plays two battles through trouble from outside: one keeps going while its window changes shape,
 * is paused and loses its line, the other starts on a battlefield that can't be downloaded at
 * first. Taps drive the game as a player would, and Step reaches into the engine for what no tap
 * can do. The steps build on each other, so their order within a journey matters.
 */
using Orvex.Engine;

namespace Kettlehelm.Journeys;

/// <summary>What may happen to the window and the line on the way into a battle, and in it.</summary>
public sealed class BattleMishapJourneys : Journey
{
    /// <summary>The first level whose battlefield is not in the package.</summary>
    const int FarLevel = 11401;

    /// <summary>The battle's replay at the journey's end proves that none of it has changed a rule.</summary>
    [Journey]
    public void A_battle_goes_on_through_other_shapes_a_minimised_window_and_a_lost_line()
    {
        Start(Gm.Level(12), Gm.Hero(4101, 30), Gm.Hero(3101, 30), Gm.Pass(10104));
        FieldTheStrongest(items: []);
        FightLevel(10105);
        // Has to be read before the first resize, since the step that brings the window back
        // restores these numbers.
        var (width, height) = Options.Shape;
        // Stops as soon as the group has a child, so that the resize meets cards in mid-flight.
        PlayUntil(static () => SceneObject.Find("commonAttItemGroup")!.Transform.ChildCount > 0, "cards fly");
        Step("make the window wide", static () => Screen.SetPixelSize(900, 1200));
        Tap("autoBtn");
        AwaitTurn();
        Hold(AnyEnemy, () => See("MonsterTip"));
        Step("make it small and tall", static () => Screen.SetPixelSize(270, 520));
        Swap();

        Step("minimise it", static () => EngineLoop.SetPaused(true));
        LetPass(minutes: 5);
        Step("bring it back", () =>
        {
            Screen.SetPixelSize(width, height);
            EngineLoop.SetPaused(false);
        });
        AwaitTurn();
        // The swap falls between the loss and the return of the line, so the battle has to take it
        // while cut off.
        LoseLine();
        Swap();
        RegainLine();

        PlayToTheEnd();
        See("VICTORY");
        Tap("Next");
        See(LevelOnMap(10106));
    }

    [Journey]
    public void A_battlefield_that_cannot_be_fetched_is_told_and_comes_at_the_next_try()
    {
        // Install and Launch are called one by one, because the download must be switched off
        // before the player is home.
        Install(Gm.SkipTutorial, Gm.Level(60), Gm.FullEnergy, Gm.Pass(11306));
        Launch();
        // As if the download in the background had not got so far.
        Scene.Roots.Select(static root => root.GetComponent<Main>()).OfType<Main>().Single().enableAutoDownload = false;
        ReachHome();
        EnterChapter(ConfLevelInfo.Get(FarLevel)!.chapter);
        var hasFailed = false;
        LogHub.OnLine += line => hasFailed |= line.Text.Contains("load fail");
        Tolerate("async load resources failed");
        Tolerate("load fail");
        Step("lose the way to the pictures", static () => RemoteResourcesManager.Instance.ReadLocalFileList("http://127.0.0.1:9/"));
        Tap(LevelOnMap(FarLevel));
        Tap("To battle");
        Tap("GameButton_Fight");
        See("reconnect_title_network", seconds: 60);
        Assert.True(hasFailed);
        Assert.True(AppEngine.Instance!.ToCheckAsset);

        // The address must be whole again before the dialog is confirmed, or the second try would
        // fail like the first.
        Step("find it again", static () =>
            RemoteResourcesManager.Instance.ReadLocalFileList(
                $"{GlobalConstants.GetAssetUrl()}{GlobalConstants.ClientVersion}/{CPathManager.Instance.assetRootDir}/"
            )
        );
        Tap("GameButton_Notarize");
        ReachHome();
        FightLevel(FarLevel);
        // The name of the sprite on show is compared with the configured one, so a substitute
        // picture under another name doesn't pass.
        var ground = SceneObject.Find("bgMap")!.GetComponent<BattleBackdrop>()!.Grounds[0].Sprite!.Name;
        Assert.Equal(Battlefields.OfLevel(FarLevel)!.groundMap, ground, ignoreCase: true);
    }

    void ReachHome()
    {
        WaitUntil(static () => ScreenManager.Navigator?.IsOpen(ScreenType.HOME_SCREEN) == true, "the player is home", seconds: 60);
        GoHome();
    }
}
