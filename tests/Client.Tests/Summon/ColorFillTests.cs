/*
 * Drives the cards' colour fill with a clip made by hand, so the callback, the material's fill
 * phase and the figure's alpha can be checked without shipped animations. Card wires a one-second
 * clip whose event calls OnAnimtionComplete; the tests then set the phase and run the engine past
 * that second.
 */
using Orvex.Engine;

public sealed class ColorFillTests : ClientTest
{
    int ended;

    [Theory]
    [InlineData(0.91f, 0)]
    [InlineData(0.9f, 1)]
    public void A_card_can_be_hurried_only_once_it_shows(float phase, int endedAtOnce)
    {
        var card = Card<SummonTroopColorControl>();
        card.TroopImage = card.SceneObject.AddComponent<Image>();
        card.PlayAnimation(() => ended++);
        card.ColorFillPhase = phase;

        // At 0.9 the jump ends the card at once and at 0.91 it does not. The clip's event still
        // follows, yet the count must be one in both cases, never two.
        card.JumpAnim();
        Assert.Equal(endedAtOnce, ended);

        EngineLoop.Run(2);
        Assert.Equal((1, phase), (ended, card.TroopImage.Material!.GetFloat("_FillPhase")));
    }

    [Fact]
    public void A_figure_is_given_back_in_its_own_colours()
    {
        var card = Card<SummonHeroColorControl>();
        var figure = card.SceneObject.AddComponent<Image>();
        var material = new Material(Shader.Named("Skeleton/Skeleton Fill2"));
        card.InitMaterial(material, figure);
        card.PlayAnimation(() => ended++);
        card.ColorFillPhase = card.ColorAlpha = 0.5f;
        EngineLoop.Run(0.1f);
        Assert.Equal((0.5f, 0.5f), (material.GetFloat("_FillPhase"), figure.Color.A));

        card.StopAnimation();
        // Two seconds pass the clip's end, so a callback that outlived StopAnimation would be
        // counted here.
        EngineLoop.Run(2);
        Assert.Equal((0f, 1f, 0), (material.GetFloat("_FillPhase"), figure.Color.A, ended));
    }

    static T Card<T>()
        where T : ColorFillControl, new()
    {
        var card = new SceneObject("Card").AddComponent<T>();
        card.anim = card.SceneObject.AddComponent<ClipPlayer>();
        card.anim.Clips.Add(new("reveal", 1, false, [], [new(1, nameof(card.OnAnimtionComplete))]));
        return card;
    }
}
