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
        // The row that could not add a unit passes its own plan. The lines set the cost of one
        // unit from the formula against that plan. Data of any other type leaves them unfilled.
        if (Data is CraftData plan)
            Bind<CostLines>("Costs").Show(plan.Formula.Items, plan.Formula.Resources, plan);
    }
}

public class Window_CraftCostConsumeTip : WorkshopLimitWindow;

public class Window_CostConsumeTip : WorkshopLimitWindow;

public class Window_BuildFurnaceCostConsumeTip : WorkshopLimitWindow;

/// <summary>Shows one thing that the player has just got out of a workshop.</summary>
public abstract class WorkshopDoneWindow : DialogWindow
{
    /// <summary>
    /// Set by bindingData, so read it only after the binding has run, as OnOpen of the craft window
    /// does.
    /// </summary>
    protected GameButton Confirm { get; private set; } = null!;

    protected Image Icon => Bind<Image>("Icon");

    protected Text Text_Name => Bind<Text>("Text_Name");

    protected override void bindingData()
    {
        BindButton("Rect_Top/GameButton_Close", closeUI);
        Confirm = BindButton("GameButton_Confirm", closeUI);
        Confirm.SetMusicIndex(1);
    }
}

/// <summary>Its data is the key of the formula that is known now.</summary>
public abstract class ResearchDoneWindow(WorkshopModel model) : WorkshopDoneWindow
{
    protected override void initUI()
    {
        // The data is the formula key that OnResearchDrawn hands over. A key the model doesn't
        // know leaves icon and name untouched, but the window still opens.
        if (Data is not int sn || model.Formula(sn) is not { } formula)
            return;
        formula.ShowIcon(Icon);
        Text_Name.Content = formula.Name;
    }
}

public class Window_BuildCraftResearchDone() : ResearchDoneWindow(CraftModel.Instance);

public class Window_BuildTrainResearchDone() : ResearchDoneWindow(TrainModel.Instance);

public class Window_BuildFurnaceResearchDone() : ResearchDoneWindow(FurnaceModel.Instance);

public class Window_BuildCraftDone : WorkshopDoneWindow
{
    public readonly record struct Param(int ItemId, int ItemNum);

    protected override void OnOpen()
    {
        base.OnOpen();
        // Confirm must be bound by now, since it is handed over as the target of the guide step.
        WhileOpen.GuideTarget(GuideId.Guide_400010, Confirm);
    }

    protected override void initUI()
    {
        var (itemId, count) = DataAs<Param>();
        // With no configuration for the item, icon and name stay as they are.
        if (ConfItem.Get(itemId) is not { } item)
            return;
        Icon.SetSprite(IconType.Item, item.icon);
        // The upper-casing covers the finished string, so the x before the count becomes a capital
        // too. The invariant form keeps the result the same in every system language.
        Text_Name.Content = $"{TextOf(item.name)} <color=#fff1a5>x{count}</color> ".ToUpperInvariant();
    }
}
