/*
 * Drives buttons, toggles, sliders, scrolling lists and text fields through simulated pointer and
 * keyboard input, and checks what their listeners hear. The constructor builds a canvas called
 * root, and Add puts controls below it, by default at the middle of the screen, where Click and
 * Drag aim. Input is handed to PointerInput or KeyInput, and a following EngineLoop step or run
 * gives the controls time to act on it. Listeners write to the shared log, whose order and length
 * show which events were raised and which were held back.
 */
using System.Numerics;
using Orvex.Engine;

namespace Kettlehelm.Engine.Tests;

public class ControlTests : EngineTest
{
    static readonly Vector2 middle = new(540, 960);

    readonly Transform root;
    readonly List<string> log = [];

    /// <summary>
    /// The canvas is made in the constructor body because the base constructor resets the engine
    /// first; field initializers would run before that reset.
    /// </summary>
    public ControlTests()
    {
        root = new SceneObject("root").Transform;
        root.SceneObject.AddComponent<Canvas>();
        root.SceneObject.AddComponent<CanvasRaycaster>();
        root.SceneObject.AddComponent<CanvasScaler>();
    }

    T Add<T>(float width, float height, Transform? parent = null, Vector2 at = default)
        where T : Component, new()
    {
        var transform = new SceneObject(typeof(T).Name, parent ?? root).Transform;
        transform.Size = new(width, height);
        transform.AnchoredPosition = at;
        transform.SceneObject.AddComponent<Image>();
        return transform.SceneObject.AddComponent<T>();
    }

    /// <summary>
    /// Press and release fall into separate frames, so a control sees the pointer held for one step
    /// before it is let go.
    /// </summary>
    static void Click(Vector2 at)
    {
        PointerInput.Press(at);
        EngineLoop.Step(0.05f);
        PointerInput.Release(at);
        EngineLoop.Step(0.05f);
    }

    static void Type(string text)
    {
        KeyInput.Type(text);
        EngineLoop.Step(0.02f);
    }

    /// <summary>
    /// All keys go down before the first is released, so modifiers must be listed first: Control,
    /// then V. One step follows the whole chord.
    /// </summary>
    static void Press(params Key[] keys)
    {
        foreach (var key in keys)
            KeyInput.Press(key);
        foreach (var key in keys)
            KeyInput.Release(key);
        EngineLoop.Step(0.02f);
    }

    /// <summary>
    /// Three clicks leave one entry: the second is stopped by the locked group, the third by the
    /// button's own flag after the group has been opened again.
    /// </summary>
    [Fact]
    public void A_button_in_a_locked_group_shows_it_and_does_nothing()
    {
        var button = Add<Button>(100, 100);
        button.Feedback = Feedback.Tint;
        button.OnClick.Add(() => log.Add("click"));
        Click(middle);
        var group = root.SceneObject.AddComponent<CanvasGroup>();
        group.Interactable = false;
        Click(middle);
        Assert.False(button.IsInteractable);
        group.Interactable = true;
        button.Interactable = false;
        Click(middle);
        Assert.Equal(["click"], log);
    }

    /// <summary>
    /// Once removes itself in the middle of the first call. If that shifted the listeners still to
    /// be called, the first "always" would be missing.
    /// </summary>
    [Fact]
    public void A_listener_may_leave_while_it_is_called()
    {
        var button = Add<Button>(100, 100);
        button.OnClick.Add(Once);
        button.OnClick.Add(() => log.Add("always"));
        Click(middle);
        Click(middle);
        Assert.Equal(["once", "always", "always"], log);

        void Once()
        {
            log.Add("once");
            button.OnClick.Remove(Once);
        }
    }

    [Fact]
    public void Of_a_group_of_toggles_exactly_one_stays_on()
    {
        var group = root.SceneObject.AddComponent<ToggleGroup>();
        var a = Add<Toggle>(100, 100);
        var b = Add<Toggle>(100, 100, at: new(200, 0));
        a.Group = group;
        b.Group = group;
        a.OnValueChanged.Add(on => log.Add($"a {on}"));
        b.OnValueChanged.Add(on => log.Add($"b {on}"));
        Click(middle);
        // A second click on the toggle that is on logs nothing, because the group doesn't let its
        // last one go off. Clicking b then turns a off before b reports that it is on.
        Click(middle);
        Click(middle + new Vector2(200, 0));
        Assert.Equal(["a True", "a False", "b True"], log);
        Assert.Same(b, group.Current);
    }

    /// <summary>
    /// The bar is 200 wide and centred, so a press at -40 lies 60 from its left end: 60 / 200 * 10
    /// = 3. The moves to 62 and 58 give 8.1 and 7.9, both rounded to 8 and told once, and 500 is
    /// held at the maximum of 10. SetQuietly tells nobody, and setting the same 2 again is no
    /// change.
    /// </summary>
    [Fact]
    public void A_slider_follows_the_pointer_and_tells_each_new_value_once()
    {
        var slider = Add<Slider>(200, 20);
        slider.Max = 10;
        slider.Whole = true;
        slider.OnValueChanged.Add(v => log.Add($"{v}"));
        PointerInput.Press(middle + new Vector2(-40, 0));
        EngineLoop.Step(0.02f);
        PointerInput.Move(middle + new Vector2(62, 0));
        PointerInput.Move(middle + new Vector2(58, 0));
        PointerInput.Move(middle + new Vector2(500, 0));
        EngineLoop.Step(0.02f);
        slider.SetQuietly(2);
        slider.Value = 2;
        Assert.Equal(["3", "8", "10"], log);
    }

    /// <summary>
    /// Anchors and pivot sit at the top centre, so a content position of Y = 0 shows the start and
    /// larger values show what lies further down. The end is at the content's height less the
    /// view's 400, which is 600 for a content of 1000. The step lets the list start before a test
    /// touches it.
    /// </summary>
    ScrollRect NewList(float content, ScrollLimit limit = ScrollLimit.Elastic)
    {
        var list = Add<ScrollRect>(300, 400);
        list.Horizontal = false;
        list.Limit = limit;
        var inner = new SceneObject("content", list.Transform).Transform;
        inner.AnchorMin = new(0.5f, 1);
        inner.AnchorMax = new(0.5f, 1);
        inner.Pivot = new(0.5f, 1);
        inner.Size = new(300, content);
        list.Content = inner;
        EngineLoop.Step(0.02f);
        return list;
    }

    /// <summary>
    /// Moves in equal parts, one for each frame of 0.02 seconds. Drag(100) thus moves 20 a frame,
    /// or 1000 a second, and this speed is what the list can glide on with after the release.
    /// </summary>
    static void Drag(float way, int frames = 5)
    {
        PointerInput.Press(middle);
        EngineLoop.Step(0.02f);
        for (var i = 1; i <= frames; i++)
        {
            PointerInput.Move(middle + new Vector2(0, way * i / frames));
            EngineLoop.Step(0.02f);
        }
        PointerInput.Release(middle + new Vector2(0, way));
        EngineLoop.Step(0.02f);
    }

    [Fact]
    public void A_dragged_list_follows_glides_on_and_comes_back_from_beyond_its_end()
    {
        var list = NewList(1000);
        var bar = Add<ScrollBar>(10, 100, at: new(400, 0));
        list.VerticalScrollbar = bar;
        Drag(100);
        Assert.True(list.Content!.AnchoredPosition.Y > 80 && list.Velocity.Y > 0);
        var position = list.Content.AnchoredPosition.Y;
        EngineLoop.Run(3);
        Assert.True(list.Content.AnchoredPosition.Y > position);
        Assert.Equal(Vector2.Zero, list.Velocity);
        // The bar's size is the visible share, 400 / 1000 = 0.4.
        Assert.Equal((0.4f, list.VerticalPosition), (bar.Size, bar.Value));
        // The content can be at most 600 down, so dragging back by 900 pulls it past its start.
        // The elastic limit then brings it back to 0, where VerticalPosition is 1; a bar value of
        // 0 means the far end, at 600.
        Drag(-900);
        EngineLoop.Run(2);
        Assert.Equal((0, 1), (MathF.Round(list.Content.AnchoredPosition.Y, 3), list.VerticalPosition));
        bar.Value = 0;
        Assert.Equal(600, list.Content.AnchoredPosition.Y, 2);
    }

    [Fact]
    public void A_press_that_stops_a_gliding_list_clicks_nothing()
    {
        var list = NewList(5000);
        // The button covers the whole content, so both the drag and the clicks land on it. The
        // empty log after the first click shows that neither the drag nor the stopping press
        // counted as a click.
        Add<Button>(300, 5000, list.Content).OnClick.Add(() => log.Add("click"));
        Drag(200);
        Assert.True(list.Velocity.Y > 0);
        Click(middle);
        Assert.Equal(Vector2.Zero, list.Velocity);
        Assert.Empty(log);
        Click(middle);
        Assert.Equal(["click"], log);
    }

    [Fact]
    public void The_wheel_moves_a_list_step_by_step_and_stops_at_its_end()
    {
        var list = NewList(1000);
        PointerInput.Scroll(middle, new(0, -2));
        EngineLoop.Run(1);
        Assert.Equal(2 * list.WheelStep, list.Content!.AnchoredPosition.Y, 2);
        // Nine more notches would lead past the end; the wheel stops at 600 even though the list
        // is elastic.
        PointerInput.Scroll(middle, new(0, -9));
        EngineLoop.Run(1);
        Assert.Equal(600, list.Content.AnchoredPosition.Y, 2);
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(0, -1)]
    public void A_wide_list_goes_on_to_the_right_and_also_with_a_plain_wheel(float x, float y)
    {
        var list = Add<ScrollRect>(300, 400);
        list.Vertical = false;
        list.Content = Add<Image>(1000, 400, list.Transform).Transform;
        // The list has to stand at its left end first, or there might be no full step of room to
        // the right. Going right moves the content left, hence the minus in the expected value.
        list.HorizontalPosition = 0;
        var start = list.Content.AnchoredPosition.X;
        PointerInput.Scroll(middle, new(x, y));
        EngineLoop.Run(1);
        Assert.Equal(start - list.WheelStep, list.Content.AnchoredPosition.X, 2);
    }

    [Fact]
    public void A_content_smaller_than_the_view_stays_at_its_pivot()
    {
        var list = NewList(100, ScrollLimit.Clamped);
        Drag(100);
        Assert.Equal(0, list.Content!.AnchoredPosition.Y);
    }

    /// <summary>Keeps its content within one row of the start, as lists do that use their rows again.</summary>
    class Recycling : ScrollRect
    {
        public int Rows;

        /// <summary>
        /// Runs when the list starts. The loop, rather than a single check, covers a step that
        /// passes several rows at once. Rows * 100 plus the position is therefore the whole way
        /// travelled.
        /// </summary>
        protected internal override void OnStart() =>
            OnValueChanged.Add(_ =>
            {
                for (; Content!.AnchoredPosition.Y >= 100; Rows++)
                    SetContentPosition(Content.AnchoredPosition - new Vector2(0, 100));
            });
    }

    [Fact]
    public void Rows_that_are_used_again_dont_brake_or_push_a_gliding_list()
    {
        var list = Add<Recycling>(300, 400);
        list.Horizontal = false;
        list.Content = new SceneObject("content", list.Transform).Transform;
        list.Content.AnchorMin = new(0.5f, 1);
        list.Content.AnchorMax = new(0.5f, 1);
        list.Content.Pivot = new(0.5f, 1);
        list.Content.Size = new(300, 1000);
        EngineLoop.Step(0.02f);
        // The speed is set after the step, when the listener of OnStart is in place. Each jump
        // back by 100 must not be taken for movement, or it would change the speed. The ranges fit
        // each other: falling evenly by proportion from 1000 to about 367 in half a second means a
        // rate of 2 a second, and (1000 - 367) / 2 is about 316.
        list.Velocity = new(0, 1000);
        EngineLoop.Run(0.5f);
        // Without any friction it would be 500, with the usual one 316.
        Assert.InRange(list.Rows * 100 + list.Content.AnchoredPosition.Y, 305, 325);
        Assert.InRange(list.Velocity.Y, 360, 375);
    }

    /// <summary>
    /// The closing click gives the field the focus, so tests can type at once. Options that a test
    /// sets afterwards, such as SelectsAll, have no part in this first click.
    /// </summary>
    InputField NewField(LineType lines = LineType.Single)
    {
        var field = Add<InputField>(400, 60);
        field.TextComponent = new SceneObject("text", field.Transform).AddComponent<Text>();
        field.TextComponent.Transform.Fill();
        field.LineType = lines;
        field.OnValueChanged.Add(log.Add);
        Click(middle);
        return field;
    }

    /// <summary>
    /// The log has one entry for each change of the text, not for each character. Shift, Control
    /// and Right take the word with the space behind it. A pasted line break becomes a single space
    /// in a single-line field, and assigning the text it already has raises nothing.
    /// </summary>
    [Fact]
    public void Typing_selecting_and_pasting()
    {
        var field = NewField();
        Type("road <b>");
        Press(Key.Home);
        Type("The ");
        Press(Key.Shift, Key.Control, Key.Right);
        Assert.Equal("road ", field.SelectedText);
        Press(Key.Control, Key.X);
        Press(Key.End);
        Press(Key.Control, Key.V);
        Press(Key.Backspace);
        Assert.Equal("The <b>road", field.Text);
        Press(Key.Control, Key.A);
        Device.Clipboard.Text = "x\r\ny";
        Press(Key.Control, Key.V);
        Assert.Equal("x y", field.Text);
        field.Text = "x y";
        Assert.Equal(["road <b>", "The road <b>", "The <b>", "The <b>road ", "The <b>road", "x y"], log);
    }

    [Theory]
    [InlineData("😀")]
    [InlineData("👨‍👩‍👧")]
    [InlineData("e\u0301")]
    public void A_character_is_typed_passed_and_deleted_as_a_whole(string character)
    {
        var field = NewField();
        // The limit counts UTF-16 units: the first emoji has 2, so the limit is 5. Two of them
        // leave room for one unit, which must not be filled with half a character; the third is
        // refused whole and "a" still fits.
        field.CharacterLimit = 2 * character.Length + 1;
        Type(character + character);
        Type(character);
        Type("a");
        Assert.Equal(character + character + "a", field.Text);
        Press(Key.Left);
        Press(Key.Left);
        Press(Key.Backspace);
        Assert.Equal(character + "a", field.Text);
    }

    [Fact]
    public void A_drag_selects_from_where_it_began_also_where_a_click_selects_all()
    {
        var field = NewField();
        Type("road");
        PointerInput.Select(null);
        field.SelectsAll = true;
        // Both ends of the drag lie 10 inside the field, which is 400 wide, so it sweeps across
        // the whole text.
        var end = middle + new Vector2(190, 0);
        PointerInput.Press(end);
        EngineLoop.Step(0.05f);
        PointerInput.Move(end - new Vector2(380, 0));
        EngineLoop.Step(0.05f);
        Assert.Equal("road", field.SelectedText);
    }

    [Fact]
    public void A_field_with_a_proposal_gives_it_up_for_what_is_typed()
    {
        var field = NewField();
        field.SelectsAll = true;
        Type("Warden");
        PointerInput.Select(null);
        Click(middle);
        Type("Rolf");
        // Clicking into a field that already has the focus just places the caret. Selecting all
        // happens on entering, by click or by Focus, and the next typed text then replaces the
        // old.
        Click(middle);
        Assert.Equal(("Rolf", ""), (field.Text, field.SelectedText));
        PointerInput.Select(null);
        field.Focus();
        Type("Joan");
        Assert.Equal("Joan", field.Text);
    }

    [Fact]
    public void Nothing_is_deleted_beyond_the_ends_of_a_field()
    {
        var field = NewField();
        Press(Key.Backspace);
        Type("road");
        Press(Key.Delete);
        Type("s");
        Assert.Equal("roads", field.Text);
    }

    [Fact]
    public void Every_way_into_the_field_passes_its_checks()
    {
        var field = NewField();
        // The checks run one after the other on each character, and '\0' drops it. Were just the
        // last result used, as in a plain call of a multicast delegate, "a1b2" would become "A1B2"
        // and not "AB".
        field.CheckCharacter += static (_, _, c) => char.IsDigit(c) ? '\0' : c;
        field.CheckCharacter += static (_, _, c) => char.ToUpperInvariant(c);
        field.CharacterLimit = 5;
        Device.Clipboard.Text = "a1b2";
        Press(Key.Control, Key.V);
        // Text still being composed is shown but isn't part of Text yet, nor changed by the
        // checks. When real text arrives it disappears, the 3 is dropped, and the limit of 5
        // leaves room for three of the four characters.
        KeyInput.Compose("ni");
        EngineLoop.Step(0.02f);
        Assert.Equal(("AB", "ABni"), (field.Text, field.TextComponent!.Content));
        Type("3你好再见");
        Assert.Equal("AB你好再", field.Text);
    }

    [Fact]
    public void A_listener_may_mend_the_text_while_it_is_typed()
    {
        var field = NewField();
        // Setting Text inside the listener may raise the event again; the second time there is
        // nothing to replace, so it ends there. The caret has to move from 4 to 3 along with the
        // shorter text.
        field.OnValueChanged.Add(t => field.Text = t.Replace("  ", " "));
        Type("a  b");
        Assert.Equal("a b", field.Text);
        Assert.Equal(3, field.CaretPosition);
    }

    [Fact]
    public void Enter_submits_and_escape_only_leaves_the_field()
    {
        var field = NewField(LineType.MultiLineNewline);
        field.OnSubmit.Add(t => log.Add($"submit {t}"));
        field.OnEndEdit.Add(t => log.Add($"end {t}"));
        Type("a");
        Press(Key.Enter);
        field.LineType = LineType.Single;
        // Escape is pressed without the helper so that WentDown is asked in the frame of the
        // press. It must be false because the field uses the key up, and nothing else should react
        // to it.
        KeyInput.Press(Key.Escape);
        EngineLoop.Step(0.02f);
        Assert.False(field.IsFocused || KeyInput.WentDown(Key.Escape));
        field.Focus();
        Press(Key.Enter);
        Assert.Equal(["a", "a\n", "end a\n", "submit a\n", "end a\n"], log);
        Assert.Null(KeyInput.TextField);
    }

    [Fact]
    public void A_field_that_goes_away_lets_go_of_the_keyboard()
    {
        var field = NewField();
        EngineObject.DestroyNow(field.SceneObject);
        // The letter is typed after the field is gone and must reach nobody; the destroyed
        // component can still be asked for its text.
        Type("a");
        Assert.Equal((null, ""), (KeyInput.TextField, field.Text));
    }
}
