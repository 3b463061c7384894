using System.Numerics;
using System.Reflection;

namespace Orvex.Engine;

/// <summary>What a track of a clip moves. Places and sizes are added to or multiplied with those of the template.</summary>
public enum ClipProperty
{
    X,
    Y,
    Angle,
    ScaleX,
    ScaleY,
    Scale,
    Alpha,
    Active,
    Sprite,
    Width,
    Height,

    /// <summary>A number of one of the object's components; it is set, not added.</summary>
    Value,
}

/// <summary>One moving value of one object.</summary>
/// <param name="Path">The object's path below the player; empty for the player's own.</param>
/// <param name="Sprites">For <see cref="ClipProperty.Sprite"/>: the pictures that the curve numbers.</param>
/// <param name="Field">For <see cref="ClipProperty.Value"/>: the name of a public field of type float.</param>
public sealed record ClipTrack(string Path, ClipProperty Property, Curve Curve, Sprite[]? Sprites = null, string? Field = null);

/// <summary>Calls an operation by name on the player's object, with a text if there is one.</summary>
public readonly record struct ClipEvent(float Time, string Operation, string? Argument = null);

/// <summary>An animation of a small tree of objects.</summary>
public sealed class AnimationClip(string name, float length, bool loop, ClipTrack[] tracks, ClipEvent[] events) : Asset
{
    public override string Name { get; set; } = name;

    public float Length { get; } = length;

    public bool Loop { get; } = loop;

    /// <summary>The clip that follows by itself; null stays on the last moment.</summary>
    public string? Next { get; init; }

    public ClipTrack[] Tracks { get; } = tracks;

    public ClipEvent[] Events { get; } = events;
}

/// <summary>Plays the clips of its object by name, one at a time.</summary>
public class ClipPlayer : Component
{
    readonly Dictionary<string, Target> targets = [];
    AnimationClip? current;
    float time;

    public List<AnimationClip> Clips = [];

    /// <summary>Played when the object appears.</summary>
    public string PlayOnEnable = "";
    public float Speed = 1;
    public bool Unscaled;

    /// <summary>Raised when a clip without loop has reached its end.</summary>
    public event Action<string>? Completed;

    public bool IsPlaying { get; private set; }

    public AnimationClip? Current => current;

    /// <summary>Seconds into the current clip.</summary>
    public float Time => time;

    public AnimationClip? ClipNamed(string name) => Clips.Find(c => c.Name == name);

    /// <summary>Starts a clip from the given second; false when there is none of that name.</summary>
    public bool Play(string name, float from = 0)
    {
        if (ClipNamed(name) is not { } clip)
            return false;
        current = clip;
        time = from;
        IsPlaying = true;
        Show();
        return true;
    }

    /// <summary>Stops where it is.</summary>
    public void Stop() => IsPlaying = false;

    /// <summary>Shows a moment of the current clip without playing on.</summary>
    public void Sample(float at)
    {
        time = at;
        Show();
    }

    protected internal override void OnEnable()
    {
        if (PlayOnEnable.Length > 0)
            Play(PlayOnEnable);
    }

    protected internal override void OnUpdate()
    {
        if (!IsPlaying || current is not { } clip)
            return;
        var before = time;
        time += (Unscaled ? Clock.UnscaledDelta : Clock.Delta) * Speed;
        RaiseEvents(clip, before, time);
        if (!ReferenceEquals(clip, current) || IsDestroyed)
            return;
        if (time >= clip.Length)
            End(clip);
        else
            Show();
    }

    void End(AnimationClip clip)
    {
        if (clip.Loop && clip.Length > 0)
        {
            time %= clip.Length;
            RaiseEvents(clip, -1, time);
            Show();
            return;
        }
        time = clip.Length;
        Show();
        IsPlaying = false;
        Completed?.Invoke(clip.Name);
        if (clip.Next is { } next && !IsPlaying && !IsDestroyed)
            Play(next);
    }

    void RaiseEvents(AnimationClip clip, float after, float upTo)
    {
        foreach (var e in clip.Events)
            if (e.Time > after && e.Time <= upTo || e.Time == 0 && after == 0)
                SceneObject.Call(e.Operation, e.Argument);
    }

    void Show()
    {
        foreach (var track in current!.Tracks)
        {
            if (!targets.TryGetValue(track.Path, out var target))
                targets[track.Path] = target = new(track.Path.Length == 0 ? Transform : Transform.Find(track.Path));
            target.Apply(track, time);
        }
    }

    /// <summary>An object of the clip with the values it had before any animation.</summary>
    sealed class Target(Transform? transform)
    {
        readonly Vector2 place = transform?.AnchoredPosition ?? default;
        readonly Vector2 size = transform?.SizeDelta ?? default;
        readonly Vector3 scale = transform?.LocalScale ?? default;
        readonly Vector3 angles = transform?.LocalAngles ?? default;
        readonly Drawable? drawable = transform?.GetComponent<Drawable>();
        readonly CanvasGroup? group = transform?.GetComponent<CanvasGroup>();
        readonly Dictionary<string, (Component Owner, FieldInfo Field)> values = [];

        public void Apply(ClipTrack track, float time)
        {
            if (transform == null)
                return;
            var value = track.Curve.At(time);
            switch (track.Property)
            {
                case ClipProperty.X:
                    transform.AnchoredPosition = transform.AnchoredPosition with { X = place.X + value };
                    break;
                case ClipProperty.Y:
                    transform.AnchoredPosition = transform.AnchoredPosition with { Y = place.Y + value };
                    break;
                case ClipProperty.Angle:
                    transform.LocalAngles = angles with { Z = angles.Z + value };
                    break;
                case ClipProperty.ScaleX:
                    transform.LocalScale = transform.LocalScale with { X = scale.X * value };
                    break;
                case ClipProperty.ScaleY:
                    transform.LocalScale = transform.LocalScale with { Y = scale.Y * value };
                    break;
                case ClipProperty.Scale:
                    transform.LocalScale = new(scale.X * value, scale.Y * value, scale.Z);
                    break;
                case ClipProperty.Width:
                    transform.SizeDelta = transform.SizeDelta with { X = size.X + value };
                    break;
                case ClipProperty.Height:
                    transform.SizeDelta = transform.SizeDelta with { Y = size.Y + value };
                    break;
                case ClipProperty.Active:
                    transform.SceneObject.SetActive(value > 0.5f);
                    break;
                case ClipProperty.Alpha when group is not null:
                    group.Alpha = value;
                    break;
                case ClipProperty.Alpha when drawable is not null:
                    drawable.Color = drawable.Color.WithAlpha(value);
                    break;
                case ClipProperty.Sprite when drawable is Image image && track.Sprites is { Length: > 0 } sprites:
                    image.Sprite = sprites[Math.Clamp((int)value, 0, sprites.Length - 1)];
                    break;
                case ClipProperty.Value:
                    var (owner, field) = ValueNamed(track.Field ?? "");
                    field.SetValue(owner, value);
                    break;
            }
        }

        (Component Owner, FieldInfo Field) ValueNamed(string name)
        {
            if (values.TryGetValue(name, out var known))
                return known;
            foreach (var component in transform!.SceneObject.GetComponents<Component>())
                if (component.GetType().GetField(name) is { } field && field.FieldType == typeof(float))
                    return values[name] = (component, field);
            throw new InvalidOperationException($"No component of '{transform.Name}' has a number '{name}'.");
        }
    }
}
