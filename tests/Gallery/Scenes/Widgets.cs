/*
 * Shows the window widgets on one page: the layout comes from a single template, and code adds
 * what the markup leaves out. Build opens the stage, copies the template under the canvas and
 * hands its panels to helpers, which find their objects by name. A renamed object in the template
 * therefore breaks a lookup here while the scene is being built, not at compile time. What changes
 * later lives in locals that the click and timer callbacks capture, so the scene has no fields.
 * The carousel gets no code at all and runs on its markup alone.
 */
using Orvex.Engine;

namespace Kettlehelm.Gallery;

/// <summary>
/// The moving parts of windows: steppers, level bars, rolling numbers, the last seconds, toggles, limited texts, a carousel.
/// </summary>
sealed class Widgets : GalleryScene
{
    /// <summary>
    /// The names are the contract with the helpers below, and attributes such as
    /// text_Change="Change" or m_activeObjs="../Sun" point at other objects by name as well. The
    /// literal has no $, so {n} in the repeated cards is left for whoever reads the template. Sun
    /// and Moon share one spot because the switch lists one as active and the other as inactive.
    /// </summary>
    const string Template = """
        <object anchor="fill">
          <panel name="Counts" at="-270 600" size="500 560">
            <caption content="Hold a button" anchor="top" at="0 -30"/>
            <stepper name="Less" glyph="glyph-minus" at="-160 130"/>
            <value name="Amount" content="1" size="160 70" at="0 130" fontSize="54"/>
            <stepper name="More" glyph="glyph-plus" at="160 130"/>
            <caption content="Rolling number" at="0 20"/>
            <value name="Rolling" size="300 60" at="-40 -40" fontSize="48"><ScrollNumberChangeAnim text_Change="Change"/><value name="Change" size="160 50" at="190 0" fontSize="30" align="Left"/></value>
            <caption content="Last seconds" at="0 -120"/>
            <value name="Clock" size="200 100" at="0 -190" fontSize="44" color="#FF9C78"><CountDownTime cdText="." times="9"/></value>
          </panel>
          <panel name="Bars" at="270 600" size="500 560">
            <caption content="Battle pass" anchor="top" at="0 -30"/>
            <level-bar name="Pass" at="0 150"/>
            <caption content="Level-up" at="0 40"/>
            <level-bar name="Preview" at="0 -40"/>
            <small-button name="Fewer" content="− 1 level" at="-115 -140" size="200 70"/>
            <small-button name="Further" content="+ 1 level" at="115 -140" size="200 70"/>
          </panel>
          <panel name="Texts" at="-270 60" size="500 440">
            <caption content="24 letters at most" anchor="top" at="0 -30"/>
            <input name="Name" hintText="Name" at="0 90" size="440 76"><ValidateInput/></input>
            <caption name="Left" content="0/24" at="0 20"/>
            <switch name="Switch" at="-130 -80"><Toggle isOn="true"/><UIToggleObjects m_activeObjs="../Sun" m_inactiveObjs="../Moon"/></switch>
            <object name="Sun" at="60 -80" size="90"><Image sprite="ui/glyph-sun" color="#FFC42C"/></object>
            <object name="Moon" at="60 -80" size="90"><Image sprite="ui/glyph-moon" color="#A79CC8"/></object>
          </panel>
          <panel name="Buttons" at="270 60" size="500 440">
            <button content="Button" at="0 130" size="360 100"/>
            <button content="Not now" at="0 10" size="360 100"><GameButton isButtonEnable="false"/></button>
            <object name="Fit" at="0 -120" size="360 100">
              <Image sprite="ui/button-confirm" kind="Sliced"/><GameButton feedback="Sprites" pressedSprite="ui/button-confirm-pressed"/>
              <AdaptiveCostButton text_Desc="Desc" text_Cost="Cost" rect_Icon="Gem" totalWidth="320" maxFontSize="40"/>
              <value name="Desc" anchor="left" at="16 3" size="190 80"/><object name="Gem" at="50 3" size="66"><Image sprite="ui/gem"/></object>
              <value name="Cost" anchor="right" at="-12 3" size="100 80"/>
            </object>
          </panel>
          <panel name="Heroes" at="0 -480" size="1040 560">
            <caption content="Carousel" anchor="top" at="0 -30"/>
            <object name="View" size="980 420" at="0 -20">
              <ScrollRect content="Content" vertical="false" inertia="false"/><RectMask/><Image color="#00000000"/>
              <ScrollViewCenterOnChild content="Content" cellWidth="250" cellMaxWidth="250"/>
              <object name="Content" size="1400 400"><RowLayout spacing="-20" childAlign="Center"/>
                <object repeat="5" size="250 380"><Image sprite="ui/card-element-{n}"/></object>
              </object>
            </object>
          </panel>
        </object>
        """;

    public override void Build(Transform canvas)
    {
        // Without a stage the page stays empty. The sources below are taken as not null, so this
        // check has to come before them.
        if (!GameStage.Open(canvas))
            return;
        var sources = GameContent.Sources!;
        sources.Refresh();
        var root = sources.Read(Template, nameof(Widgets)).Copy(canvas).Transform;
        BindStepper(root.Find("Counts")!);
        RollNumbers(root.Find("Counts/Rolling")!.GetComponent<ScrollNumberChangeAnim>()!);
        PlayBars(root.Find("Bars")!);
        BindTexts(root.Find("Texts")!);
        // The template gives Desc and Cost no content, so both texts arrive here. The long
        // description is there to be fitted beside gem and cost into the template's totalWidth of
        // 320.
        root.Find("Buttons/Fit")!.GetComponent<AdaptiveCostButton>()!.Init("Finish at once", "350");
    }

    /// <summary>
    /// Both buttons change the same amount and label, which the inner functions capture.
    /// </summary>
    static void BindStepper(Transform panel)
    {
        var label = panel.Find("Amount")!.GetComponent<Text>()!;
        // Equals the content="1" of Amount in the template. The label is first written on a step,
        // so if the two differed, the first step would seem to jump.
        var amount = 1;
        Bind("Less", -1);
        Bind("More", 1);

        void Bind(string name, int step)
        {
            var button = panel.Find(name)!.GetComponent<UIButton>()!;
            button.OnClick.Add(Step);
            // The callback gets a flag and steps only while it is true, so a call with false
            // leaves the amount alone.
            button.onPress.Add(
                (isOn, _) =>
                {
                    if (isOn)
                        Step();
                }
            );

            // Counts and writes in one expression, never below zero: Less at 0 gives Max(-1, 0) =
            // 0, and the next More gives 1, with no debt to work off.
            void Step() => label.Content = $"{amount = Math.Max(amount + step, 0)}";
        }
    }

    static void RollNumbers(ScrollNumberChangeAnim number)
    {
        // The fixed seed gives the same row of numbers on each run, so pictures of this scene can
        // be compared.
        var random = new Random(7);
        number.SetCurNumber(1200);
        // Each call draws a new target from 900 to 1999, as the upper bound is excluded. Seen from
        // 1200, the number can thus roll down as well as up.
        number.CallLater(() => number.StartPlayAnim(random.Next(900, 2000), 1), 1, 2.5f);
    }

    static void PlayBars(Transform panel)
    {
        // The template's bar has the track and texts but not this component, so it is added here
        // and given its parts before the delayed Play needs them.
        var pass = panel.Find("Pass")!.SceneObject.AddComponent<SliderProgress>();
        (pass.Slider, pass.Text_Value, pass.Text_Level) = Parts("Pass");
        // The first two lists go together by position: 100 of 100 and 150 of 150 are full bars,
        // and 90 of 200 is where the third one ends.
        pass.CallLater(() => pass.Play([100, 150, 90], [100, 150, 200], [8, 9]), 0.5f, 4);

        var preview = panel.Find("Preview")!.SceneObject.AddComponent<SliderProgressScript>();
        (preview.Slider_qian, preview.Text_Slider, preview.Text_Level) = Parts("Preview");
        // Parts finds one slider in the bar, but this component wants a second one and a fill
        // object, so both are made here as children of the panel.
        preview.Slider = new SceneObject("Now", panel).AddComponent<Slider>();
        preview.SliderFill = new SceneObject("Fill", panel);
        // 0.4 is the 40 of 100 that Choose passes as the starting point, and the "12" below is its
        // level. Change them together.
        preview.Slider.Value = 0.4f;
        preview.Text_Level.Content = "12";
        // Comes after the parts are assigned and before the first Choose plays anything.
        preview.Init();
        var levels = 0;
        Choose(0);
        panel.Find("Fewer")!.GetComponent<GameButton>()!.onEnableClick.Add(() => Choose(-1));
        panel.Find("Further")!.GetComponent<GameButton>()!.onEnableClick.Add(() => Choose(1));

        // Adds the change to the levels gained and plays the preview anew from level 12 at 40 of
        // 100. With no level gained it ends at 60 of 100 and the list is empty. With two it ends
        // at 30 of 200, and the list holds the totals of the levels passed, 100 and 150.
        void Choose(int change)
        {
            // Stops at zero, because Enumerable.Range throws on a negative count.
            levels = Math.Max(levels + change, 0);
            preview.PlayNewAnim(
                levels,
                40,
                100,
                levels == 0 ? 60 : 30,
                100 + levels * 50,
                12,
                [.. Enumerable.Range(0, levels).Select(static i => 100 + i * 50)],
                false
            );
        }

        (Slider, Text, Text) Parts(string bar) =>
            (
                panel.Find($"{bar}/Track")!.GetComponent<Slider>()!,
                panel.Find($"{bar}/Points")!.GetComponent<Text>()!,
                panel.Find($"{bar}/Badge/Level")!.GetComponent<Text>()!
            );
    }

    static void BindTexts(Transform panel)
    {
        var left = panel.Find("Left")!.GetComponent<Text>()!;
        // The 24 is only text, here and in the template's captions; changing it does not change
        // what the input accepts.
        panel.Find("Name")!.GetComponent<ValidateInput>()!.OnCharactersLeft = (used, _) => left.Content = $"{used}/24";
    }
}
