// What spells and blessings do, in words. A text is empty, and without an icon, when the tables don't tell.
public partial class BabylonTowerModel
{
    /// <summary>These spells tell only what they do for their own side.</summary>
    static readonly int[] oneSidedSpells = [10015, 10016, 10017];

    /// <summary>A line for each effect of a floor's spell.</summary>
    public string GetSkillTip(int skillId)
    {
        if (ConfSkill.Get(skillId) is not { } skill)
            return "";
        var lines = skill
            .impactFriend.Concat(oneSidedSpells.Contains(skillId) ? [] : skill.impactEnemy)
            .Select(ConfImpact.Get)
            .OfType<ConfImpact>()
            .Where(static impact => impact.impactDes != "")
            .Select(static impact => TextOf(impact.impactDes, ValueOf(impact, 1) is > 0 and var value ? [value] : []));
        return string.Join('\n', lines);
    }

    /// <summary>What a blessing does at a level, from 1 on.</summary>
    public string GetSkillBuffTip(int skillId, int level, out Sprite? iconSprite) =>
        BlessingOf(skillId, out iconSprite) is { } impact
            ? TextOf(impact.buffTip, ValueOf(impact, level) is > 0 and var value ? [value] : [])
            : "";

    /// <summary>What a blessing gains from that level to the next.</summary>
    public string GetSelectSkillBuffTip(int skillId, int level, out Sprite? iconSprite) =>
        BlessingOf(skillId, out iconSprite) is { } impact
            ? TextOf(impact.buffTip, ValueOf(impact, level) is > 0 and var value ? [Math.Max(0, ValueOf(impact, level + 1) - value)] : [])
            : "";

    /// <summary>The icon that the texts give, or the common one.</summary>
    public static Sprite? OrCommonIcon(Sprite? icon) => icon ?? AssetManager.Instance.LoadSpriteItem(IconType.Buff, "Buff_common");

    static ConfImpact? BlessingOf(int skillId, out Sprite? icon)
    {
        var first = ConfSkill.Get(skillId)?.impactFriend.Select(ConfImpact.Get).FirstOrDefault(static row => row != null);
        var impact = first is { impactDes.Length: > 0 } ? first : null;
        icon = impact == null ? null : AssetManager.Instance.LoadSpriteItem(IconType.Buff, impact.buffIcon);
        return impact;
    }

    static int ValueOf(ConfImpact impact, int level) =>
        Math.Abs(impact.num.ElementAtOrDefault(level - 1) is not 0 and var amount ? amount : impact.rate.ElementAtOrDefault(level - 1));
}
