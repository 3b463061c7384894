/*
 * Checks that written XML templates become object trees: attributes turn into typed field values,
 * styles expand into objects, and mistakes name their place. Read is the common path: it parses
 * the text, expands it with the styles, checks that the result survives being written out and
 * parsed again, and builds a template named "Window". Sprites come from the small atlas in Assets,
 * and Probe is the component whose fields receive the values. The constructor has to register
 * Probe's assembly and the styles before a test calls Read.
 */
using System.Numerics;
using Orvex.Engine;
using SkiaSharp;

namespace Kettlehelm.Engine.Tests;

public sealed class TemplateTests : EngineTest
{
    /// <summary>
    /// A button is itself built from the image and label styles, so expanding one goes through
    /// several levels. A name in braces takes the value written at the use, or else the default on
    /// the style: the label inside a button gets size 40 instead of 30. Children written inside a
    /// button land where the content element stands, below Inner.
    /// </summary>
    const string Styles = """
        <styles>
          <style name="label" text="" size="30">
            <object><Text content="{text}" fontSize="{size}"/></object>
          </style>
          <style name="button" text="" icon="">
            <object size="360 110">
              <Image sprite="ui/plate" kind="Sliced"/>
              <image if="{icon}" name="Icon" sprite="{icon}"/>
              <label name="Text" text="{text}" size="40"/>
              <object name="Inner"><content/></object>
            </object>
          </style>
          <style name="image"><object><Image/></object></style>
        </styles>
        """;

    readonly TemplateStyles styles = new();

    public TemplateTests()
    {
        ComponentTypes.Add(typeof(Probe).Assembly);
        styles.Add(Styles, "styles.xml");
    }

    public enum Mode
    {
        Off,
        Slow,
        Fast,
    }

    /// <summary>
    /// Written as nested elements: each entries element inside a Probe adds one Entry, and the path
    /// in its value attribute is resolved to an object of the tree.
    /// </summary>
    [Stored]
    public sealed class Entry
    {
        public string Key = "";
        public SceneObject? Value;
    }

    public sealed class Probe : Component
    {
        public int Count;
        public float? Share;
        public Mode Mode;
        public Vector3 Way;
        public Color[] Colors = [];
        public List<Text> Texts = [];
        public List<Entry> Entries = [];
        public Sprite[] Sprites = [];

        /// <summary>
        /// Stored opens this private field to templates, so target="A" can set it. NotStored on
        /// Hidden does the reverse and closes a public field, which the test of mistakes relies on.
        /// </summary>
        [Stored]
        Transform? target = null;
        public Transform? Target => target;

        [NotStored]
        public int Hidden;
    }

    [Fact]
    public void A_written_template_becomes_an_object_tree_with_typed_values()
    {
        var template = Read(
            """
            <object name="Window" size="1080 1920">
              <Probe count="3" share="0.5" mode="fast" way="1 2 3" colors="#f00, #00ff0080" texts="A/Text, ./B/Text"
                     sprites="ui/*" target="A">
                <entries key="first" value="A"/>
                <entries key="second" value="B/Inner"/>
              </Probe>
              <button name="A" text="Fight" anchor="bottom" at="0 40"/>
              <button name="B" text="Back" icon="ui/gem" sprite="ui/gem" active="false">
                <object name="Extra"/>
              </button>
            </object>
            """
        );

        // The assertions look at a copy, so references such as Target and Entries must lead to
        // objects of the copy and not back into the template.
        var copy = template.Copy();
        var probe = copy.GetComponent<Probe>()!;

        Assert.Equal((3, 0.5f, Mode.Fast, new Vector3(1, 2, 3)), (probe.Count, probe.Share, probe.Mode, probe.Way));
        Assert.Equal([new Color(1, 0, 0), Color.Parse("#00ff0080")], probe.Colors);
        Assert.Equal(["Fight", "Back"], probe.Texts.Select(t => t.Content));
        Assert.Equal(["plate", "gem"], probe.Sprites.Select(s => s.Name));
        var a = copy.Transform.Find("A")!;
        Assert.Same(a, probe.Target);
        Assert.Same(a.SceneObject, probe.Entries[0].Value);
        Assert.Same(copy.Transform.Find("B/Inner")!.SceneObject, probe.Entries[1].Value);
        Assert.Equal((new Vector2(360, 110), new Vector2(0.5f, 0), new Vector2(0, 40)), (a.Size, a.AnchorMin, a.AnchoredPosition));
        // Naming an anchor moves the pivot too: bottom gives (0.5, 0) for both, so at="0 40" lifts
        // the button's lower edge 40 above that of its parent.
        Assert.Equal(a.Pivot, a.AnchorMin);
        // A has no icon, so the if attribute leaves the Icon element out. B has one, and without a
        // written size it takes the sprite's own 64 by 64.
        Assert.Null(a.Find("Icon"));
        Assert.NotNull(copy.Transform.Find("B/Inner/Extra"));
        Assert.Equal(new Vector2(64, 64), copy.Transform.Find("B/Icon")!.Size);
        // The button style has no parameter called sprite, so the attribute reaches the Image on
        // the button's own object and replaces ui/plate.
        Assert.Equal("gem", copy.Transform.Find("B")!.GetComponent<Image>()!.Sprite!.Name);
        Assert.False(copy.Transform.Find("B")!.SceneObject.ActiveSelf);
        // The template itself stays as it was.
        Assert.NotSame(a.SceneObject, template.GetComponent<Probe>()!.Entries[0].Value);
    }

    [Fact]
    public void Animations_are_written_as_records()
    {
        var player = Read(
                """
                <object>
                  <ClipPlayer playOnEnable="open">
                    <clips name="open" length="0.3" next="idle">
                      <tracks path="." property="Scale" curve="0 0.75 OutBack, 0.3 1"/>
                      <tracks path="Light" property="Sprite" curve="0 0 Jump, 0.2 1" sprites="ui/plate, ui/gem"/>
                      <events time="0.3" operation="Opened"/>
                    </clips>
                    <clips name="idle" length="2" loop="true"/>
                  </ClipPlayer>
                </object>
                """
            )
            .GetComponent<ClipPlayer>()!;
        var open = player.ClipNamed("open")!;
        Assert.Equal((0.3f, false, "idle", 2, 1), (open.Length, open.Loop, open.Next, open.Tracks.Length, open.Events.Length));
        Assert.Equal((0.75f, 1f), (open.Tracks[0].Curve.At(0), open.Tracks[0].Curve.At(1)));
        Assert.Equal("gem", open.Tracks[1].Sprites![1].Name);
        Assert.True(player.ClipNamed("idle")!.Loop);
    }

    /// <summary>
    /// Margins count left, top, right, bottom: 1080 - 10 - 30 = 1040 wide, with the centre at (10 -
    /// 30) / 2 = -10. Along a stretched axis the written size has no effect, as with the 5 and the
    /// 300. For "top wide" the centre is 960 - 8 - 50 = 902, for "right" 540 - 16 - 40 = 484.
    /// </summary>
    [Theory]
    [InlineData("""<object anchor="fill" margin="10 20 30 40"/>""", 1040, 1860, -10, 10)]
    [InlineData("""<object anchor="top wide" size="5 100" margin="20" at="0 -8"/>""", 1040, 100, 0, 902)]
    [InlineData("""<object anchor="right" size="80" at="-16 0"/>""", 80, 80, 484, 0)]
    [InlineData("""<object anchor="0 0 0.5 1" size="300"/>""", 540, 1920, -270, 0)]
    public void Anchors_and_margins_place_an_object(string written, float width, float height, float x, float y)
    {
        var child = Read($"""<object size="1080 1920">{written}</object>""").Copy().Transform.GetChild(0);
        Assert.Equal(new Vector2(width, height), child.Size);
        // Position is where the pivot lies, so adding the rectangle's centre makes the expected
        // values independent of the pivot that an anchor brings along.
        Assert.Equal(new Vector2(x, y), new Vector2(child.Position.X, child.Position.Y) + child.Rect.Center);
    }

    [Fact]
    public void Repeated_elements_count_their_copies()
    {
        // The count starts at 1 and is put in as text before the value is read, so "{n}0 0"
        // becomes "10 0", "20 0" and "30 0".
        var row = Read("""<object><image name="Star{n}" repeat="3" sprite="ui/gem" at="{n}0 0"/></object>""").Transform;
        Assert.Equal([("Star1", 10f), ("Star2", 20f), ("Star3", 30f)], row.Children.Select(c => (c.Name, c.AnchoredPosition.X)));
    }

    [Theory]
    [InlineData("<object>\n<knob/></object>", 2, "there is no style 'knob'")]
    [InlineData("<object>\n<Knob/></object>", 2, "there is no component 'Knob'")]
    [InlineData("<object>\n<Probe hidden=\"1\"/></object>", 2, "Probe has no field 'hidden'")]
    [InlineData("<object>\n<Probe count=\"many\"/></object>", 2, "'many' is no Int32")]
    [InlineData("<object>\n<Probe target=\"A/B\"/></object>", 2, "'Window' finds no object 'A/B'")]
    [InlineData("<object>\n\n<button icon=\"ui/none\"/></object>", 3, "there is no sprite 'ui/none'")]
    [InlineData("<object colour=\"red\"/>", 1, "neither the object nor one of its components has a 'colour'")]
    [InlineData("<object at=\"1\"/>", 1, "'1' is no at")]
    [InlineData("<object>\n<Probe>", 2, null)]
    [InlineData("<object>\ntext</object>", 1, "only elements can stand here")]
    public void A_mistake_is_told_with_its_place(string written, int line, string? problem)
    {
        var e = Assert.Throws<TemplateException>(() => Read(written));
        Assert.Equal(("window.xml", line), (e.File, e.Line));
        if (problem is not null)
            Assert.Equal(problem, e.Problem);
    }

    [Fact]
    public void A_style_that_contains_itself_is_refused()
    {
        // Adding the style succeeds; the loop is found when Read expands it. The extra style can't
        // reach other tests, since xUnit makes a new instance of the class for each.
        styles.Add("""<styles><style name="loop"><object><loop/></object></style></styles>""", "more.xml");
        Assert.Contains("contains itself", Assert.Throws<TemplateException>(() => Read("<loop/>")).Problem);
    }

    SceneObject Read(string written)
    {
        var plain = styles.Expand(TemplateElement.Parse(written, "window.xml"));
        // What goes into a bundle must say the same as what was written.
        Assert.Equal(plain.ToText(), TemplateElement.Parse(plain.ToText(), "").ToText());
        return TemplateReader.Read(plain, new Assets(), "Window");
    }

    sealed class Assets : IAssetSource
    {
        readonly SpriteAtlas ui = MakeAtlas();

        /// <summary>
        /// Nothing but sprites can be resolved here, and those by way of the atlas "ui"; "ui/none"
        /// therefore finds the atlas but no sprite in it.
        /// </summary>
        public EngineObject? Find(string path, Type type) => null;

        public SpriteAtlas? FindAtlas(string set) => set == "ui" ? ui : null;

        static SpriteAtlas MakeAtlas()
        {
            using var pixels = new SKBitmap(128, 64);
            var texture = new Texture(SKImage.FromBitmap(pixels));
            return new(texture, [new(texture, new(0, 0, 64, 64), "plate"), new(texture, new(64, 0, 64, 64), "gem")]);
        }
    }
}
