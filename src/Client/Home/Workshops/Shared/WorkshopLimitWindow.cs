/// <summary>Tells why a batch can't grow: what one more unit would take, against what the planned ones leave.</summary>
public abstract class WorkshopLimitWindow : DialogWindow
{
    protected override void bindingData()
    {
        BindButton("Rect_Top/GameButton_Close", closeUI);
        BindButton("GameButton_Confirm", closeUI);
    }

    protected override void initUI()
    {
        if (Data is WorkshopData plan)
            Bind<CostLines>("Costs").Show(plan.Formula.Items, plan.Formula.Resources, plan);
    }
}
