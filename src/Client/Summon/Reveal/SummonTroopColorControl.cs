/// <summary>Fills a picture with white.</summary>
public class SummonTroopColorControl : ColorFillControl
{
    public Image? TroopImage;

    /// <summary>Others of its kind, who stand behind it.</summary>
    public Image[] Company = [];

    public void SetPicture(Sprite? picture)
    {
        foreach (var image in Company.Append(TroopImage!))
            image.Sprite = picture;
    }

    /// <summary>The reveal, which begins all white.</summary>
    public void PlayAnimation(Action? action)
    {
        Play(action, null);
        ColorFillPhase = ColorAlpha = 1;
        Show(1, 1);
    }

    /// <summary>The picture stays unseen until the clip has moved.</summary>
    public void PlayAnimation(Action? action, string animName)
    {
        Play(action, animName);
        ColorFillPhase = 0;
        ColorAlpha = 1;
        Show(0, 0);
    }

    protected override void OnLateUpdate() => Show(ColorFillPhase, ColorAlpha);

    void Show(float phase, float alpha)
    {
        if (TroopImage!.Material == null)
            TroopImage.Material = new(Shader.Named("Skeleton/Skeleton Fill2"));
        TroopImage.Material.SetFloat(FillPhase, phase);
        TroopImage.Material.SetFloat("_Alpha", alpha);
        foreach (var image in Company)
            image.Material = TroopImage.Material;
    }
}
