/*
 * Checks the combo counter: NewCounter builds a ComboUI from bare texts, play and playStopAnim
 * start its animations, and EngineLoop.Run lets their time pass.
 */
using Orvex.Engine;

public class ComboUITests : ClientTest
{
    /// <summary>
    /// The factor grows by 0.1 for each run after the first: 7 runs give 1 + 6 × 0.1 = 1.6. A
    /// single run leaves the text empty.
    /// </summary>
    [Theory]
    [InlineData(1, false, "")]
    [InlineData(2, true, "1.1")]
    [InlineData(7, true, "1.6")]
    [InlineData(11, true, "2.0")]
    public void The_counter_shows_from_the_second_run_on(int combo, bool visible, string factor)
    {
        var counter = NewCounter();

        counter.play(combo);

        Assert.Equal((visible, factor), (counter.SceneObject.ActiveSelf, counter.AttackNumText.Content));
        counter.playStopAnim();
        EngineLoop.Run(0.5f);
        Assert.False(counter.SceneObject.ActiveSelf);
    }

    [Fact]
    public void The_flash_fades_away_while_the_counter_stays()
    {
        var counter = NewCounter();

        counter.play(2);
        EngineLoop.Run(1);

        // ComboTextW is the flash and has reached alpha 0 after a second, while ComboText is still
        // opaque.
        Assert.Equal((0f, 1f), (counter.ComboTextW.Color.A, counter.ComboText.Color.A));
    }

    static ComboUI NewCounter()
    {
        var root = new SceneObject("Combo");
        // Begins hidden, so a counter that is active after play was switched on by it.
        root.SetActive(false);
        var counter = root.AddComponent<ComboUI>();
        counter.ComboText = NewText();
        counter.ComboTextW = NewText();
        counter.ComboNumText = NewText();
        counter.ComboNumTextW = NewText();
        counter.AttackNumText = NewText();
        counter.AttackNumTextW = NewText();
        counter.AttTxtG = NewText();
        counter.AttNumTxtGW = NewText();
        counter.CombRectTransform = counter.ComboText.Transform;
        counter.AttackRectTransform = counter.AttTxtG.Transform;
        return counter;

        Text NewText() => new SceneObject("Text", root.Transform).AddComponent<Text>();
    }
}
