/*
 * Stands in for the battle's views through DispatchProxy, which sends each interface call to
 * Invoke. Calls that show heroes or enemies hand each fighter a blind unit of its own, and a call
 * that returns a minion's unit gets one too; the rest do nothing.
 */
using System.Reflection;

/// <summary>A screen, or a fighter's view on it, that takes everything and shows nothing.</summary>
public class BlindView : DispatchProxy
{
    public static IBattleView Screen() => Create<IBattleView, BlindView>();

    protected override object? Invoke(MethodInfo? targetMethod, object?[]? args)
    {
        switch (args)
        {
            // Empty slots may be null and are passed over.
            case [IReadOnlyList<BattleHeroData?> slots] when targetMethod!.Name == nameof(IBattleView.ShowHeroes):
                foreach (var hero in slots)
                    hero?.setUI(Create<IHeroUnit, BlindView>());
                break;
            case [IReadOnlyList<BattleEnemy> enemies, ConfArray]:
                foreach (var enemy in enemies)
                    enemy.setUI(Create<IEnemyUnit, BlindView>());
                break;
        }
        return targetMethod!.ReturnType == typeof(IMinionUnit) ? Create<IMinionUnit, BlindView>() : null;
    }
}
