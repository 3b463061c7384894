/// <summary>What a hero belongs to and what he resists: a badge each, which a tap explains.</summary>
public class HeroKinPanel : Component
{
    public GameButton GameButton_HeroClass = null!;
    public GameButton GameButton_HeroFamily = null!;
    public GameButton GameButton_HeroRealm = null!;
    public GameButton GameButton_HeroResist = null!;

    /// <summary>Where the tips stand, seen from the middle of the screen.</summary>
    public Vector2 KinTipAt;
    public Vector2 ResistTipAt;

    /// <summary>
    /// The lookups below start from this hero at each read, so after Show a tap explains the hero
    /// now on the panel.
    /// </summary>
    HeroData hero = null!;

    /// <summary>
    /// Null both when the switch is off and when he has no family row. Either way the badge is
    /// hidden.
    /// </summary>
    ConfFamily? Family => ApplicationModel.Instance.FamilySwitch ? ConfFamily.Get(hero.ConfHero.family) : null;

    ConfRealm? Realm => ConfRealm.Get(hero.ConfHero.realm);

    ConfSkill? Resistance => ConfSkill.Get(hero.ConfHero.resist);

    /// <summary>
    /// Takes the first friendly impact of the resistance skill: [7, 9] gives impact 7. No skill or
    /// an empty array gives null.
    /// </summary>
    ConfImpact? Resisted => Resistance is { impactFriend: [var first, ..] } ? ConfImpact.Get(first) : null;

    public void Show(HeroData shown)
    {
        hero = shown;
        var heroClass = TalentModel.Instance.TalentSwitch ? hero.ConfClass : null;
        ShowBadge(GameButton_HeroClass, IconType.Talent, heroClass?.icon, heroClass?.name);
        ShowBadge(GameButton_HeroFamily, IconType.Talent, Family?.icon, Family?.name);
        ShowBadge(GameButton_HeroRealm, IconType.Talent, Realm?.icon, Realm?.name);
        // The icon comes from the impact and the name from the skill. A resistance skill without a
        // friendly impact therefore shows no badge, even though it has a name.
        ShowBadge(GameButton_HeroResist, IconType.Buff, Resisted?.buffIcon, Resistance?.name);
    }

    protected override void OnCreate()
    {
        GameButton_HeroClass.onEnableClick.Add(onHandleHeroClassTip);
        GameButton_HeroFamily.onEnableClick.Add(onHandleHeroFamilyTip);
        GameButton_HeroRealm.onEnableClick.Add(onHandleHeroRealmTip);
        GameButton_HeroResist.onEnableClick.Add(onHandleHeroResistTip);
    }

    /// <summary>
    /// Relies on the badge being hidden when there is no family, as a null here would throw. The
    /// realm, resistance and class handlers lean on the same rule.
    /// </summary>
    void onHandleHeroFamilyTip() => KinBadge.Of(Family)!.Explain(KinTipAt);

    void onHandleHeroRealmTip() => KinBadge.Of(Realm)!.Explain(KinTipAt);

    void onHandleHeroResistTip() => TipManager.ShowBigCommonTip(Resistance!.name, Resisted!.impactDes, ResistTipAt);

    /// <summary>
    /// The icon alone decides whether the badge is seen. A null one hides it, name or not, which
    /// keeps taps from reaching a handler with nothing to explain.
    /// </summary>
    static void ShowBadge(GameButton badge, IconType set, string? icon, string? nameKey)
    {
        badge.SceneObject.SetActive(icon != null);
        badge.Transform.Bind<Image>("Icon").ShowSprite(set, icon);
        badge.Transform.Bind<Text>("Text").SetI18N(nameKey);
    }

    void onHandleHeroClassTip()
    {
        var text = $"{TextOf(hero.ConfClass!.description)}\n\n{TextOf("ui_tips_content_class")}";
        // Heroes below the rank at which talents open get one more paragraph, which names the
        // castle level. From that rank on it is left out.
        if (hero.Dhero.rank < TalentModel.HeroOpenTalentRankLevel)
            text += $"\n\n{TextOf("ui_tips_content_talent", TalentModel.talentUnlockCastleLevel)}";
        TipManager.ShowBigCommonTip(hero.ConfClass.name, text, KinTipAt);
    }
}
