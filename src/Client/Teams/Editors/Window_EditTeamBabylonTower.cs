/// <summary>The team that climbs the tower. Some floors admit only certain classes and elements.</summary>
public class Window_EditTeamBabylonTower : ModeTeamEditor
{
    GameButton conditions = null!;
    AllowedClasses classes = null!;
    SceneObject elementItem = null!;
    Transform elements = null!;
    SceneObject noConditions = null!;
    GameButton blessings = null!;

    protected override FightEnergy Energy => FightEnergy.Tower;

    /// <summary>
    /// Counted anew at each read, but only ShowConditions turns the answer into a visible button.
    /// </summary>
    static bool IsBlessed => BabylonTowerModel.Instance.curBuffList.Count > 0;

    protected override void bindingData()
    {
        base.bindingData();
        conditions = BindButton("Rect_Condition", onHandleClickDesc);
        classes = Bind<AllowedClasses>("Rect_Condition/Items");
        elementItem = Bind<SceneObject>("Rect_Condition/Items/Item3");
        elements = Bind<Transform>("Rect_Condition/Items/Item3/Imgs");
        noConditions = Bind<SceneObject>("Rect_Condition/Text_Empty");
        blessings = BindButton("Rect_Condition/Bless_Button", onHandleClickBless);
    }

    protected override void TryFight()
    {
        // A true result ends the attempt here, so the base class starts a fight only when
        // TellOfUnadmitted returns false.
        if (!TellOfUnadmitted())
            base.TryFight();
    }

    protected override void ShowConditions()
    {
        ShowNames("special_team_title_001", "babylon_tower_enter_name");
        // Without a config row both lists are empty, and the window then shows the same as for a
        // floor without conditions.
        var allowed = confSpecialAttack?.par2 ?? [];
        elementItem.SetActive(allowed.Length > 0);
        // Children are indexed from 0 and elements numbered from 1: with par2 = [1, 3], the first
        // and third images stay visible and the others are hidden.
        foreach (var (index, element) in elements.Children.Index())
            element.SceneObject.SetActive(allowed.Contains(index + 1));
        var showsClasses = classes.Show(confSpecialAttack?.par1 ?? []);
        // The text appears only when neither classes nor elements restrict the floor.
        // onHandleClickDesc reads its visibility as the flag for having nothing to explain.
        noConditions.SetActive(!showsClasses && allowed.Length == 0);
        blessings.SceneObject.SetActive(IsBlessed);
    }

    void onHandleClickDesc()
    {
        if (!noConditions.ActiveSelf)
            TipManager.ShowCommonTip(
                TextOf("special_team_desc_003"),
                TextOf("special_team_class_elements_txt"),
                conditions.Beside(TipAbove)
            );
    }

    void onHandleClickBless() => TipManager.ShowBlessings(blessings);
}
