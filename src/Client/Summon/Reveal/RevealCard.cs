/// <summary>What was summoned comes out of white, with its name and stars.</summary>
public class RevealCard : Component
{
    const int Epic = 4;
    const int Legendary = 5;
    const float FadeSeconds = 0.2f;

    static readonly string[] QualityList =
    [
        "hero_quality_common_txt",
        "hero_quality_uncommon_txt",
        "hero_quality_rare_txt",
        "hero_quality_epic_txt",
        "hero_quality_legendary_txt",
    ];

    public SummonHeroColorControl summonHeroColorControl = null!;
    public SummonTroopColorControl summonTroopColorControl = null!;
    public SummonAirtfactColorControl summonArtiColorControl = null!;
    public Transform PosObj2 = null!;
    public SummonCardEffect ItemEffect1 = null!;
    public SceneObject EpicLight = null!;
    public SceneObject LegendaryLight = null!;
    public Text TitleText = null!;
    public Text NameText = null!;
    public Text BonusText = null!;
    public StarRow StarObj = null!;

    /// <summary>All that goes at the end of the card's time.</summary>
    public CanvasGroup[] Fading = [];

    /// <summary>
    /// The control whose clip is running, set by each kind of card and null after Hide. Hurry and
    /// the fading do nothing without it.
    /// </summary>
    ColorFillControl? shown;

    /// <summary>Puts a figure of its own there, which goes with the place's children. Null when there is none of that name.</summary>
    public static Figure? Stand(string name, Transform place)
    {
        // A missing asset gives no copy, and so no figure. The search takes in inactive children
        // too.
        var copy = AssetManager.Instance.LoadOneAssetItem<SceneObject>(name, AssetType.Skeleton)?.Copy(place);
        var figure = copy?.GetComponentBelow<Figure>(includeInactive: true);
        figure?.SortWithCanvas();
        return figure;
    }

    /// <param name="ended">Runs when the card has had its time.</param>
    public void Show(SummonPrize prize, Action ended)
    {
        SceneObject.SetActive(true);
        ElementPart.Paint(SceneObject, prize.Relation);
        // The clamp keeps the index inside the list: 0 stars read as common, and 6 as legendary.
        TitleText.SetI18N(QualityList[Math.Clamp(prize.Star, 1, Legendary) - 1]);
        NameText.SetI18N(prize.NameKey);
        BonusText.Content = prize.Label;
        StarObj.Show(prize.Star);
        // A legendary card has both lights on.
        EpicLight.SetActive(prize.Star >= Epic);
        LegendaryLight.SetActive(prize.Star >= Legendary);
        summonHeroColorControl.SceneObject.SetActive(prize.Hero != null);
        summonTroopColorControl.SceneObject.SetActive(prize.Troop != null);
        summonArtiColorControl.SceneObject.SetActive(prize.Artifact != null);
        if (prize.Hero is { } hero)
            ShowHero(hero, ended);
        else if (prize.Troop is { } troop)
            ShowTroop(troop, ended);
        else
            ShowArtifact(prize, ended);
    }

    /// <summary>
    /// The control may refuse, as it does while a filled card is still nearly all white.
    /// </summary>
    public void Hurry() => shown.IfAlive()?.JumpAnim();

    /// <summary>
    /// The order matters. The waiting action is dropped first, so that a stopped clip can't start
    /// the next card. The hero control then lets go of its material before the figure under PosObj2
    /// is destroyed. Fading goes back to 1, or the next card would begin as faint as this one
    /// ended.
    /// </summary>
    public void Hide()
    {
        shown.IfAlive()?.Clear();
        shown = null;
        summonHeroColorControl.StopAnimation();
        EngineUtil.ClearChildrenImmediate(PosObj2);
        SceneObject.SetActive(false);
        Fade(1);
    }

    protected override void OnLateUpdate()
    {
        // Full until the last 0.2 seconds, then down to nothing: a clip of 2 seconds gives 0.5 at
        // 1.9.
        if (shown.IfAlive()?.anim is { Current: { } clip } motion)
            Fade(Math.Clamp((clip.Length - motion.Time) / FadeSeconds, 0, 1));
    }

    void Fade(float alpha)
    {
        foreach (var part in Fading)
            part.Alpha = alpha;
    }

    void ShowHero(ConfHero hero, Action ended)
    {
        shown = summonHeroColorControl;
        // Without a figure the control has no material, but the clip below still plays, so the
        // ended action still comes and the reveal goes on.
        if (Stand(hero.model, PosObj2) is { } figure)
        {
            // The effect goes on before the material is read, so that the control fills the one
            // the figure wears with it. InitMaterial turns it white before the clip starts.
            ShaderManager.SetEffect(figure.SceneObject, ShaderType.ColorFill);
            summonHeroColorControl.InitMaterial(figure.Material, figure);
        }
        summonHeroColorControl.PlayAnimation(ended);
    }

    void ShowTroop(ConfTroops troop, Action ended)
    {
        var assets = AssetManager.Instance;
        // The large picture is preferred, with the troop's icon standing in when there is none.
        var whole = EngineUtil.Texture2DToSprite(assets.LoadOneAssetItem<Texture>(troop.card, AssetType.SummonAddPic));
        ShowPicture(summonTroopColorControl, whole ?? assets.LoadSpriteItem(IconType.TroopsIcon, troop.card), ended);
    }

    void ShowArtifact(SummonPrize prize, Action ended)
    {
        var artifact = prize.BestArtifact();
        var effect = prize.Artifact!.artifactImageEffect;
        // Passing null clears the effect of an earlier artifact, for fewer stars as well as for an
        // empty name.
        ItemEffect1.Show(prize.Star == Legendary && effect != "" ? effect : null);
        ShowPicture(summonArtiColorControl, artifact.IconSprite ?? artifact.SmallIconSprite, ended);
    }

    /// <summary>
    /// Remembers the control before playing, so that Hurry and the fading reach this card's clip.
    /// </summary>
    void ShowPicture(SummonTroopColorControl control, Sprite? picture, Action ended)
    {
        shown = control;
        control.SetPicture(picture);
        control.PlayAnimation(ended);
    }
}
