/// <summary>Counts the chests and materials that the enemies have left. Each enemy pays once, however often he is brought back.</summary>
public class LootCounters : Component
{
    const int MaterialsInABag = 50;
    const int MostBags = 8;
    const int DropSound = 34;

    public Transform box = null!;
    public Transform material = null!;
    public Text boxAmount = null!;
    public Text resAmount = null!;
    public GameButton[] Buttons = [];
    public GaugeTip SkillTip = null!;

    /// <summary>
    /// Add returns false for an enemy already in the set, which is how Drop refuses a second
    /// payment.
    /// </summary>
    readonly HashSet<BattleEnemy> paid = [];
    int dropAmount;
    int materials;

    /// <param name="place">In the world.</param>
    public void Drop(BattleEnemy enemy, Vector3 place, float delay)
    {
        // An enemy without loot returns before Add, so he isn't marked as paid.
        if (enemy is { boxAmount: 0, MaterialAmount: 0 } || !paid.Add(enemy))
            return;
        // Converted to this component's space, because the pieces become its children and move by
        // local positions.
        var feet = Transform.ToLocal(place);
        // Added at once, while the counters on screen wait for the tweens below.
        BattleServerModel.Instance.DropFoodAndIron += enemy.MaterialAmount;
        Tween.After(delay, () => Scatter(enemy, feet), this);
        Tween.After(delay + BattleTimes.LootFlight, () => Count(enemy), this);
    }

    protected override void OnCreate()
    {
        foreach (var button in Buttons)
            button.onEnableClick.Add(() => SkillTip.Show(TextOf("battle_loot_tip")));
    }

    void Scatter(BattleEnemy enemy, Vector3 feet)
    {
        SoundManager.Instance.PlaySound(DropSound);
        for (var i = 0; i < enemy.boxAmount; i++)
            drop(DropItem.Box, feet, box);
        // Bags stand for whole fifties: 49 materials drop none, 170 drop three, and from 400 on
        // there are eight. Count still adds the full amount.
        for (var i = 0; i < Math.Min(enemy.MaterialAmount / MaterialsInABag, MostBags); i++)
            drop("Material", feet, material);
    }

    void drop(string dropStatus, Vector3 feet, Transform counter)
    {
        var piece = BattlePreLoadRes.GetFreeDropItem();
        // Chests land 4 to 76 left of the feet and materials as far to the right, so the two kinds
        // don't mix.
        var floor =
            feet + new Vector3((dropStatus == DropItem.Box ? -40 : 40) + MathUtil.Chance.Next(-36, 37), MathUtil.Chance.Next(10, 40), 0);
        // Next(2) gives 0 or 1, so x is -96 or -288 and y is 96 or 288: four possible bends.
        var bend = feet + new Vector3(-96 - 192 * MathUtil.Chance.Next(2), 96 + 192 * MathUtil.Chance.Next(2), 0);
        // The parent comes first, as Init places the piece within it.
        piece.Transform.SetParent(Transform, keepWorld: false);
        piece.Init(floor, bend, Transform.ToLocal(counter.Position), dropStatus);
        piece.StartCollect(arrived: () => counter.Pop(1.3f));
    }

    void Count(BattleEnemy enemy)
    {
        // Runs on its own timer, so the totals don't depend on any piece arriving.
        dropAmount += enemy.boxAmount;
        materials += enemy.MaterialAmount;
        boxAmount.Content = $"{dropAmount}";
        resAmount.Content = NumHelper.ToNumberString(materials);
    }
}
