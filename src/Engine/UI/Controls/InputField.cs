using System.Globalization;
using System.Numerics;

namespace Orvex.Engine;

/// <summary>What the Enter key does in a text field.</summary>
public enum LineType
{
    Single,
    MultiLineSubmit,
    MultiLineNewline,
}

/// <summary>Decides about a character that is about to be put into a text; 0 refuses it.</summary>
public delegate char CharacterCheck(string text, int index, char added);

/// <summary>
/// A line or a page of text that the player writes. It shows the text in a <see cref="Orvex.Engine.Text"/> of its own, which may
/// stand below a mask that cuts off what is too long.
/// </summary>
public class InputField : Control, IPointerClick, ISelect, IDeselect, IBeginDrag, IDrag
{
    const char Hidden = '•';

    [Stored]
    string content = "";
    string composing = "";
    int caret;
    int anchor;
    double blinkStart;
    TextMarks? marks;
    bool isListening;

    public Text? TextComponent;

    /// <summary>Shows while the field is empty.</summary>
    public Graphic? Placeholder;

    /// <summary>Shown instead of the image's own while the player writes.</summary>
    public Sprite? FocusSprite;
    public LineType LineType;

    /// <summary>Most UTF-16 characters; 0 for no limit.</summary>
    public int CharacterLimit;
    public bool IsPassword;
    public bool ReadOnly;

    /// <summary>The whole text is marked when the field gets the keyboard, so that typing replaces it.</summary>
    public bool SelectsAll;

    /// <summary>Tags and the sprites they name show as such, not as they are typed.</summary>
    public bool Rich;
    public Color CaretColor = Color.Parse("#FFB72E");
    public Color SelectionColor = Color.Parse("#FFB72E66");

    /// <summary>
    /// Asked for every character that is typed, pasted or comes from an input method; each check gets what the one before left.
    /// </summary>
    public event CharacterCheck? CheckCharacter;

    public UIEvent<string> OnValueChanged { get; } = new();

    /// <summary>Enter was pressed where it ends the input.</summary>
    public UIEvent<string> OnSubmit { get; } = new();

    /// <summary>The player left the field.</summary>
    public UIEvent<string> OnEndEdit { get; } = new();

    /// <summary>The whole text. Setting an equal one does nothing.</summary>
    public string Text
    {
        get => content;
        set => Set(value ?? "", tell: true);
    }

    public bool IsFocused => PointerInput.Selected is { } selected && ReferenceEquals(selected, SceneObject);

    /// <summary>Place of the caret, counted in characters.</summary>
    public int CaretPosition
    {
        get => caret;
        set => MoveTo(value, select: false);
    }

    public string SelectedText => content[Math.Min(caret, anchor)..Math.Max(caret, anchor)];

    /// <summary>Changes the text without telling anyone.</summary>
    public void SetQuietly(string text) => Set(text, tell: false);

    /// <summary>Gives the field the keyboard. The player goes on behind what stands there.</summary>
    public void Focus()
    {
        if (IsFocused)
            return;
        PointerInput.Select(SceneObject);
        if (SelectsAll)
            SelectAll();
        else
            CaretPosition = content.Length;
    }

    public void SelectAll()
    {
        MoveTo(0, select: false);
        MoveTo(content.Length, select: true);
    }

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        if (!IsInteractable)
            return;
        var wasFocused = IsFocused;
        Focus();
        if ((wasFocused || !SelectsAll) && CharacterAt(e.Position) is { } place)
            MoveTo(place, KeyInput.IsHeld(Key.Shift));
    }

    /// <summary>The press has done everything; taking the click keeps it from what lies behind.</summary>
    public virtual void OnPointerClick(PointerEvent e) { }

    /// <summary>A press that has selected all has put the other end elsewhere.</summary>
    public virtual void OnBeginDrag(PointerEvent e)
    {
        if (IsFocused && CharacterAt(e.PressPosition) is { } place)
            MoveTo(place, KeyInput.IsHeld(Key.Shift));
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (IsFocused && CharacterAt(e.Position) is { } place)
            MoveTo(place, select: true);
    }

    public virtual void OnSelect()
    {
        isListening = true;
        KeyInput.Pressed += OnKey;
        KeyInput.Typed += OnTyped;
        KeyInput.Composing += OnComposing;
        Show();
    }

    public virtual void OnDeselect() => Leave();

    protected internal override void OnEnable()
    {
        base.OnEnable();
        Show();
    }

    protected internal override void OnDisable()
    {
        base.OnDisable();
        if (IsFocused)
            PointerInput.Select(null);
        // The selection only tells those who are still live.
        Leave();
    }

    protected internal override void OnUpdate()
    {
        if (IsFocused)
            PlaceMarks();
    }

    /// <summary>Puts typed text in place of the selection, as far as the checks and the limit let it.</summary>
    protected void Insert(string text)
    {
        if (ReadOnly || !IsInteractable)
            return;
        var before = content;
        var start = Math.Min(caret, anchor);
        var result = content.Remove(start, Math.Max(caret, anchor) - start);
        foreach (var character in Characters(text))
            if (With(result, start, character) is { } longer)
            {
                start += longer.Length - result.Length;
                result = longer;
            }
        caret = start;
        anchor = start;
        Blink();
        // A check may have set another text meanwhile; that one then stays.
        if (content == before)
            Set(result, tell: true, keepCaret: true);
        else
            Show();
    }

    void Leave()
    {
        if (!isListening)
            return;
        isListening = false;
        KeyInput.Pressed -= OnKey;
        KeyInput.Typed -= OnTyped;
        KeyInput.Composing -= OnComposing;
        KeyInput.TextField = null;
        composing = "";
        Show();
        OnEndEdit.Invoke(content);
    }

    /// <summary>What a reader takes for one character may be several in the text, as an emoji is.</summary>
    static IEnumerable<string> Characters(string text)
    {
        for (var all = StringInfo.GetTextElementEnumerator(text); all.MoveNext(); )
            yield return all.GetTextElement();
    }

    /// <summary>The text with one more character, or null when a check or the limit refuses any part of it.</summary>
    string? With(string text, int index, string character)
    {
        foreach (var typed in character)
        {
            // The checks hear of it even in a full field: one of them may wait for Enter.
            var added = Checked(text, index, typed);
            if (added == 0 || CharacterLimit > 0 && text.Length >= CharacterLimit)
                return null;
            text = text.Insert(index++, added.ToString());
        }
        return text;
    }

    char Checked(string text, int index, char added)
    {
        if (CheckCharacter is not null)
            foreach (var check in CheckCharacter.GetInvocationList())
                if (added != 0)
                    added = ((CharacterCheck)check)(text, index, added);
        return added;
    }

    void Set(string text, bool tell, bool keepCaret = false)
    {
        if (content == text)
        {
            Show();
            return;
        }
        content = text;
        if (!keepCaret)
        {
            caret = Math.Min(caret, text.Length);
            anchor = Math.Min(anchor, text.Length);
        }
        Show();
        if (tell)
            OnValueChanged.Invoke(text);
    }

    void OnTyped(string text)
    {
        composing = "";
        Insert(InOneLine(text));
    }

    /// <summary>Only the Enter key breaks a line, or sends it. The end of a line that was copied whole is left out.</summary>
    static string InOneLine(string text) => text.TrimEnd('\r', '\n').ReplaceLineEndings(" ");

    void OnComposing(string text)
    {
        composing = ReadOnly ? "" : text;
        Blink();
        Show();
    }

    void OnKey(Key key)
    {
        if (!IsInteractable || composing != "")
            return;
        var select = KeyInput.IsHeld(Key.Shift);
        var control = KeyInput.IsHeld(Key.Control);
        switch (key)
        {
            case Key.Left:
                MoveTo(
                    !select && caret != anchor ? Math.Min(caret, anchor)
                        : control ? WordStart(caret)
                        : Step(caret, -1),
                    select
                );
                break;
            case Key.Right:
                MoveTo(
                    !select && caret != anchor ? Math.Max(caret, anchor)
                        : control ? WordEnd(caret)
                        : Step(caret, 1),
                    select
                );
                break;
            case Key.Up or Key.Down:
                MoveTo(LineAway(key == Key.Up ? -1 : 1), select);
                break;
            case Key.Home:
                MoveTo(control ? 0 : content.LastIndexOf('\n', Math.Max(caret - 1, 0), caret) + 1, select);
                break;
            case Key.End:
                MoveTo(!control && content.IndexOf('\n', caret) is >= 0 and var end ? end : content.Length, select);
                break;
            case Key.Backspace:
                Delete(control ? WordStart(caret) : Step(caret, -1));
                break;
            case Key.Delete:
                Delete(control ? WordEnd(caret) : Step(caret, 1));
                break;
            case Key.Enter:
                if (LineType == LineType.MultiLineNewline)
                    Insert("\n");
                else
                    Submit();
                break;
            case Key.Escape:
                // The back key must not close the window behind the field as well.
                KeyInput.Use(Key.Escape);
                PointerInput.Select(null);
                break;
            case Key.A when control:
                SelectAll();
                break;
            case Key.C or Key.X when control && SelectedText != "" && !IsPassword:
                Device.Clipboard.Text = SelectedText;
                if (key == Key.X)
                    Delete(caret);
                break;
            case Key.V when control:
                Insert(InOneLine(Device.Clipboard.Text));
                break;
        }
    }

    void Submit()
    {
        OnSubmit.Invoke(content);
        if (IsFocused)
            PointerInput.Select(null);
    }

    /// <summary>Removes the selection, or what lies between the caret and another place.</summary>
    void Delete(int to)
    {
        if (ReadOnly)
            return;
        if (caret == anchor)
            anchor = to;
        Insert("");
    }

    void MoveTo(int place, bool select)
    {
        caret = Math.Clamp(place, 0, content.Length);
        if (!select)
            anchor = caret;
        Blink();
        PlaceMarks();
    }

    /// <summary>The next place beside a whole character.</summary>
    int Step(int from, int way)
    {
        var starts = StringInfo.ParseCombiningCharacters(content);
        return way > 0 ? starts.FirstOrDefault(start => start > from, content.Length) : starts.LastOrDefault(start => start < from);
    }

    int WordStart(int from)
    {
        while (from > 0 && char.IsWhiteSpace(content[from - 1]))
            from--;
        while (from > 0 && !char.IsWhiteSpace(content[from - 1]))
            from--;
        return from;
    }

    int WordEnd(int from)
    {
        while (from < content.Length && !char.IsWhiteSpace(content[from]))
            from++;
        while (from < content.Length && char.IsWhiteSpace(content[from]))
            from++;
        return from;
    }

    int LineAway(int lines)
    {
        if (TextComponent == null || LineType == LineType.Single)
            return lines < 0 ? 0 : content.Length;
        var block = TextComponent.Block;
        var (x, line) = block.CaretAt(caret);
        line += lines;
        return line < 0 ? 0
            : line >= block.LineCount ? content.Length
            : block.CharacterAt(new(x, block.BaselineOf(line)));
    }

    int? CharacterAt(Vector2 screenPoint)
    {
        if (TextComponent == null || HitTest.ToLocal(TextComponent.Transform, screenPoint) is not { } point)
            return null;
        var rect = TextComponent.Transform.Rect;
        return Math.Min(TextComponent.Block.CharacterAt(new(point.X - rect.X, rect.Max.Y - point.Y)), content.Length);
    }

    void Blink() => blinkStart = Clock.UnscaledTime;

    void Show()
    {
        if (TextComponent != null)
        {
            var shown = IsPassword ? new string(Hidden, content.Length) : content;
            TextComponent.Content = composing == "" ? shown : shown.Insert(caret, composing);
            TextComponent.Rich = Rich && !IsPassword;
            TextComponent.Wrap = LineType != LineType.Single;
        }
        // The caret would stand in the middle of a centred hint.
        var isInTheWay = IsFocused && Placeholder is Text { Align: TextAlign.Center };
        if (Placeholder != null)
            Placeholder.Enabled = content == "" && composing == "" && !isInTheWay;
        if (FocusSprite != null && TargetGraphic is Image image)
            image.StateSprite = IsFocused ? FocusSprite : null;
        PlaceMarks();
    }

    /// <summary>Puts caret and selection where they belong and scrolls the text so that the caret can be seen.</summary>
    void PlaceMarks()
    {
        if (TextComponent == null || !IsLive)
            return;
        if (marks == null)
            marks = TextMarks.Below(TextComponent);
        marks.Enabled = IsFocused;
        if (!IsFocused)
            return;
        var at = caret + composing.Length;
        var isOn = (Clock.UnscaledTime - blinkStart) % 1 < 0.6;
        marks.Show(TextComponent, at, composing == "" ? anchor : caret, isOn ? CaretColor : Color.Clear, SelectionColor);
        if (LineType == LineType.Single)
            marks.KeepInSight(TextComponent, at);
        KeyInput.TextField = marks.ScreenArea(TextComponent, at);
    }
}
