namespace Kettlehelm.Journeys;

public sealed class TeamJourneys : Journey
{
    const string Editor = "Window_EditTeam";
    const string Power = "Image_LeftBg/num";
    const int Level = 10102;

    static readonly Vector2 NextTeam = new(-700, 0);

    static EditTeamNewModel Teams => EditTeamNewModel.Instance;

    [Journey]
    public void A_team_is_put_together_and_fights_as_it_stands()
    {
        Start(
            Gm.Level(12),
            Gm.Pass(10101),
            Gm.Building((int)eBuildingType.Stronghold, 8),
            Gm.Hero(4101, 30),
            Gm.Hero(3101, 30),
            Gm.Troop(21101),
            Gm.Troop(31101),
            Gm.Artifact(53101),
            Gm.Artifact(54101),
            Gm.Item(602, 7),
            Gm.Item(604, 2)
        );
        OpenLevel(Level);
        Tap("To battle");
        Drag(TeamPosition(3), NextTeam);
        See("Team 2");
        Tap("NameButton");
        Type("InputField_Name", "<b>Owls");
        PressKey(Key.Enter);

        Tap(TeamPosition(1));
        Tap("gameButton_SortSelect");
        Tap("gameButton_SortByElement");
        PickHero(4101);
        Wait(1);
        var alone = ReadNumber(Power);
        Tap(TeamPosition(2));
        PickHero(3101);
        Wait(1);
        Assert.True(ReadNumber(Power) > alone);
        Picture("two heroes");
        ClosePicker();

        Tap(TroopAt(1));
        Tap(Target.Of<TroopsItem_New>(card => card.troopID == Teams.GetShowTeamData(2).troopDict[2]));
        Tap("Switch");
        ClosePicker();
        Tap(ArtifactAt(1));
        Tap(Target.Of<ArtifactItem2Script>().Number(2));
        Tap("Switch");
        See(Target.Containing("too few stars"));
        Tap("Yes");
        ClosePicker();

        Tap(ItemSlot(0));
        Tap(BagItem(601));
        See("Four things are all they can carry.");
        Tap(Named("GameButton_Down").Number(1));
        Tap(BagItem(601));
        SeeNo("Four things are all they can carry.");
        Tap(BagItem(601));
        See("That's already packed.");
        Tap("GameButton_CloseItem");
        Tap("Defence team");
        Tap("Image_LeftBg");
        Tap("Image_RightBg");
        Picture("ready");
        var power = ReadNumber(Power);

        Fight();
        var line = BattleServerModel.Instance.Start!.Team!;
        Assert.Equal([(4101, 21101, 53101), (3101, 31101, 0)], line.battleHero.Select(hero => (hero.sn, hero.soldierSn, hero.equipmentSn)));
        Assert.Contains(line.battleItem, item => item.sn == 601);
        PlayToTheEnd();
        Tap("Replay");
        Assert.Equal(power, ReadNumber(Power));
        Tap("Auto");
        Back();
        Fight();
        PlayToTheEnd();

        Restart();
        OpenLevel(Level);
        Tap("To battle");
        Assert.Equal(power, ReadNumber(Power));
        See(Target.Containing("Owls"));
        Assert.Equal(2, Booked(player => player.Human.defendTeamId));
    }

    [Journey]
    public void Fight_tells_what_is_lacking()
    {
        Start(Gm.Level(12), Gm.Pass(10101), Gm.Gems(0));
        OnServers("spend the energy", player => player.Human.pveEnergy = 0);
        OpenLevel(Level);
        Tap("To battle");
        Tap("Rect_Tok");
        Tap("GameButton_Fight");
        See("Window_OutOfPveEnergyScript");
        Back();

        Command(Gm.FullEnergy);
        Drag(TeamPosition(3), NextTeam);
        See("Team 2");
        Tap("GameButton_Fight");
        See("A team needs at least one hero.");
        Tap("OK");
        Tap("Defence team");
        Drag(TeamPosition(3), -NextTeam);
        See("Team 1");
        Tap("GameButton_Fight");
        See("Team 2 is your defence team and needs at least one hero.");
        Tap("OK");
        Tap("Defence team");

        Command([.. Enumerable.Repeat(Gm.Hero(1101), PlayerModel.Instance.MaxHeroBagNum - 3)]);
        Tap("GameButton_Fight");
        Tap("Fight anyway");
        WaitUntil(static () => BattleManager.Instance.IsInBattle, "the battle opens");
    }

    [Journey]
    public void The_arena_edits_teams_without_items()
    {
        Start(Gm.Veteran);
        Tap("Button_Arena");
        Tap("Find an opponent");
        Tap("edit_team_btn");
        See("No battle items here. Wits only.");
        Tap(TroopAt(1));
        See(Target.Containing("no troops"));
        Tap(TeamPosition(4));
        PickHero(5101);
        ClosePicker();
        Tap("Apply");
        See("edit_team_btn");
        Assert.Equal(5101, Teams.GetTeamData(1).GetHeroData(4)!.ConfHero.sn);

        Tap("edit_team_btn");
        Tap(ArtifactAt(1));
        Tap("Take me there");
        See("Btn_ArtifactFurnace");
    }

    static Target BagItem(int item) => Target.Of<ItemForEditTeamListItem_New>(cell => cell.ID == item);
}
