/// <summary>Buffs that were taken from one side and wait to be dealt out to the other.</summary>
public class BuffHaul
{
    readonly SortedDictionary<int, List<BattleBuff>> BuffDic = [];

    public void Add(BattleBuff buff)
    {
        BuffDic.TryAdd(buff.conf.buffGroup, []);
        BuffDic[buff.conf.buffGroup].Add(buff);
    }

    public void Clear() => BuffDic.Clear();

    /// <summary>
    /// Each fighter gets one buff of each group; too few are dealt by lot, too many are lost. Returns those whom one was offered.
    /// </summary>
    public List<BattleHuman> DealOut(List<BattleHuman> fighters, Func<BattleHuman, BattleBuff, bool> takes)
    {
        List<BattleHuman> receivers = [];
        foreach (var group in BuffDic.Values)
        {
            List<BattleBuff?> lots = [.. group, .. new BattleBuff?[Math.Max(fighters.Count - group.Count, 0)]];
            if (group.Count < fighters.Count)
                MathUtil.randomize(lots, true);
            foreach (var (fighter, buff) in fighters.Zip(lots))
            {
                if (buff == null)
                    continue;
                if (takes(fighter, buff))
                    fighter.addBuff(buff);
                receivers.Add(fighter);
            }
        }
        Clear();
        return [.. receivers.Distinct()];
    }

    /// <summary>Shows an impact that moves buffs: on its target, and then on those who have got or lost some.</summary>
    public static Action Show(Defences defences, BattleHuman t, ConfImpact row, IEnumerable<BattleHuman> others) =>
        () =>
        {
            if (defences.Block)
                t.Show.Protected();
            SkillEffects.Delayed(row, () =>
            {
                SkillEffects.Flash(row, t);
                t.refreshBuffUI();
                foreach (var fighter in others)
                    SkillEffects.BuffsMoved(row, fighter);
            });
        };
}
