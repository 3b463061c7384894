/*
 * Builds one page of sample controls from a markup template and puts it on the canvas. Build
 * refreshes the sources, reads the template, copies the result and then adds the one thing markup
 * does not give: a text beside the slider that follows its value. Without sources the scene stays
 * empty.
 */
using Orvex.Engine;

namespace Kettlehelm.Gallery;

/// <summary>What windows are made of: every control, text and plate of the common styles.</summary>
sealed class Controls : GalleryScene
{
    /// <summary>
    /// The compiler sees a plain string, so a mistake in an element or attribute shows up only when
    /// the scene is opened. It is not interpolated: the braces in "Row {n}" reach the reader as
    /// they stand, for the row that is repeated 12 times. The tabs name their parent ".." as the
    /// group, so the ToggleGroup has to stay on the object around them. The two lower panels are
    /// 500 wide and 530 apart, which leaves a gap of 30.
    /// </summary>
    const string Template = """
        <object anchor="fill">
          <panel name="Question" at="-140 620" size="760 400">
            <sign content="Finish now?"/>
            <close/>
            <well at="-240 10" size="190 190"><object size="120"><Image sprite="ui/hammer"/></object></well>
            <label content="The forge is still at work. Finish it at once?" size="440 100" align="Left" at="120 60"/>
            <counter icon="ui/gem" content="1265" at="210 -30"/>
            <button content="Wait" at="-200 -135" size="290 100"/>
            <primary content="Finish" icon="ui/gem" at="150 -135" size="370 100"/>
          </panel>
          <panel name="Controls" at="-270 -210" size="500 900">
            <object name="Tabs" at="0 390" size="440 66">
              <ToggleGroup/><RowLayout spacing="6"/>
              <tab content="Heroes"><Toggle group=".." isOn="true"/></tab>
              <tab content="Troops"><Toggle group=".."/></tab>
              <tab content="Items"><Toggle group=".."/></tab>
            </object>
            <input name="Name" hintText="Name of your alliance" at="0 280" size="440 76"><InputField characterLimit="16"/></input>
            <value content="Sound" align="Left" at="-130 180" size="180 50" fontSize="32"/>
            <switch at="-20 180"><Toggle isOn="true"/></switch>
            <value content="Alerts" align="Left" at="120 180" size="120 50" fontSize="32"/>
            <tick at="190 180"/>
            <value content="Music" align="Left" at="-130 90" size="180 50" fontSize="32"/>
            <slider name="Slider" at="30 90" size="220 56"><Slider max="100" value="70" whole="true"/></slider>
            <confirm content="Collect" at="-110 -20" size="200 100"/>
            <danger content="Leave" at="110 -20" size="200 100"/>
            <button content="Not yet" at="-110 -140" size="200 100"><GameButton isButtonEnable="false"/></button>
            <button content="Sofort fertigstellen" at="110 -140" size="200 100"/>
            <input name="Notice" hintText="What your alliance stands for" align="UpperLeft" at="0 -300" size="440 180"><InputField lineType="MultiLineNewline"/></input>
          </panel>
          <panel name="Rows" at="260 -210" size="500 900">
            <list name="List" at="0 0" size="440 820">
              <row repeat="12">
                <value content="Row {n}" anchor="left" at="110 10" size="200 50" align="Left" fontSize="30"/>
                <object anchor="left" at="20 0" size="70"><Image sprite="ui/swords"/></object>
                <small-confirm content="Take" anchor="right" at="-18 4" size="120 66"/>
              </row>
            </list>
          </panel>
        </object>
        """;

    public override void Build(Transform canvas)
    {
        if (GameContent.Sources is not { } sources)
            return;
        // Comes before Read, so that the template is read against refreshed sources.
        sources.Refresh();
        var root = sources.Read(Template, nameof(Controls)).Copy(canvas);
        // The template has a single slider element, the one for music; a second one placed above
        // it could be found here instead.
        var slider = root.GetComponentBelow<Slider>()!;
        // Half of the slider's height of 56 is 28, and 275 lies beyond its width of 220, so the
        // number stands beside it, not on it.
        var value = Add<Text>(slider.Transform, 275, 28, 80, 50);
        slider.OnValueChanged.Add(Show);
        // The slider got its 70 from the markup before the listener was added, so the text would
        // stay empty until the first move without this call.
        Show(slider.Value);

        void Show(float number) => value.Content = $"{number}";
    }
}
