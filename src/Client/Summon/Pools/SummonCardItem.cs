/// <summary>A card of the carousel. It shrinks and darkens on its way from the middle.</summary>
public class SummonCardItem : Component
{
    const float Smallest = 0.5f;
    const float Legible = 0.75f;
    const float Reach = 1000;

    public Transform ContentRoot = null!;
    public PrizeFigure Figure = null!;
    public SummonCardEffect EffectObj = null!;
    public SceneObject NewTip = null!;

    bool isNew;

    public void Init(ConfSummonGroups pool, SummonPrize prize)
    {
        ElementPart.Paint(SceneObject, prize.Relation);
        Figure.Show(prize);
        EffectObj.Show(
            prize.Artifact != null
                ? ArtifactModel.Instance.GetCardEffectName(prize.Relation)
                : $"hero_effect_bg_light_{Elements.ColourOf(prize.Relation)}_card"
        );
        // Worked out once here, because Place needs it again each time the card moves.
        isNew =
            SummonModel.GetDropHeros(pool, prize.Hero?.sn ?? 0)?.newHero == 1
            || SummonModel.GetDropTroops(pool, prize.Troop?.sn ?? 0)?.newTroop == 1;
    }

    /// <param name="distance">From the middle of the carousel.</param>
    public void Place(float distance)
    {
        // The card shrinks evenly with distance, on either side: 0 gives 1, 250 gives 0.75, and
        // from 500 on it stays at 0.5. At 250 the tip for new ones is already off, as the factor
        // must exceed Legible.
        var factor = Math.Clamp(1 - MathF.Abs(distance) / Reach, Smallest, 1);
        ContentRoot.LocalScale = new(factor, factor, 1);
        NewTip.SetActive(isNew && factor > Legible);
        Figure.Shade(factor);
        // Stretches 0.5 to 1 over 0 to 1, so the effect has vanished when the card is smallest.
        EffectObj.SetAlpha((factor - Smallest) * 2);
    }
}
