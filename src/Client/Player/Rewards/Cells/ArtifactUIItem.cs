/// <summary>
/// Fills a reward cell from an artifact's row, then adds background, frame and sign from its
/// relation; a missing row or relation ends the filling there.
/// </summary>
public class ArtifactUIItem() : UIItem(BonusType.Artifact)
{
    const int MostStars = 5;

    protected override void Fill(int key, int num)
    {
        var sign = SceneObjectUtil.FindChild(Go, "Image_FrameSign");
        // Off first, because both early returns skip the last line, which shows it for exactly 5
        // stars.
        sign?.SetActive(false);
        if (ConfArtifacts.Get(key) is not { } row)
            return;
        SetIcon("Image_Icon", IconType.ArtifactIcon, row.itemIcon);
        SetText("Text_Name", TextOf(row.name));
        SetStars(row.star);
        if (ConfRelation.Get(row.relation) is not { } element)
            return;
        SetIcon("Image_Bg", IconType.ArtifactIcon, element.artifactBgImage);
        SetIcon("Image_Frame", IconType.HeroFrame, element.troopFrameImage);
        SetIcon("Image_FrameSign", IconType.ArtifactIcon, element.artifactFrameImage);
        sign?.SetActive(row.star == MostStars);
    }
}
