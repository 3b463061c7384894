using static BattleConstants;
using static ImpactType;

// How buffs are taken away before their time.
public abstract partial class BattleHuman
{
    const string BuffCleared = "清理buff";
    const string DebuffCleared = "清理debuff";

    public void clearBuff() => ClearBuffs(static row => row.buffType == BUFF_TYPE_BUFF, guarded: BUFF_TYPE_BUFF, BuffCleared);

    public void clearDebuff() => ClearBuffs(static row => row.buffType == BUFF_TYPE_DEBUFF, guarded: null, DebuffCleared);

    /// <summary>Also those debuffs that an ordinary cleansing leaves.</summary>
    public void clearAllDebuff() => ClearBuffs(static row => row.IsBad, guarded: BUFF_TYPE_DEBUFF, DebuffCleared);

    public void clearBuffWithGroup(int groupId) => ClearBuffs(row => row.buffGroup == groupId, guarded: BUFF_TYPE_DEBUFF, BuffCleared);

    /// <summary>Only the oldest, and without an entry in the log.</summary>
    public void ClearBuffWithType(int type) => Drop(FirstBuff(type));

    /// <summary>Only the oldest, and without an entry in the log.</summary>
    public void ClearBuffWithSkillId(int skillId) => Drop(buffs.Find(buff => buff.GetSkillId() == skillId));

    /// <summary>Clears one of <see cref="BuffsType1List"/> with the buffs that belong to it.</summary>
    public void ClearBuffIndex(int index)
    {
        if (!IsCanClearBuff())
            return;
        var buff = BuffsType1List[index];
        ClearOneBuffEffect(buff);
        ClearHideGroup(buff);
    }

    public void ClearHideGroup(BattleBuff buff) => CompanionsOf(buff).ForEach(ClearOneBuffEffect);

    /// <summary>His other buffs of the same hidden group, the newest first: they go where this one goes.</summary>
    public List<BattleBuff> CompanionsOf(BattleBuff buff) =>
        buff.conf.hideGroup == 0 ? [] : [.. buffs.Where(other => other != buff && other.conf.hideGroup == buff.conf.hideGroup).Reverse()];

    public void ClearOneBuffEffect(BattleBuff buff) => Remove(buff, BuffCleared);

    /// <summary>Takes a buff off him without an entry in the log.</summary>
    public void Drop(BattleBuff? buff)
    {
        if (buff == null)
            return;
        buffs.Remove(buff);
        ClearBuffAction(buff);
        ClearBuffEffect(buff);
    }

    /// <param name="guarded">The class of buffs that stays while he can't be cleared.</param>
    void ClearBuffs(Func<ConfImpact, bool> isMeant, int? guarded, string reason)
    {
        StopCounting();
        for (var i = 0; i < buffs.Count; i++)
        {
            var buff = buffs[i];
            if (!isMeant(buff.conf))
            {
                CheckAttckBuff(buff);
            }
            else if (IsCanClearBuff() || buff.conf.buffType != guarded)
            {
                Remove(buff, reason);
                i--;
            }
        }
    }

    /// <summary>The dead keep only what their level and their family have given them, and what forbids their revival.</summary>
    void StripBuffs()
    {
        for (var i = 0; i < buffs.Count; i++)
        {
            if (buffs[i].conf is not ({ buffType: BUFF_TYPE_SCREEN or BUFF_TYPE_FAMILY } or { type: REVIVE_NO_EFFECT }))
                Drop(buffs[i--]);
        }
    }

    void Remove(BattleBuff buff, string reason)
    {
        Drop(buff);
        StopCounting(buff);
        LogBuff(BattleLogType.RemoveBuff, reason, buff);
    }

    void ClearBuffAction(BattleBuff buff)
    {
        if (buff.conf.type == STEAL_MANA)
            StealBuff = null;
        BattleBuffsDic.Remove(buff.conf.type);
        CancelTauntAnim();
    }

    void ClearBuffEffect(BattleBuff buff)
    {
        BattleTrace.Info($"清理buff Effect: {buff.conf.type}");
        FillSlot(buff.conf.type, null);
        switch (buff.conf.type)
        {
            case SILENCE_BUFF:
                silence = false;
                break;
            case GHOST_BUFF:
                PlayGhostToNormal_skill();
                break;
            case MANA_FAST:
                ResetMaxPowerConf();
                GetUI()?.RefreshMana();
                break;
        }
        BuffsType1List.Remove(buff);
        BuffsDic.Remove(buff.conf.sn);
    }
}
