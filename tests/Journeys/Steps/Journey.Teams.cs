namespace Kettlehelm.Journeys;

// The team editors and their pickers.
public abstract partial class Journey
{
    /// <summary>The card at a position of the team in view, or its empty place.</summary>
    protected static Target TeamPosition(int position) =>
        AtPosition<GameButton>(position, static button =>
            button.Name is "GameButton_NoData" || button.Transform.Parent!.GetComponent<HeroItem_New>() != null && button.Name is "Card"
        );

    protected static Target TroopAt(int position) => AtPosition<EditTeamTroopsItem>(position);

    protected static Target ArtifactAt(int position) => AtPosition<EditTeamArtifactItem>(position);

    protected static Target ItemSlot(int index) => Target.Of<ItemForEditTeam_New>(cell => cell.GetIndex() == index);

    /// <summary>A team that has no name of its own.</summary>
    protected void SeeTeam(int number) => See(TextOf("UI_Window_EditTeamScript_03", number));

    /// <summary>Presses Fight in whichever editor is open, and waits for the player's first turn.</summary>
    protected void Fight()
    {
        Tap("GameButton_Fight");
        AwaitBattle();
    }

    /// <summary>From home over the map and the team editor to the first turn of a level of the first map.</summary>
    protected void FightLevel(int level)
    {
        OpenLevel(level);
        Tap("To battle");
        Fight();
    }

    /// <summary>Saves the first team with the strongest heroes whom the player can lead, for a road that must win its battle.</summary>
    protected void FieldTheStrongest(List<int> items)
    {
        var team = EditTeamNewModel.Instance.GetTeamData(1).SwitchProtoData();
        team.itemSns = items;
        team.items.Clear();
        var room = ConfHuman.Get(PlayerModel.Instance.Level)!.teamCost;
        foreach (var hero in HeroModel.Instance.GetAllValues().OrderByDescending(static hero => hero.Attack))
        {
            var cost = hero.GetTeamCost(hero.Dhero.rank);
            if (team.items.Count == TeamData.Positions || cost > room)
                continue;
            room -= cost;
            team.items.Add(new() { positionId = team.items.Count + 1, heroId = hero.ID });
        }
        Send(new msg.CSSaveTeam { teams = [team] });
    }

    /// <summary>Saves the first team with nobody but the weakest hero, for a road on which an enemy must withstand it.</summary>
    protected void FieldTheWeakest()
    {
        var team = EditTeamNewModel.Instance.GetTeamData(1).SwitchProtoData();
        team.items = [new() { positionId = 1, heroId = HeroModel.Instance.GetAllValues().MinBy(static hero => hero.Attack)!.ID }];
        Send(new msg.CSSaveTeam { teams = [team] });
    }

    /// <summary>In the hero picker.</summary>
    protected void PickHero(int kind)
    {
        var card = Target.Of<HeroItem_New>(card => card.Sn == kind && card.Transform.Parent!.Name == "Content").Number(1);
        ScrollTo(card);
        Tap(card);
    }

    /// <summary>Goes back to the editor.</summary>
    protected void ClosePicker()
    {
        Tap("Rect_Top/GameButton_OK");
        SeeNo("Rect_Top/GameButton_OK");
    }

    static Target AtPosition<T>(int position, Func<T, bool>? which = null)
        where T : Orvex.Engine.Component =>
        Target.Of<T>(part =>
            part.SceneObject.GetComponentAbove<HeroAndSoldierItem_New>()?.position == position && which?.Invoke(part) != false
        );
}
