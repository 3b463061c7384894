/// <summary>The tip of a monster. It keeps his values to itself, but tells the defences that have no icon on the stage.</summary>
public class MonsterTip : FighterTip
{
    public void OnUpdate(BattleEnemy monster)
    {
        var row = monster.confMonster!;
        Begin(monster, row.name);
        if (monster.IsHaveWeakPoint)
        {
            Section(TextOf("battle_tips_weak_title"));
            Line(TextOf("battle_tips_weak_point"));
        }
        if (ConfSkill.Get(row.defSkill) is { } defence)
        {
            Section(TextOf(defence.name));
            foreach (var buff in monster.getBuffsHide().Where(static buff => buff.conf.buffTip != ""))
                Line(buff.GetDesc(monster));
        }
        if (ActiveSkill is { } skill)
        {
            Section(TextOf(skill.name));
            InitSkillInfo(skill, extraHurts: true);
        }
        End(row.family);
    }
}
