/// <summary>What the level-ups of heroes and troops have in common: they cost food, for which gems can stand in.</summary>
public abstract class LevelUpWindow : CardChoiceWindow
{
    protected LevelPreview preview = null!;

    protected override ResourcesItem.ResourceType Currency => ResourcesItem.ResourceType.Food;

    protected override string WarningTitle => "barracks_level_up_panel_title_001";

    protected abstract int TargetId { get; }

    /// <summary>The code with which gems pay for missing food.</summary>
    protected abstract int Exchange { get; }

    protected abstract void SendUpgrade();

    /// <summary>Below the warning stands who would leave.</summary>
    protected static string WarningOf([TextKey] string key, IEnumerable<string> names) =>
        $"{TextOf(key)}\n{string.Join(", ", names.Distinct())}";

    protected override void bindingData()
    {
        base.bindingData();
        preview = Bind<LevelPreview>("Rect_Info/Level");
    }

    protected override void Pay()
    {
        List<long> ids = [TargetId, .. ChosenIds];
        Prices.Pay(GameResourceID.FOOD, Cost, SendUpgrade, () => HomeModel.Instance.CSExchangeFunc(Exchange, ids));
    }
}
