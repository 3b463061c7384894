/*
 * Opens the hero, troop and artifact windows on shipped content and checks what they show, beside
 * a few rules that need no window, such as training chances and level gains. RosterTest supplies
 * the heroes and troops, Open puts a window up, Run lets time pass for it, and Shows looks for a
 * named part in its view. The models are shared singletons that open windows follow, so a test
 * changes a model, runs and then looks again. Changes that come with a message need that Run
 * before the view is checked.
 */
using msg;
using Orvex.Engine;
using Orvex.UI;
using static OpenHeroInfoType;

public sealed class HeroWindowTests : RosterTest
{
    /// <summary>
    /// Each row pairs the place a hero is opened from with the optional parts that must show,
    /// separated by blanks. An empty string means that none of them may show.
    /// </summary>
    [Theory]
    [InlineData(FromHeroList, "GameButton_UnLock GameButton_Magnify Image2 GameButton_Talent GameButton_LevelUp")]
    [InlineData(None, "GameButton_UnLock GameButton_Magnify Image2 GameButton_OK")]
    [InlineData(FromDispatch, "GameButton_UnLock GameButton_Magnify")]
    [InlineData(FromRaids, "Image2 GameButton_OK")]
    [InlineData(FromBuildTrain, "Image2 GameButton_OK GameButton_OK_All")]
    [InlineData(FromSummonYear, "SummonInfoObj SummonYearInfoObj GameButton_OK")]
    [InlineData(FromMineTeamInfo, "")]
    public void Where_a_hero_is_opened_from_decides_what_is_offered(OpenHeroInfoType from, string offered)
    {
        // The found names are joined in this order, so the expected strings must list theirs in
        // the same order.
        const string Optional =
            "GameButton_UnLock GameButton_Magnify SummonInfoObj SummonMonthInfoObj SummonYearInfoObj Image2 GameButton_Talent "
            + "GameButton_LevelUp GameButton_OK GameButton_OK_All";

        // OK_All is handed over in every case, yet its button may show only for FromBuildTrain, so
        // having the callback is not enough to bring it up.
        var window = OpenInfo(new(Hero(rank: 2), from, OK_All: static () => { }));

        Assert.Equal(offered, string.Join(' ', Optional.Split(' ').Where(name => Shows(window, name))));
    }

    /// <summary>
    /// The window is opened from raids with a hero whose id the player also owns. An update of that
    /// id in HeroModel must not bring up the lock button, which only belongs to a hero of one's
    /// own.
    /// </summary>
    [Fact]
    public void An_opponents_hero_is_not_taken_for_the_players_own_of_that_id()
    {
        var own = Hero();
        var window = OpenInfo(new(own, FromRaids));

        HeroModel.Instance.UpdateData(own.ID, own);

        Assert.False(Shows(window, "GameButton_UnLock"));
    }

    /// <summary>
    /// Magnifying takes the stats away. Hiding the window in that state must not leave them missing
    /// when it is opened again, so the second opening has to restore the parts itself.
    /// </summary>
    [Fact]
    public void A_window_that_was_hidden_while_magnified_opens_as_usual()
    {
        var window = OpenInfo(new(Hero(), FromHeroList));
        Click(window, "Sides/GameButton_Magnify");
        Run(1);
        Assert.False(Shows(window, "Stats"));

        WindowManager.HideWindow(window.Id);
        Window_HeroInfoScript.Open(Hero(), FromHeroList);
        Run();

        Assert.Equal((true, false), (Shows(window, "Stats"), Shows(window, "GameButton_Retreat")));
    }

    [Fact]
    public void The_panel_for_patches_offers_talents_on_its_second_tab()
    {
        var hero = Hero(rank: 2);
        var panel = UITemplate.Add<Transform>("Window_Hero/HeroInfoSkillPanel", Layer);
        // The handle is opened on its first tab, where the talent button must still be absent; the
        // click on the Talent tab below then swaps it for the level-up button.
        new HeroInfoSkillHandle(OpenInfo(new(hero, FromHeroList)), panel, static () => { }).Open(hero, FromHeroList);
        var buttons = panel.Bind<GrowthButtons>("Rect_GameButtons");
        Assert.False(buttons.GameButton_Talent.IsLive);

        panel.Bind<GameButton>("Rect_TalentAndSkillBtnGroup/Talent").ExecuteClickEvent();

        Assert.Equal((true, false), (buttons.GameButton_Talent.IsLive, buttons.GameButton_LevelUp.IsLive));
        Assert.Equal("0/8", panel.Bind<SpecialInfoItem>("Rect_SpecialInfo").Text_SpecialSkillLevel.Content);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    public void A_tree_of_talents_leads_as_far_as_its_hero_comes(int star)
    {
        var hero = Hero(star, rank: 2);
        // The tree is built in a bare parent that has just the two containers. The cells are read
        // back from ItemContainer, and each leads to its table row through TalentGridId.
        var content = new SceneObject("Content", Layer).Transform;
        _ = new SceneObject("LineContainer", content);
        var cells = new SceneObject("ItemContainer", content);

        new TalentTreeLogic(content).OnOpen(hero);

        var shown = cells.GetComponentsBelow<TalentItem>().Select(static item => ConfTalentGrid.Get(item.TalentGridId)!).ToList();
        // The two checks bound the tree from both sides: no cell may ask for a rank beyond the
        // hero's maxTitle, and the highest skill level asked for must still reach the class's
        // maximum, so the tree isn't cut short either.
        Assert.All(shown, cell => Assert.InRange(cell.reqAscention, 1, hero.ConfHero.maxTitle));
        Assert.Equal(hero.ConfTalentClassRelation!.maxPassiveSkillLevel, shown.Max(static cell => cell.reqSpeicalSkillLevel));
    }

    /// <summary>
    /// The first description heads the whole skill and the other three head one stage each. Stage
    /// one has an enemy and a friend effect and so two lines, while the -1 gives none; stages two
    /// and three have one line each. A dash stands for a line that is no title.
    /// </summary>
    [Fact]
    public void A_skill_in_stages_has_a_title_before_each()
    {
        var impact = ConfImpact.array.First(static row => row.impactDes != "").sn;
        ConfSkill skill = new()
        {
            skillType = 2,
            skillDes = ["sort_name", "sort_power", "sort_class", "sort_element"],
            impactEnemy = [impact, -1],
            impactFriend = [impact],
            impactEnemy2 = [],
            impactFriend2 = [impact],
            impactEnemy3 = [impact],
            impactFriend3 = [],
        };

        var lines = SkillLines.Of(skill, 0, 100, isTalent: false).Select(static line => line.IsTitle ? line.Text : "-");

        Assert.Equal("Name Power - - Class - Element -", string.Join(' ', lines));
    }

    /// <summary>
    /// Going back must call the end callback at once, whether the show has run for 0.1, 1 or 3
    /// seconds. The 8 seconds afterwards give anything still pending the time to call it again,
    /// which it must not.
    /// </summary>
    [Theory]
    [InlineData(0.1f)]
    [InlineData(1)]
    [InlineData(3)]
    public void A_celebration_hands_over_once_however_early_it_is_skipped(float seconds)
    {
        var ends = 0;
        Window_HeroAnimationScriptNew.Param show = new(Hero(), [Hero(), Hero()], null, OpenHeroAnimationType.HeroLevelUp, () => ends++);
        var window = Open<Window_HeroAnimationScriptNew>(WindowType.Window_HeroAnimation, "Window_Hero/Window_HeroAnimation", show);
        Run(seconds);

        window.OnBack();
        Assert.Equal(1, ends);
        Run(8);
        Assert.Equal(1, ends);
    }

    [Fact]
    public void An_artifacts_celebration_ends_by_itself_after_a_flight_for_each_material()
    {
        ArtifactData artifact = new();
        artifact.SetArtifactDataBySn(ConfArtifacts.array[0].sn, 0);
        var ends = 0;
        Window_ArtifactAnimationScript.Param show = new(artifact, [artifact, artifact, artifact], () => ends++);
        var window = Open<Window_ArtifactAnimationScript>(
            WindowType.Window_ArtifactAnimation,
            "Window_Artifact/Window_ArtifactAnimation",
            show
        );

        // Counts the moments at which the token appears, not the frames in which it shows. The
        // state is read before each step of 0.01 seconds; with longer steps the gap between two
        // flights could be missed and two would count as one. The 600 steps cover 6 seconds, in
        // which the window must also end without being asked to.
        var flights = 0;
        for (var frame = 0; frame < 600; frame++)
        {
            var wasFlying = Shows(window, "Image_Token");
            Run(0.01f);
            flights += !wasFlying && Shows(window, "Image_Token") ? 1 : 0;
        }
        Assert.Equal((3, 1), (flights, ends));
    }

    [Fact]
    public void The_chance_for_the_skill_grows_with_likeness_and_fivefold_for_a_fully_grown_hero()
    {
        var young = Hero(3);
        var grown = Hero(3, rank: 3, level: 50);

        // A hero of the same kind gives 25, one of another star but the same relation 8, and one
        // that differs in both 4.
        Assert.Equal(25 + 8 + 4, new HeroTraining(young, [Hero(3), Hero(4), Hero(4, relation: 2)]).SkillChance);
        // Rank 3 and level 50 make the hero fully grown, so the 8 becomes 5 × 8 = 40. Below, 5 ×
        // 25 would be 125 and is held at 100.
        Assert.Equal(40, new HeroTraining(grown, [Hero(4)]).SkillChance);
        Assert.Equal(100, new HeroTraining(grown, [Hero(3)]).SkillChance);
    }

    /// <summary>
    /// Starts at level 1 with a cap of 4, where leaving a level costs 100 times that level. 310
    /// pays 100 and 200 and leaves 10; 9000 pays 100, 200 and 300, stops at the cap and keeps 8400.
    /// Exactly 100 is enough for the first level, 99 is not.
    /// </summary>
    [Theory]
    [InlineData(99, 0, 99)]
    [InlineData(100, 1, 0)]
    [InlineData(310, 2, 10)]
    [InlineData(9000, 3, 8400)]
    public void Experience_passes_levels_up_to_the_cap(int exp, int levels, int left)
    {
        var walk = LevelWalk.Of(1, 4, exp, static level => 100 * level);

        Assert.Equal((levels, left), (walk.Levels, walk.Exp));
    }

    /// <summary>
    /// A record whose confId has no row is left out with a single error, while the record after it
    /// is still taken in. TakeErrors hands that error to the test.
    /// </summary>
    [Fact]
    public void A_hero_whom_the_tables_lack_costs_no_other()
    {
        var known = Hero().Dhero;

        new SCHeroHandler().OnSCHeroInit(
            new SCHeroInit
            {
                hero =
                {
                    new DHero { id = 1, confId = 77 },
                    known,
                },
            }
        );

        Assert.Equal([known.id], HeroModel.Instance.GetAllKeys());
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void A_troops_window_follows_only_its_own_troop_and_has_no_lock_for_a_basic_one()
    {
        var window = Open<Window_TroopInfoScript>(
            WindowType.Window_TroopInfo,
            "Window_Troop/Window_TroopInfo",
            new Window_TroopInfoScript.Param(Troop(), OpenTroopInfoType.FromBag)
        );
        // This troop is locked and has an id of its own. Were the window to react to any troop's
        // update, its unlocked state would change here.
        var other = Troop(locked: true);
        TroopModel.Instance.UpdateData(other.ID, other);
        Assert.True(Shows(window, "GameButton_UnLock"));

        // Opens the window that is already up once more, so the same variable now shows the basic
        // troop.
        Window_TroopInfoScript.Open(TroopModel.Instance.GetHeroCarryTroopData(0, 2), OpenTroopInfoType.FromBag);
        Run();
        Assert.Equal((false, true, false), (Shows(window, "GameButton_UnLock"), Shows(window, "Rect_Buff3"), Shows(window, "Rect_Buff4")));
    }

    [Fact]
    public void An_artifacts_padlock_shows_what_the_server_has_whatever_it_refused_before()
    {
        DEquipment record = new()
        {
            id = 4,
            confId = ConfArtifacts.array[0].sn,
            level = 1,
        };
        var store = ArtifactModel.Instance;
        store.SetArtifactData(record);
        var window = Open<Window_ArtifactInfoScript>(
            WindowType.Window_ArtifactInfo,
            "Window_Artifact/Window_ArtifactInfo",
            new Window_ArtifactInfoScript.Param(ArtifactInfoType.AIT_Two, store.GetArtifactData(4), IsShowLock: true)
        );
        // A refusal must leave the padlock as it was. Only the update below, which carries the
        // changed record, may turn it.
        store.OnSCEquipmentLock(new() { result = false });
        Run();
        Assert.True(Shows(window, "GameButton_UnLock"));

        record.locked = true;
        store.OnSCEquipmentUpdate(new() { mod = { record } });
        Run();
        Assert.Equal((true, false), (Shows(window, "GameButton_Lock"), Shows(window, "GameButton_UnLock")));
    }

    static Window_HeroInfoScript OpenInfo(Window_HeroInfoScript.Param param) =>
        Open<Window_HeroInfoScript>(WindowType.WINDOW_HEROINFO, "Window_Hero/Window_HeroInfo", param);

    /// <summary>
    /// Finds a part by its bare name at any depth, so a name used twice counts if either is found.
    /// The window must have been opened before, or there is no ViewRoot to search.
    /// </summary>
    static bool Shows(UIWindow window, string name) => window.ViewRoot!.GetComponentsBelow<Transform>().Any(part => part.Name == name);
}
