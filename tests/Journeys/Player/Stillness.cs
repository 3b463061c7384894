using System.Numerics;

namespace Kettlehelm.Journeys;

/// <summary>Follows the screen frame by frame and tells whether anything still moves that will ever stop.</summary>
sealed class Stillness
{
    readonly HashSet<int> restless = [];
    readonly List<int> moving = [];
    Dictionary<int, Pose> before = [];

    readonly record struct Pose(Vector2 Place, Vector2 Size, float Alpha, string? Words);

    /// <summary>The words of the toasts that showed meanwhile: a long motion can outlast them.</summary>
    public HashSet<string> Toasts { get; } = [];

    /// <summary>Compares this frame with the last that was asked about.</summary>
    public bool IsStill()
    {
        var now = new Dictionary<int, Pose>(before.Count);
        moving.Clear();
        foreach (var shown in Sight.Drawn())
        {
            if (shown.Drawable is Text && shown.IsToast)
                Toasts.Add(shown.Words);
            var id = shown.Drawable.InstanceId;
            if (shown.Drawable is not Graphic || restless.Contains(id))
                continue;
            var area = shown.Transform.OnScreen();
            var pose = now[id] = new(
                Vector2.Round(area.Center * 4),
                Vector2.Round(area.Size * 4),
                shown.Alpha,
                (shown.Drawable as Text)?.Content
            );
            if (before.GetValueOrDefault(id) != pose && !shown.IsToast)
                moving.Add(id);
        }
        var hasLost = now.Count < before.Count;
        before = now;
        return moving.Count == 0 && !hasLost;
    }

    /// <summary>What moves now floats or pulses for ever: nobody waits for it again.</summary>
    public void GiveUp() => restless.UnionWith(moving);

    public bool IsRestless(Drawable drawable) => restless.Contains(drawable.InstanceId);
}
