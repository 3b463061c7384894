/// <summary>The team of a class trial.</summary>
public class Window_EditTeamByTalentItem : ModeTeamEditor
{
    AllowedClasses classes = null!;

    protected override void bindingData()
    {
        base.bindingData();
        classes = Bind<AllowedClasses>("Rect_Condition/Items");
        Bind<GameButton>("Rect_Condition").Explains("special_team_desc_002", "special_team_talent_tips_desc", TipAbove);
    }

    protected override void TryFight()
    {
        // The base class goes on to the fight only if TellOfUnadmitted returns false.
        if (!TellOfUnadmitted())
            base.TryFight();
    }

    protected override void ShowConditions()
    {
        // Runs even without a config row, with an empty list, whereas the names are then left as
        // they were.
        classes.Show(confSpecialAttack?.par1 ?? []);
        if (confSpecialAttack is { } row)
            ShowNames(row.specialTeamTitle, row.specialTeamName);
    }
}
