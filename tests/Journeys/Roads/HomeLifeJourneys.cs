/*
 * Plays the home screen as a player would, through taps, scrolling and the passing of game time.
 * Each journey sets up its own game with Start, so none relies on what another left behind. Those
 * about clouds and held land follow one path of upgrade, fight and return, while those about
 * people and geese search for moving figures and test what lies topmost under them. Checks read
 * the screen, the window manager or the scene's order of children.
 */
namespace Kettlehelm.Journeys;

public sealed class HomeLifeJourneys : Journey
{
    [Journey]
    public void Clouds_lift_as_the_stronghold_grows_and_zombies_hold_the_land_under_them()
    {
        Start(
            Gm.Level(12),
            Gm.Hero(4101, 30),
            Gm.Hero(4201, 30),
            Gm.Hero(4301, 30),
            Gm.Hero(4401, 30),
            Gm.Hero(4501, 30),
            GmBuilding(eBuildingType.Stronghold, 4),
            GmBuilding(eBuildingType.FoodStorage, 4),
            Gm.Food(3000)
        );
        FieldTheStrongest(items: []);
        ScrollTo("LockText");
        See(TextOf("build_ground_unlock_001", 5));
        Picture("clouds");
        // The Stronghold starts at 4 and the clouds' text names 5, so this single upgrade has to
        // lift them. Ten minutes are given for it before the land below is looked at.
        Upgrade(eBuildingType.Stronghold);
        LetPass(minutes: 10);
        See("CLEAR AREA");
        TapOnMap(Plot(1018));
        Wait(1);
        Picture("held land");
        // A plot on held land must not open anything. The same plot, 1018, opens the building list
        // at the end, once its area is freed.
        Assert.True(IsHome);

        var food = Food;
        // One point short of the limit of level 12, the reward of the next fight is enough to
        // reach level 13, whose message is awaited below.
        OnServers("come close to the next level", static player => player.Human.exp = ConfHuman.Get(12)!.exp - 1);
        TapOnMap("HomeZombieSign_Area_3");
        Tap("To battle");
        Fight();
        PlayToTheEnd();
        Wait(4);
        Tap("GameButton_Next");
        See(TextOf("player_level_up_dexc_001", 13));
        Back();
        WaitUntil(() => IsHome, "the player is home");
        SeeNo("CLEAR AREA");
        Assert.True(Food > food);
        Picture("freed");
        // The freed land must come back from what was saved, not just from what the running game
        // remembers.
        Restart();
        TapOnMap(Plot(1018));
        See("Window_ConstrustListScript");

        static Target Plot(int id) => Target.Of<HomeGrid>(plot => plot.gridId == id);
    }

    [Journey]
    public void Who_gives_up_a_fight_for_the_land_gets_the_advice_at_home()
    {
        Start(Gm.Level(12), GmBuilding(eBuildingType.Stronghold, 5));
        TapOnMap("HomeZombieSign_Area_3");
        Tap("To battle");
        Fight();
        PlayToTheEnd();
        Tap("Give up");
        Back();
        Assert.True(FramesUntil(static () => Sees("My heroes"), 1));
        Back();
        // Giving up frees nothing, so the sign still stands there.
        See("HomeZombieSign_Area_3");
        Tap("Button_World");
        See("ChapterItem1");
    }

    [Journey]
    public void A_house_gets_its_taps_though_somebody_walks_behind_it()
    {
        Start(Gm.Veteran);
        Catch(
            "a house that hides somebody",
            static () => Target.Of<HomeFigure>(IsHidden).Find().FirstOrDefault(),
            static () => WindowManager.IsOpen(WindowType.Window_BuildingOperate),
            seconds: 120
        );

        // A figure counts as hidden if the topmost hit at its centre belongs to a plot that lies
        // lower, and thus further in front. A plot at Y 100 hides a figure at 140, but not one at
        // 100.
        static bool IsHidden(HomeFigure figure) =>
            figure.OnClick != null
            && HitTest.Top(figure.Transform.OnScreen().Center)?.GetComponentAbove<HomeGrid>() is { } plot
            && plot.Transform.LocalPosition.Y < figure.Transform.LocalPosition.Y;
    }

    [Journey]
    public void People_wave_and_geese_fall_when_they_are_tapped()
    {
        Start();
        // The first lambda stores whom it found and the second one asks that same figure, so the
        // search has to run before the check.
        HomeFigure? person = null;
        Catch(
            "somebody who passes",
            () => (person = NearTheMiddle<HomeFigure>(figure => figure.OnClick != null && IsInTheOpen(figure)))?.Transform,
            () => person!.Looks.Exists(look => look.CurrentMove == HomeFigure.Wave),
            seconds: 60
        );

        HomeBird? goose = null;
        Catch(
            "a goose",
            () => (goose = NearTheMiddle<HomeBird>(IsOnTop))?.icon.Transform,
            () => !goose!.SceneObject.ActiveInScene,
            seconds: 120
        );
        Picture("geese");

        static bool IsOnTop(HomeBird bird) => HitTest.Top(bird.icon.Transform.OnScreen().Center) == bird.icon.SceneObject;

        // The background being topmost at the figure's centre shows that no building covers that
        // spot.
        static bool IsInTheOpen(HomeFigure figure) => HitTest.Top(figure.Transform.OnScreen().Center)?.Name == "Near_Bg";

        // Accepts what has its centre between 20% and 80% of the screen on both axes, as 0.2 + 0.6
        // = 0.8, which keeps a moving target away from the edges. Gives null if nobody is there.
        static T? NearTheMiddle<T>(Func<T, bool> which)
            where T : Component =>
            Target
                .Of(which)
                .Find()
                .Find(at => new Rect(Screen.Size / 5, Screen.Size * 0.6f).Contains(at.OnScreen().Center))
                ?.GetComponent<T>();
    }

    [Journey]
    public void Who_walks_behind_a_house_is_hidden_by_it()
    {
        Start(Gm.Veteran);
        Assert.True(Target.Of<HomeFigure>().Find().Count > 3);
        for (var looks = 0; looks < 12; looks++)
        {
            Wait(5);
            var stage = Target.Of<HomeFigure>().Find()[0].Parent!;
            // Later children are drawn over earlier ones, so Y has to fall along the list. The
            // sort is stable, so figures of equal Y can't fail the check.
            Assert.Equal(stage.Children.OrderByDescending(static at => at.LocalPosition.Y), stage.Children);
        }
    }

    [Journey]
    public void The_home_is_there_in_the_very_frame_in_which_the_window_before_it_closes()
    {
        Start();
        Tap("Button_Bag");
        Step("go back", () =>
        {
            KeyInput.Press(Key.Escape);
            Frames(Machine.FrameSeconds);
            KeyInput.Release(Key.Escape);
            // Asked once, after a single frame with the key held, since waiting for the button
            // would hide a gap between the two windows.
            Assert.True(Sees("Button_World"));
        });
    }

    [Journey]
    public void The_phone_box_leads_to_the_help_page()
    {
        Start();
        TapOnMap("ServiceBuilding");
        Wait(1);
        Picture("help");
        // Either sign is enough: the home has been left or a page has been opened.
        Assert.False(IsHome && OpenedPages.Count == 0);
    }

    [Journey]
    public void A_full_base_gathers_over_night()
    {
        Start(Gm.Veteran);
        LetPass(hours: 10);
        Wait(6);
        Picture("morning");
        var zoom = GlobalConstants.ScreenMoveCtl!.CurrentScale;
        // The wheel turns above a balloon, which must not keep the zoom from the map.
        Wheel(Target.Of<BuildingBalloon>(static _ => true), 1);
        Assert.True(GlobalConstants.ScreenMoveCtl.CurrentScale > zoom);
        ScrollTo("Pos1040");
        Picture("south");
        ScrollTo("Falls");
        Picture("north");
    }
}
