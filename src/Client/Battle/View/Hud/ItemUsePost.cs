/// <summary>
/// Darkens the board while an item waits for its target, and carries the item's tip. Fighters and item buttons stay free; a tap on the
/// dark takes the choice back.
/// </summary>
public class ItemUsePost : Component, IPointerClick
{
    public BattleItemTip battleItemTip = null!;

    /// <summary>Dims the heroes for an item that is not for them.</summary>
    public SceneObject HeroShade = null!;

    /// <param name="slot">Null when no item waits.</param>
    public void Show(BattleItemSlot? slot, bool hasTarget)
    {
        SceneObject.SetActive(slot != null);
        if (slot == null)
            return;
        HeroShade.SetActive(slot.IsForEnemies);
        battleItemTip.OnUpdate(slot, hasTarget);
    }

    public void OnPointerClick(PointerEvent e) => BattleManager.Instance.battleInfo?.clearTap();
}
