/*
 * Opens the team windows on the running engine and clicks through them. The constructor listens
 * for the two messages the editors send, so that Sent can count them, and a test answers by
 * calling the model's SC method itself, or not at all. Each test starts with three heroes and with
 * hero 1 in the first position of saved team 1. Run lets time pass, which the timeout and the
 * picker's slide depend on.
 */
using System.Numerics;
using msg;
using Orvex.Engine;
using Orvex.UI;

/// <summary>The editors with a test in the servers' place, which may refuse or stay silent.</summary>
public sealed class TeamEditorTests : GameTest
{
    const int Editor = WindowType.Window_EditTeam;
    const int HeroPicker = WindowType.Window_ChangeHeroForEditTeam_New;
    const string Blocker = "GameButton_BeforBattleBG";

    public TeamEditorTests()
    {
        Listen(MsgDef.CSSaveTeam, MsgDef.CSStageLevelBattleNew);
        PlayerModel.Instance.Level = 1;
        PlayerModel.Instance.MaxHeroBagNum = 1000;
        PlayerModel.Instance.PveEnergy = 30;
        Own(1101, 1201, 1301);
        TroopModel.Instance.Load([], []);
        ItemModel.Instance.Load([], []);
        // Written straight into the saved team, so no working copy exists when an editor opens.
        // Hero 1 is the one of kind 1101.
        Teams.GetTeamData(1).heroDict[1] = 1;
    }

    static EditTeamNewModel Teams => EditTeamNewModel.Instance;

    [Fact]
    public void A_silent_server_holds_the_editor_for_fifteen_seconds_and_a_refusal_not_at_all()
    {
        var editor = OpenEditor(OpenEditTeamType.FromBattleBefore);
        Click(editor, "GameButton_Fight");
        // The first click is still unanswered, so this one must not send a second message.
        Click(editor, "GameButton_Fight");
        Run(14);
        // Fourteen seconds are within the wait, so going back has to be ignored and the editor
        // stays open.
        editor.OnBack();
        Assert.Equal((1, true, true), (Sent<CSStageLevelBattleNew>().Count, Shows(editor, Blocker), editor.IsOpen));
        // Now sixteen seconds have passed, and the blocker must have gone without an answer.
        Run(2);
        Assert.False(Shows(editor, Blocker));

        Click(editor, "GameButton_Fight");
        // The refusal must lift the blocker without the fifteen seconds; the count of 2 shows that
        // the click after the timeout was sent.
        BattleServerModel.Instance.SCStageLevelBattle(new() { result = false });
        Run();
        Assert.Equal((2, false), (Sent<CSStageLevelBattleNew>().Count, Shows(editor, Blocker)));
        editor.OnBack();
        Assert.False(editor.IsOpen);
    }

    [Fact]
    public void Apply_closes_only_when_the_server_has_taken_the_teams()
    {
        var editor = OpenEditor(OpenEditTeamType.FromHeroList);
        // The new name makes the working copy differ from the saved team, which gives Apply
        // something to save.
        Teams.SetTeamName(1, "Owls");
        Click(editor, "GameButton_Apply");
        Teams.SCSaveTeam(new() { result = false });
        Run();
        // After a refusal both the window and the working copy remain, so the player's changes are
        // not lost.
        Assert.Equal((true, true), (editor.IsOpen, Teams.IsEditTeam()));

        Teams.SCSaveTeam(new() { result = true });
        Run();
        Assert.False(editor.IsOpen);
    }

    [Fact]
    public void A_hero_who_was_used_up_meanwhile_is_not_saved()
    {
        // Puts hero 3 into position 2 of the working copy. The next line loads a store without
        // that hero, so only hero 1 may reach the message.
        Teams.SetTeamHeroInfo(1, 2, 3, int.MaxValue);
        Own(1101, 1201);
        Click(OpenEditor(OpenEditTeamType.FromHeroList), "GameButton_Apply");
        Assert.Equal([1], Sent<CSSaveTeam>().Single().teams.Single().items.Select(static slot => slot.heroId));
    }

    [Fact]
    public void A_picker_that_is_closed_while_it_slides_in_leaves_the_editor_standing()
    {
        var editor = OpenEditor(OpenEditTeamType.FromHeroList);
        // The first round builds and closes the picker. The second show reuses the same window,
        // which the check on this variable relies on.
        var picker = Show(HeroPicker, new TeamPicker.Param(1, 0, 2, Editor, editor.Data));
        Run(1);
        picker.OnBack();
        Run(1);

        WindowManager.ShowWindow(HeroPicker, new TeamPicker.Param(1, 0, 2, Editor, editor.Data));
        // A twentieth of a second catches the picker open but still on its way in, when closing it
        // could also hit the editor below.
        Run(0.05f);
        Assert.Equal((true, true), (editor.IsOpen, picker.IsOpen));
        picker.OnBack();
        Run(1);
        // The position being edited must be back at 0, or later cost checks would still refer to
        // it.
        Assert.Equal((true, false, 0), (editor.IsOpen, picker.IsOpen, Teams.OperatePosition));
    }

    [Fact]
    public void Three_hundred_heroes_need_no_more_cards_than_a_screen_full()
    {
        Own([.. Enumerable.Repeat(1101, 300)]);
        var picker = Show(HeroPicker, new TeamPicker.Param(1, 0, 2, Editor, null));
        var list = picker.Bind<ScrollViewLoop>("Bottom/Image_Bg/List");
        // The list knows all 300 entries but keeps only 25 card objects, which it has to reuse
        // while scrolling.
        Assert.Equal((300, 25), (list.MaxCount, list.Content!.ChildCount));
    }

    /// <summary>
    /// Heroes 1201 and 1301 change places with the level's rules: team 601 offers 1301 earlier
    /// under 44 but not under 43. All three stay in the list, since the rules affect only the
    /// order.
    /// </summary>
    [Theory]
    [InlineData(501, 5, new[] { 1101, 1301, 1201 })]
    [InlineData(601, 43, new[] { 1101, 1201, 1301 })]
    [InlineData(601, 44, new[] { 1101, 1301, 1201 })]
    public void Those_whom_a_level_admits_are_offered_first(int team, int rules, int[] expected)
    {
        var picker = Show(HeroPicker, new TeamPicker.Param(team, rules, 1, Editor, null));
        var cards = picker.Bind<ScrollViewLoop>("Bottom/Image_Bg/List").SceneObject.GetComponentsBelow<HeroItem_New>();
        Assert.Equal(expected, cards.Select(static card => card.Sn));
    }

    [Fact]
    public void A_condition_that_is_named_twice_keeps_its_first_place_and_its_last_value()
    {
        // Type 3 comes first with 5 and again with 2, so the hero condition stays in front but
        // takes the 2. Type 9 has no parameter and yields no condition.
        var row = new ConfSpecialAttack
        {
            type1 = 3,
            par1 = [5],
            type2 = 6,
            par2 = [4],
            type3 = 3,
            par3 = [2],
            type4 = 9,
            par4 = [],
        };
        Assert.Equal(
            [new(EditTeamConditionType.Hero, 2), new(EditTeamConditionType.Troop, 4)],
            Window_EditTeamByCondition.ConditionsOf(row).ToList()
        );
    }

    [Theory]
    [InlineData(90, "13")]
    [InlineData(9000, "35")]
    public void A_mine_team_digs_until_its_shift_ends(int seconds, string dug)
    {
        // Times are in milliseconds and the speed is per minute. After 90 seconds, 10 + 1.5 * 2.5
        // = 13.75 is shown as 13. After 9000 seconds only the ten minutes up to endTime count,
        // which gives 10 + 25 = 35.
        var start = PlayerInfoModel.Instance.CurrentTimestampMiSecond - seconds * 1000;
        Teams.SCTeamUpdate(new() { mineTeams = { 301 } });
        MineBattleModel.Instance.mMineTeamList =
        [
            new()
            {
                teamId = 301,
                status = 1,
                startTime = start,
                endTime = start + 600_000,
                storeNumTime = start,
                storeNum = 10,
                speed = 2.5,
            },
        ];
        var editor = Show(WindowType.Window_EditTeamMineWar, new Window_EditTeamMineWar.Param(303));
        Assert.EndsWith(dug, TextAt(editor, "Image_Bottom/ActivateGroup/Text_Collected"));
    }

    /// <summary>
    /// The card measures 100, so a move counts from about 50 on. Each axis is measured alone: 40
    /// and 40 make a path of over 56 and still only drag. If both axes reach the length, up wins
    /// over sideways; downwards is a plain drag.
    /// </summary>
    [Theory]
    [InlineData(40, 40, "drag")]
    [InlineData(0, 60, "lift up")]
    [InlineData(-60, 60, "lift up")]
    [InlineData(60, 0, "sideways")]
    [InlineData(0, -60, "drag")]
    public void A_drag_counts_once_it_is_half_as_long_as_the_card(float x, float y, string expected)
    {
        var card = new SceneObject("Card", OpenEditor(OpenEditTeamType.FromHeroList).ViewRoot!.Transform);
        card.Transform.Size = new(100);
        card.AddComponent<Image>();
        var touch = card.AddComponent<EditModelItemTouch>();
        List<string> heard = [];
        touch.OnDragEvent += _ => heard.Add("drag");
        touch.OnStartDragUpOutItem += _ => heard.Add("lift");
        touch.OnDragUpOutItem += _ => heard.Add("up");
        touch.OnStartDragHorizontal += _ => heard.Add("sideways");

        Vector2 middle = new(540, 960);
        // The engine runs between the pointer's steps so that press, move and release are each
        // handled on their own.
        Run();
        PointerInput.Press(middle);
        Run();
        PointerInput.Move(middle + new Vector2(x, y));
        Run();
        PointerInput.Release(middle + new Vector2(x, y));
        Run();
        // The direction must be cleared on release, or the next drag would start with the old one.
        Assert.Equal((expected, EditModelItemTouch.DragDirection.None), (string.Join(' ', heard), touch.curDirection));
    }

    static UIWindow OpenEditor(OpenEditTeamType kind) => Show(Editor, new Window_EditTeam.Param(kind, 10101, 1));

    /// <summary>The heroes' ids count from 1.</summary>
    static void Own(params int[] kinds)
    {
        var heroes = kinds.Select(static _ => new HeroData()).ToArray();
        foreach (var (index, hero) in heroes.Index())
            hero.InitData(
                new DHero
                {
                    id = index + 1,
                    confId = kinds[index],
                    level = 1,
                    rank = 1,
                    skillLevel = 1,
                }
            );
        // Load replaces the whole store, which is how a shorter list makes a hero disappear.
        HeroModel.Instance.Load([.. heroes.Select(static hero => hero.ID)], heroes);
    }
}
