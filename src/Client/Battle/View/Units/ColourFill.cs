/// <summary>Fills a picture's outline with a colour: the flash of a blow, the glow of a death.</summary>
public class ColourFill(Drawable picture)
{
    readonly Material material = new(ShaderManager.FindShader("UI/White")!);

    /// <param name="phase">0 shows the picture as it is drawn, 1 only the colour.</param>
    public void Set(Color colour, float phase)
    {
        material.SetColor("_Color", colour);
        material.SetFloat("_FillPhase", phase);
        picture.Material = phase > 0 ? material : null;
    }

    /// <summary>Comes, stays and goes in so many seconds each; it ends the flash before it.</summary>
    public void Flash(Color colour, float rise, float hold, float fade, float strength = 1)
    {
        Stop();
        if (rise <= 0)
            Set(colour, strength);
        Tween
            .Sequence(picture)
            .Append(new Tween(rise, t => Set(colour, t * strength)))
            .AppendPause(hold)
            .Append(new Tween(fade, t => Set(colour, (1 - t) * strength)).SetEase(Ease.Linear));
    }

    public void Stop()
    {
        Tween.StopOf(picture);
        picture.Material = null;
    }
}
