using System.Text.RegularExpressions;

namespace Kettlehelm.Journeys;

/// <summary>Finds what a person would see at once to be wrong with a screen at rest.</summary>
sealed partial class Eye
{
    const float SmallestText = 24;

    /// <summary>Layout pixels that nobody notices.</summary>
    const float Leeway = 3;

    /// <summary>A button, or a view's part with its buttons, that has been on the screen and has slid out is put away, not lost.</summary>
    readonly HashSet<int> seen = [];

    readonly TornWords tornWords = new();

    /// <param name="isMoving">What never comes to rest has no size and no place to judge.</param>
    public IEnumerable<string> Faults(Sight sight, Func<Drawable, bool> isMoving)
    {
        foreach (var shown in sight.InFront)
        {
            var fault = shown.Drawable switch
            {
                Text text when shown.Words.Length > 0 => OfWords(text, shown.Words)
                    ?? (shown.IsToast || isMoving(text) ? null : OfLetters(text)),
                Image image => OfPicture(image),
                _ => null,
            };
            if (fault is not null)
                yield return $"{shown.Transform.PathName()} {(shown.Words.Length > 0 ? $"\"{shown.Words}\" " : "")}{fault}";
        }
        foreach (var fault in tornWords.Faults(sight, isMoving))
            yield return fault;
        var views = sight.Views.ToHashSet();
        foreach (var part in views.SelectMany(static view => view.Children).Where(IsOnScreen))
            seen.Add(part.InstanceId);
        foreach (var control in views.SelectMany(static view => view.SceneObject.GetComponentsBelow<Control>()))
        {
            if (IsOnScreen(control.Transform))
                seen.Add(control.InstanceId);
            else if (IsLost(control) && sight.All.Exists(shown => shown.Transform.IsBelow(control.Transform) && !isMoving(shown.Drawable)))
                yield return $"{control.Transform.PathName()} is a live button outside the screen";
        }
    }

    static string? OfWords(Text text, string words)
    {
        if (text.Transform.Above<InputField>().Any(field => field.TextComponent == text))
            return null;
        if (words == TextOf("function_delay_open"))
            return "tells that a feature is switched off";
        if (Target.Placeholder().IsMatch(words))
            return "has a placeholder in place of words";
        return KeyLike().IsMatch(words) || IsKey(words) ? "is a text key in place of words" : null;
    }

    /// <summary>A key may be a plain word, which is fine where some text is that word.</summary>
    static bool IsKey(string words) => ConfKey.Get(words) is not null && !ConfKey.array.Exists(row => TextOf(row.sn) == words);

    static string? OfLetters(Text text)
    {
        var transform = text.Transform;
        var block = text.Block;
        var matrix = transform.ToScreen();
        var size = text.FontSize * block.Scale * new Vector2(matrix.M21, matrix.M22).Length();
        // A map is as small as the player has zoomed it.
        if (size < SmallestText - 0.5f && !transform.IsOnMap())
            return $"has shrunk to {size:0.#}, below {SmallestText}";
        if (block.SplitsWord && !text.Typed && text.Transform.Above<InputField>().FirstOrDefault() is null)
            return "is cut in the middle of a word";
        var letters = transform.OnScreen(Shown.LettersOf(text));
        if (Cut(transform, letters) is { } edge)
            return $"is cut by {edge}";
        return PlateOf(transform, letters) is { } plate && letters.Beyond(plate.OnScreen()).Length() is > Leeway and var over
            ? $"runs {over:0} over its plate {plate.PlainName()}"
            : null;
    }

    /// <summary>What cuts the letters in a direction in which nothing can be moved to show them.</summary>
    static string? Cut(Transform transform, Rect letters)
    {
        if (transform.IsOnMap() || transform.Above<InputField>().Any())
            return null;
        var fixedWays = Vector2.One;
        foreach (var at in transform.Lineage().Skip(1))
        {
            if ((at.GetComponent<ScrollRect>() ?? at.Parent?.GetComponent<ScrollRect>()) is { } scroll)
                fixedWays *= new Vector2(scroll.Horizontal ? 0 : 1, scroll.Vertical ? 0 : 1);
            if (at.GetComponent<Mask>() is { IsLive: true } mask && (letters.Beyond(at.OnScreen(mask.Area)) * fixedWays).Length() > Leeway)
                return at.PlainName();
        }
        return (letters.Beyond(Places.WholeScreen) * fixedWays).Length() > Leeway ? "the screen's edge" : null;
    }

    /// <summary>The stretched picture that the text stands on. No picture between them in the tree holds its middle.</summary>
    static Transform? PlateOf(Transform transform, Rect letters)
    {
        var view = transform.View();
        foreach (var at in transform.Lineage().TakeWhile(at => at != view && at.GetComponent<Mask>() is null))
        {
            var ground = at.Parent!.Children.Take(at.SiblingIndex).Reverse().Append(at.Parent).FirstOrDefault(IsGround);
            if (ground is not null)
                return ground.GetComponent<Image>()!.Kind == ImageKind.Sliced ? ground : null;
        }
        return null;

        // A bar is thinner than its number, and its filling ends anywhere below it.
        bool IsGround(Transform at) =>
            at.Name != "Fill"
            && at.GetComponent<Image>() is { IsLive: true, Color.A: > 0.3f }
            && at.GetComponent<Mask>() is null
            && at.OnScreen().Contains(letters.Center)
            && (letters.Height <= at.OnScreen().Height || transform.OnScreen().Beyond(at.OnScreen()).Length() <= Leeway);
    }

    static string? OfPicture(Image image) =>
        image switch
        {
            { Sprite: null, Material: null } when image.Color == Color.White && image.Transform.Size is { X: > 8, Y: > 8 } =>
                "is a white box in place of a picture",
            { Sprite.Texture.IsDestroyed: true } => "shows a picture that was unloaded",
            _ => null,
        };

    static bool IsOnScreen(Transform place) => Places.WholeScreen.Contains(place.OnScreen().Center);

    bool IsLost(Control control) =>
        control.IsInteractable
        // In the first lesson the home's buttons still wait outside.
        && !GuideDataManager.IsUseLocalData
        && !seen.Contains(control.InstanceId)
        && !control.Transform.Lineage().Any(part => seen.Contains(part.InstanceId) && !IsOnScreen(part))
        && !control.Transform.Above<Mask>().Any()
        && !control.Transform.IsOnMap();

    [GeneratedRegex(@"\b[A-Za-z][A-Za-z0-9]*_[A-Za-z0-9_]+\b")]
    private static partial Regex KeyLike();
}
