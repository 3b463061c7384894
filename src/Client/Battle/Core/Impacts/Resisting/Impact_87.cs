/// <summary>An inborn resistance against the impacts whose resistGroup lies within data1. Nothing pierces it.</summary>
public class Impact_87 : ImpactFunBase<Impact_87>
{
    public Action? Execute(Defences defences, BattleHuman t, ConfImpact confImpact)
    {
        if (defences.Ward || !BattleUtils.IsResistDebuff(t, confImpact))
            return null;
        BattleServerModel.Instance.SetBattleResultLog(BattleLogType.ResistBuff, t.confSn, t.position, t.Side, confImpact.sn);
        return t.Show.Resisted;
    }
}
