/// <summary>
/// What shows of a walker. It takes no presses, or the map could not be dragged from there: the map hands it the clicks that hit it.
/// </summary>
public class HomeFigure : Component
{
    public const string Idle = "idle";
    public const string Walk = "walk";
    public const string Wave = "wave";

    /// <summary>The template sets them, facing left. One of them shows.</summary>
    public List<Figure> Looks = [];

    Figure? shown;

    /// <summary>Without one, clicks go through it.</summary>
    public Action? OnClick { get; set; }

    Figure Shown => shown = shown.IfAlive() ?? Looks[0];

    /// <summary>The foremost figure under a point of the screen that takes clicks, unless a house hides it there.</summary>
    public static HomeFigure? At(Transform map, Vector2 screenPoint)
    {
        var hit = HitTest.Top(screenPoint)?.Transform;
        return map
            .SceneObject.GetComponentsBelow<HomeFigure>(includeInactive: false)
            .LastOrDefault(figure =>
                figure.OnClick != null
                && HitTest.ToLocal(figure.Transform, screenPoint) is { } local
                && figure.Transform.Rect.Contains(local)
                && !figure.IsBehind(hit)
            );
    }

    public void Dress(int number)
    {
        shown = Looks[number % Looks.Count];
        foreach (var look in Looks)
            look.SceneObject.SetActive(look == shown);
    }

    public void Play(string movement) => Shown.Play(movement, looping: true);

    public void Face(bool right) => Shown.Transform.LocalScale = new(right ? -1 : 1, 1, 1);

    /// <summary>Its neighbours are in order from back to front; it moves to its place among them.</summary>
    public void StandAt(Vector2 place)
    {
        Transform.LocalPosition = new(place, 0);
        var neighbours = Transform.Parent!.Children;
        var behind = 0;
        for (var index = 0; index < neighbours.Count; index++)
        {
            if (neighbours[index] != Transform && neighbours[index].LocalPosition.Y >= place.Y)
                behind++;
        }
        Transform.SiblingIndex = behind;
    }

    /// <param name="other">Anything; only what belongs to one of its neighbours can stand before it.</param>
    bool IsBehind(Transform? other)
    {
        while (other != null && other.Parent != Transform.Parent)
            other = other.Parent;
        return other?.SiblingIndex > Transform.SiblingIndex;
    }
}
