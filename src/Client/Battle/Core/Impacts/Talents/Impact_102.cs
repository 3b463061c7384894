/// <summary>An artifact's chance to cleanse its bearer after he was struck.</summary>
public class Impact_102 : ImpactFunBase<Impact_102>
{
    public Action? Execute(BattleHuman t)
    {
        using var talent = Talent.OfArtifact(t, ImpactType.CLEAR_DEBUFF_HURT);
        if (talent == null || !t.IsNormalAttcked)
            return null;
        t.IsNormalAttcked = false;
        if (t.hp <= 0 || !t.HaveDeBuff() || !talent.Rolls())
            return null;
        t.clearDebuff();
        return t.refreshBuffUI + (Action)talent.ShowWithFlash;
    }
}
