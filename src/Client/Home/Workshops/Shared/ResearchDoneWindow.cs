/// <summary>Its data is the key of the formula that is known now.</summary>
public abstract class ResearchDoneWindow(WorkshopModel model) : WorkshopDoneWindow
{
    protected override void initUI()
    {
        if (Data is not int sn || model.Formula(sn) is not { } formula)
            return;
        formula.ShowIcon(Icon);
        Text_Name.Content = formula.Name;
    }
}
