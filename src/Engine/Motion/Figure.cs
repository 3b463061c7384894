using System.Numerics;
using SkiaSharp;

namespace Orvex.Engine;

/// <summary>Shows a jointed figure and plays its movements, on the stage or on a canvas.</summary>
public class Figure : Renderer
{
    [Stored]
    FigureData? data;
    TextureHold hold;
    Matrix3x2[] pose = [];
    string move = "";
    float time;
    bool loop;

    /// <summary>Canvas units of one unit of the figure.</summary>
    public float Size = 1;
    public bool Mirrored;
    public float Speed = 1;

    /// <summary>Stands still in its pose.</summary>
    public bool Frozen;

    /// <summary>Played when the object appears.</summary>
    public string FirstMove = "idle";

    /// <summary>A movement without loop reached its end.</summary>
    public event Action<string>? Completed;

    /// <summary>A named moment of the movement was reached.</summary>
    public event Action<string>? Reached;

    public FigureData? Data
    {
        get => data;
        set
        {
            data = value;
            Hold();
            pose = new Matrix3x2[value?.Description.Joints.Length ?? 0];
            if (value is not null)
                Play(FirstMove);
        }
    }

    public string CurrentMove => move;

    /// <summary>Seconds into the movement.</summary>
    public float Time => time;

    /// <summary>Starts a movement; false when the figure lacks it.</summary>
    /// <param name="looping">Whether it repeats; null as the figure says.</param>
    public bool Play(string name, bool? looping = null, float from = 0)
    {
        if (data?.MoveNamed(name) is not { } found)
            return false;
        move = name;
        time = from;
        loop = looping ?? found.Loop;
        return true;
    }

    protected internal override void OnRestored() => Hold();

    protected internal override void OnCreate()
    {
        if (data is not null)
            Data = data;
    }

    protected internal override void OnUpdate()
    {
        if (Frozen || data?.MoveNamed(move) is not { } current)
            return;
        var before = time;
        time += Clock.Delta * Speed;
        foreach (var (name, at) in current.Events ?? [])
            if (at > before && at <= time)
                Reached?.Invoke(name);
        if (time < current.Length || move != current.Name)
            return;
        if (loop)
        {
            time = current.Length > 0 ? time % current.Length : 0;
            return;
        }
        if (before < current.Length)
            Completed?.Invoke(current.Name);
        if (move == current.Name)
            time = MathF.Max(time, current.Length);
    }

    protected internal override void Draw(Painter painter)
    {
        if (data is null)
            return;
        data.Pose(move, time, pose);
        var canvas = painter.Canvas;
        var toCanvas = new Matrix3x2(Mirrored ? -Size : Size, 0, 0, -Size, 0, 0);
        for (var i = 0; i < data.Sprites.Length; i++)
        {
            if (data.Sprites[i] is not { } sprite)
                continue;
            var part = data.Description.Parts[i];
            var m =
                Matrix3x2.CreateScale(part.Scale)
                * Matrix3x2.CreateRotation(part.Angle * MathF.PI / 180)
                * Matrix3x2.CreateTranslation(part.X, part.Y)
                * pose[data.PartJoints[i]]
                * toCanvas;
            canvas.Save();
            // The sprite is drawn with y down, so its own y is turned once more.
            canvas.Concat(new SKMatrix(m.M11, -m.M21, m.M31, m.M12, -m.M22, m.M32, 0, 0, 1));
            var size = sprite.Size;
            var pivot = sprite.Pivot;
            painter.DrawImage(
                sprite,
                sprite.Area,
                new(-size.X * pivot.X, -size.Y * (1 - pivot.Y), size.X * (1 - pivot.X), size.Y * pivot.Y),
                Color,
                Material
            );
            canvas.Restore();
        }
    }

    internal override void LetGo() => hold.Set(null);

    /// <summary>All pictures of a figure lie on one texture.</summary>
    void Hold() => hold.Set(data is null || IsDestroyed ? null : Array.Find(data.Sprites, static s => s is not null)?.Texture);
}
