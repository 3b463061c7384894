/*
 * Fills a card's pictures, stars and texts from one artifact and its table row. A subclass hands
 * the artifact to UpdateView and can go on with its own parts when that returns true. The artifact
 * stays in m_ArtifactData, where OnClick, hooked to the button on creation, can find it.
 */
using System.Diagnostics.CodeAnalysis;

/// <summary>What the cards of artifacts have in common. A template leaves out the texts that it has no room for.</summary>
public abstract class ArtifactCard : Component
{
    /// <summary>
    /// Inclusive: a row with 5 stars shines, one with 4 doesn't.
    /// </summary>
    const int StarsToShine = 5;

    public GameButton GameButton_Bg = null!;
    public Image Image_Bg = null!;
    public Image Image_Frame = null!;
    public Image Image_FrameSign = null!;
    public Image Image_Artifact = null!;
    public Image? Image_Glow;
    public StarRow Rect_Stars = null!;
    public SceneObject Rect_Rank = null!;
    public SceneObject Rect_ExpCard = null!;
    public Text Text_Rank = null!;
    public Text Text_Level = null!;
    public Text? Text_Name;
    public Text? Text_Power;

    public ArtifactData? m_ArtifactData { get; private set; }

    protected abstract void OnClick();

    protected override void OnCreate() => GameButton_Bg.onEnableClick.Add(OnClick);

    /// <summary>False when there is nothing to show; the card is hidden then.</summary>
    protected bool UpdateView([NotNullWhen(true)] ArtifactData? artifact)
    {
        // Stored before the check, so a hidden card holds null or an artifact without a row, not
        // the one shown before.
        m_ArtifactData = artifact;
        SceneObject.SetActive(artifact?.ConfArtifacts != null);
        if (artifact?.ConfArtifacts is not { } row)
            return false;
        // Without a row for the element, background, frame and glow stay as they were.
        if (ConfRelation.Get(row.relation) is { } element)
            ShowElement(element, row.star >= StarsToShine);
        // Must follow the check above, as ItemIconSprite reads the table row without testing for
        // null.
        Image_Artifact.Sprite = artifact.ItemIconSprite;
        Rect_Stars.Show(row.star);
        // Exactly one of the two areas is active.
        Rect_ExpCard.SetActive(row.IsExpCard);
        Rect_Rank.SetActive(!row.IsExpCard);
        Text_Rank.Content = $"{artifact.Rank}";
        Text_Level.Content = $"{artifact.Level}";
        if (Text_Name != null)
            Text_Name.Content = artifact.Name;
        if (Text_Power != null)
            Text_Power.Content = $"{artifact.Power}";
        return true;
    }

    void ShowElement(ConfRelation element, bool shines)
    {
        Image_Bg.SetSprite(IconType.ArtifactIcon, element.artifactBgImage);
        Image_Frame.SetSprite(IconType.HeroFrame, element.troopFrameImage);
        Image_FrameSign.ShowSprite(IconType.ArtifactIcon, shines ? element.artifactFrameImage : null);
        if (Image_Glow == null)
            return;
        Image_Glow.SceneObject.SetActive(shines);
        Image_Glow.Tint(element.artifactGlowColor);
    }
}
