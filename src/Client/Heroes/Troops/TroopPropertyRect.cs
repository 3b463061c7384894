/// <summary>Lists a troop's bonuses. It has a row for each of the seven; where a row is a button, a tap explains it.</summary>
public class TroopPropertyRect : Component
{
    const float TipAbove = 0.7f;

    /// <summary>What a kind of troop gives at its highest level.</summary>
    public void Init(ConfTroops kind) => Show(TroopBonus.Of(ConfBuffUp.Get(kind.buffUpID * 100 + kind.maxLevel)));

    public void Show(IEnumerable<(TroopBonus Bonus, int Value)> bonuses)
    {
        var values = bonuses.ToDictionary();
        foreach (var (row, bonus) in Transform.Children.Zip(TroopBonus.All))
        {
            row.SceneObject.SetActive(values.TryGetValue(bonus, out var value));
            row.Bind<Text>("Text_Buff").SetI18N("UI_Window_EditTeamScript_16", value);
        }
        Layout.Rebuild(Transform);
    }

    protected override void OnCreate()
    {
        foreach (var (row, bonus) in Transform.Children.Zip(TroopBonus.All))
            if (row.GetComponent<GameButton>() is { } button)
                button.Explains(bonus.Title, bonus.Text, new(0, TipAbove));
    }
}
