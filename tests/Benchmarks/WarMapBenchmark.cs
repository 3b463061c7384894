/*
 * Times frames of the alliance war's map. Start gives the model a war between two sides of 30 by
 * calling its message handlers directly, opens the map and checks that all figures are there.
 * Frame moves the camera and steps the engine; FrameWithAnUpdate first hands the model an empty
 * update and then runs the same Frame, so the difference between the two is the cost of the news.
 */
using BenchmarkDotNet.Attributes;
using msg;
using Orvex.Engine;
using Orvex.UI;

/// <summary>The war's map with sixty figures, up to its drawing calls: a frame while it glides, and one with news of the war.</summary>
[MemoryDiagnoser]
public class WarMapBenchmark
{
    const string Template = "Window_Alliance/Screen_AllianceWarMap";
    const long Now = 1_700_000_000_000;
    const int Fighters = 30;

    /// <summary>
    /// Goes on counting from one invocation to the next, so the camera glides on without a jump.
    /// </summary>
    int frames;

    [GlobalSetup]
    public void Start()
    {
        NullScreen.Open();
        PlayerInfoModel.Instance.LoadServerTime(Now);
        AllianceModel.Instance.HasLeague = true;
        // Makes the player's alliance the one that Side(1) describes below.
        AllianceModel.Instance.MyAllianceInfo.Id = 1;
        AllianceModel.Instance.War.SCLeagueWarInit(
            new()
            {
                warStatus = (int)AllianceWarStage.BattleBegan,
                nextTime = Now + TimeSpan.MillisecondsPerDay,
                warInfos = [Side(1), Side(2)],
            }
        );
        var map = new Screen_AllianceWarMap();
        map.Load(Template, Template, null, null, isAsync: false);
        var data = new Screen_AllianceWarMap.Param(ScreenType.HOME_SCREEN, IsBattle: true);
        map.Show(LayerManager.GetLayerContainer(LayerType.ScreenLayer)!, data, AlignType.Center, null, null);
        // Figures are counted only after a first step. Frame needs the map to be shown already, as
        // it uses ScreenMoveCtl without a null check.
        Frame();
        if (map.ViewRoot!.GetComponentsBelow<AllianceWarMemberItemScript>().Count() != 2 * Fighters)
            throw new InvalidOperationException("The map hasn't opened.");
    }

    [Benchmark]
    public void Frame()
    {
        var camera = GlobalConstants.ScreenMoveCtl!;
        // The camera swings 300 units up and down; one full swing takes 2π * 30, or about 188
        // frames.
        camera.Point = new(0, 300 * MathF.Sin(frames++ / 30f));
        camera.UpdatePosition(false, false);
        EngineLoop.Step(1 / 60f);
    }

    /// <summary>Every update fills all figures anew.</summary>
    [Benchmark]
    public void FrameWithAnUpdate()
    {
        AllianceModel.Instance.War.SCLeagueWarUpdate(new());
        // Notifications are handled before the step, so that what the update sets off falls into
        // the measured frame.
        NotificationManager.Instance.Update();
        Frame();
    }

    /// <summary>
    /// Fighters get the numbers 101 to 130 on side 1 and 201 to 230 on side 2, so no two figures
    /// share one.
    /// </summary>
    static DLeagueWarInfo Side(long id) =>
        new()
        {
            leagueId = id,
            gridChange = true,
            grids = [.. Enumerable.Range(1, Fighters).Select(number => Fighter(100 * id + number))],
        };

    static DWarGrid Fighter(long id) =>
        new()
        {
            humanId = id,
            name = $"Fighter {id}",
            imageId = 201,
            medal = 900,
            heroChange = true,
            heros = [.. Enumerable.Range(1, TeamData.Positions).Select(Defender)],
        };

    /// <summary>
    /// Positions start at 1, so the heroes have the configurations 1101, 1201 and so on, a
    /// different one for each place in the team.
    /// </summary>
    static DWarGridHero Defender(int position) =>
        new()
        {
            hp = 100,
            hero = new()
            {
                position = position,
                hero = new()
                {
                    confId = 1001 + 100 * position,
                    level = 1,
                    rank = 1,
                },
            },
        };
}
