/// <summary>A troop's bonuses at one level, with what they have gained since another.</summary>
public class TroopGainList : Component
{
    /// <param name="showsNoGain">A gain of nothing stands there too, in grey.</param>
    public void Show(ConfBuffUp? before, ConfBuffUp? after, bool showsNoGain)
    {
        EngineUtil.ClearChildrenImmediate(Transform);
        foreach (var (bonus, value) in TroopBonus.Of(after))
        {
            var gain = before == null ? 0 : Math.Max(value - bonus.In(before), 0);
            TroopBuffScript.GetBuffItem(Transform).Show(bonus, value, gain, showsNoGain);
        }
    }
}
