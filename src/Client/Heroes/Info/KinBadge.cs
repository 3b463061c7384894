/// <summary>A hero's family or realm, and what it does for him.</summary>
public sealed record KinBadge(string Icon, string NameKey, string Text)
{
    /// <summary>
    /// No family gives no badge, so callers must expect null. A family lists two bonuses, a realm
    /// one.
    /// </summary>
    public static KinBadge? Of(ConfFamily? family) =>
        family == null
            ? null
            : new(
                family.icon,
                family.name,
                $"{TextOf("family_tip_description")}\n\n{TextOf(family.bonusDes2)}\n{Listed(family.bonus1, family.bonus2)}"
            );

    public static KinBadge? Of(ConfRealm? realm) =>
        realm == null ? null : new(realm.icon, realm.name, $"{TextOf("realm_tip_description")}\n{Listed(realm.bonus)}");

    public void Explain(Vector2 at) => TipManager.ShowFamilyTip(NameKey, Text, at);

    /// <summary>
    /// Each line brings its own break in front. As both callers put a break before the list too, an
    /// empty line parts it from the text above.
    /// </summary>
    static string Listed(params string[] keys) =>
        string.Concat(keys.Where(static key => key != "").Select(static key => "\n· " + TextOf(key)));
}
