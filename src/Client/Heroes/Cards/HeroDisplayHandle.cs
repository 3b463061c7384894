/// <summary>A hero's moving figure, in a copy of its own that goes when the display is switched off.</summary>
public class HeroDisplayHandle : HeroDisplay
{
    ConfHero heroData = null!;

    public void SetData(ConfHero hero, Action? callback = null)
    {
        Dispose();
        heroData = hero;
        Request(hero.card, hero.bodySmall, new(hero.smallPosX, hero.smallPosY), hero.smallSize > 0 ? hero.smallSize : 1, callback);
    }

    /// <summary>Shows the hero standing still, as a movement begins.</summary>
    public void ShowPosing(ConfHero hero, string move) => SetData(hero, () =>
        {
            var figure = figureGraphic!;
            figure.Transform.AnchoredPosition = new(hero.summonPosX, hero.summonPosY);
            figure.Transform.LocalScale = new(hero.summonCardSize);
            figure.Play(move);
            figure.Frozen = true;
        });

    protected override SceneObject Place(SceneObject template)
    {
        var figure = template.Copy(skeletonParentTf).Transform;
        figure.AnchoredPosition = new(heroData.PosX, heroData.PosY);
        figure.LocalScale = new(heroData.cardSize);
        return figure.SceneObject;
    }

    protected override void Release(SceneObject figure) => DestroyNow(figure);

    protected override void OnDisable() => Dispose();
}
