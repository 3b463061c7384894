/*
 * Checks where JumpManager and GotoUtil lead the player, and when the black cover over a change of
 * screens goes away. The constructor registers a home screen that takes three seconds to load and
 * a screen that refuses to open, and records each MOVE_TO_BUILDING in moves. Pass drives the
 * clock. SlowScreen asks for the waiting jump once it opens, and only then does a target appear in
 * moves.
 */
using msg;
using Orvex.Engine;
using Orvex.UI;

public sealed class NavigationTests : ShippedContentTest
{
    readonly List<object?> moves = [];

    public NavigationTests()
    {
        ScreenManager.RegistScreen<SlowScreen>(ScreenType.HOME_SCREEN, "slow", "slow", AlignType.Center, false, "");
        ScreenManager.RegistScreen(ScreenType.SELECT_GATE, typeof(UnwillingWindow), null, AlignType.Center);
        NotificationManager.Instance.Add(ApplicationCMD.MOVE_TO_BUILDING, Note);
    }

    static TransitionsState Cover => BlackTransitionsManager.Instance.State;

    [Fact]
    public void The_cover_stays_until_a_slow_screen_is_there_which_then_gets_its_place()
    {
        // Half a second before the screen is loaded the cover is still up and nothing has been
        // reported. After three more seconds the cover is gone and the 7 has arrived exactly once.
        JumpManager.Instance.Jump(eJumpType.HomeBuilding, 7);
        Pass(SlowScreen.Seconds - 0.5f);
        Assert.Equal(TransitionsState.Open, Cover);
        Assert.Empty(moves);
        Pass(3);
        Assert.Equal(TransitionsState.None, Cover);
        Assert.Equal([7], moves);

        // The home screen is already open now, so there is no cover, and the next place arrives
        // almost at once.
        JumpManager.Instance.Jump(eJumpType.HomeBuilding, eBuildingType.Forge);
        Assert.Equal(TransitionsState.None, Cover);
        Pass(0.1f);
        Assert.Equal([7, eBuildingType.Forge], moves);
    }

    [Fact]
    public void The_cover_goes_when_the_screen_refuses_to_come()
    {
        JumpManager.Instance.EnterMapS1Screen(true, 0, false, true);
        Pass(2);
        Assert.Equal(TransitionsState.None, Cover);
    }

    [Fact]
    public void Each_player_returns_to_their_own_season()
    {
        PlayerModel.Instance.ID = 1;
        JumpManager.Instance.SaveSeason(3);
        PlayerModel.Instance.ID = 2;
        // Player 2 has saved nothing and gets season 1, not the 3 of player 1.
        Assert.Equal(1, JumpManager.Instance.WorldMapSeason);
        PlayerModel.Instance.ID = 1;
        Assert.Equal(3, JumpManager.Instance.WorldMapSeason);
    }

    [Theory]
    [InlineData(eTurnToType.BuildingType, 0, 1)]
    [InlineData(eTurnToType.BuildingTypeOrGridType, 3, 2)]
    [InlineData(eTurnToType.BuildingTypeOrGridType, 1, null)]
    public void A_task_leads_to_the_building_that_can_fulfil_it(eTurnToType type, int level, int? building)
    {
        const int FirstFarm = 16001;
        // Three farms with the building ids 1 to 3 and successive configurations. In the second
        // case the value 3 leads to building 2, and in the third the value 1 leads nowhere. The
        // expected numbers are those of buildingId, not of id.
        for (var i = 0; i < 3; i++)
            HomeModel.Instance.SetBuilding(
                new DCommonBuilding
                {
                    id = 1002 + i,
                    buildingId = 1 + i,
                    confId = FirstFarm + i,
                }
            );
        GotoUtil.GotoWindow(WindowType.Window_ChapterMission, type, [(int)eBuildingType.Farm, (int)eBuildingGrid.Resource], 0, 3, [level]);
        Pass(SlowScreen.Seconds + 2);
        // No move gives null, and more than one makes SingleOrDefault throw, so the task may lead
        // to one place at most.
        Assert.Equal(building, moves.SingleOrDefault());
    }

    static void Pass(float seconds)
    {
        // Small steps, because the timers have to be updated along with the engine.
        for (; seconds > 0; seconds -= 0.1f)
        {
            Run(0.1f);
            TimerManager.Update();
        }
    }

    void Note(object? place) => moves.Add(place);

    sealed class SlowScreen : UIScreen
    {
        public const float Seconds = 3;

        /// <summary>
        /// Neither template nor isAsync plays a part: the view is built by hand after the delay. It
        /// has to exist before onComplete reports the screen as loaded.
        /// </summary>
        public override void Load(string? templateName, Action<IView>? onComplete, Action<float, string>? onProgress, bool isAsync) =>
            EngineUtil.SetTimeOut(Seconds, () =>
            {
                ViewRoot = new SceneObject("home");
                ViewRoot.AddComponent<Canvas>();
                onComplete?.Invoke(this);
            });

        protected override void OnOpen()
        {
            base.OnOpen();
            // Hands over the place that Jump left waiting while the screen was loading.
            JumpManager.Instance.CheckHomeJump();
        }
    }
}
