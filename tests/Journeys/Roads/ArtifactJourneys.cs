/*
 * Plays the artifact inventory through the screen: using artifacts up to raise another, evolving,
 * locking, and the ways out to summons and teams. Journeys begin with OpenInventory, which gives
 * the player the wanted kinds and returns their records ordered by Id; they rely on that order
 * being the one in which the kinds were named, so that artifacts[0] is the first. Listed and Card
 * turn such a record into something to tap, in the list or among the cards to choose from, while
 * Held looks up its present state in the model.
 */
namespace Kettlehelm.Journeys;

public sealed class ArtifactJourneys : Journey
{
    const int Gauntlet = 51101;
    const int Primer = 51902;
    const int Ring = 53201;
    const int Scroll = 53901;
    const string LevelUp = "Window_ArtifactLevelUpScript";
    const string Result = "Window_ArtifactLevelUpResultScript";

    [Journey]
    public void An_artifact_gets_what_the_preview_promises_up_to_its_highest_level()
    {
        var artifacts = OpenInventory(100, Gauntlet, Primer, Ring, Scroll, Gauntlet);
        Tap("gameButton_SortSelect");
        Tap("gameButton_SortByName");
        Tap(Listed(artifacts[0]));
        Tap("GameButton_LevelUp");
        Tap(Card(artifacts[1]));
        Tap(Card(artifacts[2]));
        Wait(1.5f);
        Picture("two cards chosen");
        // A second tap on the chosen card takes it back, so the promise read below is for
        // artifacts[1] alone. The pause lets the numbers settle before they are read.
        Tap(Card(artifacts[2]));
        Wait(1.5f);
        // Has to be read before the next tap, because the result window then takes over. Both are
        // kept as shown text, so even a difference in rounding would fail.
        var promised = Outcome(LevelUp);
        Tap("GameButton_LevelUp");
        See(Result);
        Assert.Equal(promised, Outcome(Result));
        Assert.Equal(100 - ConfArtifactsUpLevel.Get(101)!.cardIron, PlayerModel.Instance.Ore);

        Tap("GameButton_OK");
        Tap(Card(artifacts[3]));
        Tap(Card(artifacts[4]));
        See("UI_Window_HeroLevelUp_15");
        Tap("GameButton_LevelUp");
        See(Result);
        Tap("GameButton_OK");
        // After the first round OK led back to the cards. At the highest level there is nothing
        // left to choose, so it leads to the artifact's own window instead.
        See("Window_ArtifactInfoScript");
        Back();
        See("artifact_list_title");
        Assert.Equal(artifacts[0].ConfArtifacts!.maxLevel, Held(artifacts[0]).Level);
    }

    [Journey]
    public void An_artifact_evolves_with_its_own_kind_until_the_ore_runs_out()
    {
        // 500 ore must pay for the first evolution and fall short for the second. If the prices
        // change, this number has to move with them.
        var artifacts = OpenInventory(500, Ring, Ring, Ring, Gauntlet);
        Tap(Listed(artifacts[0]));
        Tap("GameButton_Evolve");
        See("UI_Window_Artifact_Not_Same");
        Tap(Card(artifacts[1]));
        Picture("its twin chosen");
        Tap("GameButton_LevelUp");
        WhileItRuns(() => Tap("Window_ArtifactAnimationScript/GameButton_Close"));
        See("artifact_evolve_done");
        Tap("GameButton_OK");
        Assert.Equal(1, Held(artifacts[0]).Rank);
        Tap(Card(artifacts[2]));
        Tap("GameButton_LevelUp");
        Tap("insufficient_gems_panel_btn_001");
        See("event_quest_title_001");
    }

    [Journey]
    public void A_lock_keeps_an_artifact_from_being_used_up_and_a_precious_one_is_asked_about()
    {
        var artifacts = OpenInventory(100, Gauntlet, Ring);
        Tap(Listed(artifacts[0]));
        Tap("Rect_Power");
        See("ui_tips_artifact_content_Power");
        CloseTip();
        Tap("GameButton_LevelUp");
        Tap(Card(artifacts[1]));
        ToggleLock();
        See("UI_Window_HeroLevelUp_11");
        Assert.True(Held(artifacts[1]).Locked);
        ToggleLock();
        // Unlocking does not put the card back among the chosen ones, so it is tapped again before
        // the level is raised.
        Tap(Card(artifacts[1]));
        Tap("GameButton_LevelUp");
        See("level_up_high_rarity_artifact_desc_001");
        Tap("Go on");
        See(Result);

        void ToggleLock()
        {
            Tap("GameButton_Info");
            Tap(Target.Of<LockButtons>());
            Tap("GameButton_OK");
        }
    }

    [Journey]
    public void The_summons_and_the_teams_lead_back_to_the_artifacts()
    {
        OpenInventory(0, Ring);
        Tap("GameButton_GetMore");
        See("Window_Summon");
        Tap("GameButton_Close");
        Tap("GameButton_Equip");
        See("Window_EditTeam");
        Back();
        See("artifact_list_title");
    }

    [Journey]
    public void The_long_texts_of_the_rare_artifacts_fit_their_window()
    {
        int[] rare = [53101, 53201, 53301, 53302, 53401, 53501, 54101, 54201, 54301, 54401, 54501, 55101, 55201, 55301, 55401, 55501];
        foreach (var artifact in OpenInventory(0, rare))
        {
            // Back returns to the open list, so each round scrolls on from there to a card that
            // may lie out of view.
            ScrollTo(Listed(artifact));
            Tap(Listed(artifact));
            See(artifact.ConfArtifacts!.name);
            Back();
        }
    }

    /// <summary>
    /// Each kind becomes a command of its own, so a kind named twice gives two artifacts. The
    /// model's order is not relied upon, hence the sorting by Id.
    /// </summary>
    List<ArtifactData> OpenInventory(int ore, params int[] kinds)
    {
        Start([
            Gm.Building((int)eBuildingType.Stronghold, 12),
            Gm.Building((int)eBuildingType.ArtifactFurnace, 1),
            Gm.Ore(ore),
            .. kinds.Select(Gm.Artifact),
        ]);
        TapOnMap(Building(eBuildingType.ArtifactFurnace));
        Tap("Btn_ArtifactInventory");
        return [.. ArtifactModel.Instance.GetArtifactDatas().OrderBy(static artifact => artifact.Id)];
    }

    /// <summary>The game may have made a new record of it meanwhile.</summary>
    static ArtifactData Held(ArtifactData artifact) => ArtifactModel.Instance.GetArtifactDatas().Single(held => held.Id == artifact.Id);

    /// <summary>
    /// Compares the Id and not the kind, since a journey may hold several artifacts of one kind. A
    /// card without data matches nothing.
    /// </summary>
    static Target Listed(ArtifactData artifact) => Target.Of<ArtifactItem1Script>(card => card.m_ArtifactData?.Id == artifact.Id);

    static Target Card(ArtifactData artifact) => Target.Of<ArtifactItem2Script>(card => card.m_ArtifactData?.Id == artifact.Id);

    /// <summary>
    /// Level, experience, added experience and power, read from the same four paths below either
    /// window. That is why the arrays of the preview and of the result can be compared element by
    /// element.
    /// </summary>
    string[] Outcome(string window) =>
        [
            .. new[] { "Text_HeroLevel", "Text_SliderExp", "Text_AddExp", "Gains/Text_Power" }.Select(part =>
                Read(Named($"{window}/{part}").Number(1))
            ),
        ];
}
